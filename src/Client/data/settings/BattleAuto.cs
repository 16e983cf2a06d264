namespace Orvane.Core;

/// <summary>Whether battles play by themselves.</summary>
public partial class BattleAuto : SavableSingleton<BattleAuto>, IPlayersOwn
{
    public bool is_auto = true;
}
