namespace Orvane.VO;

public class MageBattleRankingsResultVO
{
    /// <summary>Whether the player looks at the month's ranking or the week's.</summary>
    public static bool isMonthly { get; set; }

    public MageBattleRankingResultVO weekly = new();
    public MageBattleRankingResultVO monthly = new();

    /// <summary>The one that the mage war's screens show now.</summary>
    public MageBattleRankingResultVO ranking => isMonthly ? monthly : weekly;
}
