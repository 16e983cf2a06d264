using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Raises the rank of a fighter's soul.</summary>
public sealed class EnhancementProxy : BaseProxy
{
    /// <summary>With the materials that each rank asks for.</summary>
    /// <param name="afterEnhancementCode">The rank that he reaches.</param>
    /// <param name="count">How many ranks.</param>
    public void Update(UnitVO unitVO, string afterEnhancementCode, int count, Action<UnitVO> callback) =>
        loader.PostJSON($"/api/enhancements/{unitVO.enhancement_id}.json", new JObject { ["id"] = unitVO.id, ["count"] = count }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            Needs.OfRanks(unitVO, unitVO.enhancement_level + count).Spend();
            Raise(unitVO, afterEnhancementCode);
            callback(unitVO);
        });

    /// <summary>With a ticket for everything.</summary>
    public void UpdateUseTicket(UnitVO unitVO, string itemCode, string afterEnhancementCode, Action<UnitVO> callback) =>
        loader.PostJSON(
            $"/api/enhancements/{unitVO.enhancement_id}/update_by_item.json",
            new JObject { ["id"] = unitVO.enhancement_id, ["item_code"] = itemCode },
            reply =>
            {
                App.proxy.achievementProxy.UpdateAchievement(reply);
                App.proxy.inventoryProxy.ReduceItem(itemCode, 1);
                Raise(unitVO, afterEnhancementCode);
                callback(unitVO);
            }
        );

    /// <summary>A higher soul may carry more weapons.</summary>
    private static void Raise(UnitVO unit, string code)
    {
        unit.enhancement_code = code;
        unit.max_weapon_count = MasterVO.Instance.EnhancementGradeMasterDic[unit.enhancement_level].max_weapon_count;
        App.core.RefreshStatus(unit);
    }
}
