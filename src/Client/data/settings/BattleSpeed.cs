/*
 * Keeps one saved choice between two battle speeds and turns it into the factor that scale
 * returns: 1, or 1.5 when is_speedx2 is set.
 */
namespace Orvane.Core;

/// <summary>How fast battles run.</summary>
public partial class BattleSpeed : SavableSingleton<BattleSpeed>, IPlayersOwn
{
    public static readonly float normal = 1;
    public static readonly float speedx2 = 1.5f;
    public static readonly float stop = 0;
    public static readonly float slow = 0.1f;

    public bool is_speedx2;

    public float scale => is_speedx2 ? speedx2 : normal;
}
