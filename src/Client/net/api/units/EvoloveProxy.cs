using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Raises the grade of a fighter, who is nearer to the player with each.</summary>
public sealed class EvoloveProxy : BaseProxy
{
    /// <param name="reduceNum">How many of his souls it takes.</param>
    /// <param name="levelUpCount">How many grades it brings.</param>
    public void Evolve(UnitVO unitVO, int reduceNum, int levelUpCount, Action<UnitVO> callback) =>
        loader.PostJSON("/api/evolves.json", new JObject { ["id"] = unitVO.id, ["count"] = levelUpCount }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            App.proxy.inventoryProxy.ReduceItem(UnitProxy.SoulOf(unitVO), reduceNum);
            unitVO.grade += levelUpCount;
            unitVO.OpenSkillPlaces();
            App.core.RefreshStatus(unitVO);
            callback(unitVO);
        });
}
