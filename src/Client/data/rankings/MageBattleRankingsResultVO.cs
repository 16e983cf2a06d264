using Scenes.MageWars;

namespace Orvane.VO;

public class MageBattleRankingsResultVO
{
    public MageBattleRankingResultVO weekly = new();
    public MageBattleRankingResultVO monthly = new();

    /// <summary>The one that the mage war's screens show now.</summary>
    public MageBattleRankingResultVO ranking => MageWarsManager.isMonthly ? monthly : weekly;
}
