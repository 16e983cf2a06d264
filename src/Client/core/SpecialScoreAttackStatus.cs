namespace Orvane.Core;

/// <summary>The cost limit under which the player takes part in the special score attack.</summary>
public partial class SpecialScoreAttackStatus
{
    public static SpecialScoreAttackStatus Instance { get; set; } = new();

    public int limit_cost = 35;
}
