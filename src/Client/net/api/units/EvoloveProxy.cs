using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Raises the grade of a fighter, who is nearer to the player with each.</summary>
public sealed class EvoloveProxy : BaseProxy
{
    /// <param name="reduceNum">How many of his souls it takes; with none he is given presents.</param>
    /// <param name="levelUpCount">How many grades it brings.</param>
    public void Evolve(UnitVO unitVO, int reduceNum, int levelUpCount, Action<UnitVO> callback) =>
        loader.PostJSON("/api/evolves.json", new JObject { ["id"] = unitVO.id, ["count"] = levelUpCount }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            int reached = unitVO.grade + levelUpCount;
            if (reduceNum > 0)
            {
                App.core.TakeItem(UnitProxy.SoulOf(unitVO), reduceNum);
            }
            else
            {
                Needs.OfGrades(unitVO, reached).Spend();
                unitVO.present_count++;
            }
            foreach (var reward in unitVO.unitMaster.RewardsBetween(unitVO.grade, reached))
                App.core.AddItem(reward.item_code, reward.amount);
            unitVO.grade = reached;
            unitVO.OpenSkillPlaces();
            App.core.RefreshStatus(unitVO);
            callback(unitVO);
        });
}
