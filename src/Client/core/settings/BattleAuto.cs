namespace Orvane.Core;

/// <summary>Whether battles play by themselves.</summary>
public partial class BattleAuto : SavableSingleton<BattleAuto>
{
    public bool is_auto = true;
}
