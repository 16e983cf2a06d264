namespace Orvane.Core;

/// <summary>The cost limit under which the player takes part in the special score attack.</summary>
public partial class SpecialScoreAttackStatus : SavableSingleton<SpecialScoreAttackStatus>, IPlayersOwn
{
    public int limit_cost = 35;
}
