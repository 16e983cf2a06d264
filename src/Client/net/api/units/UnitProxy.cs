using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The player's fighters, one by one.</summary>
public sealed class UnitProxy : BaseProxy
{
    /// <param name="afterLevel">The level that the money buys.</param>
    public void LevelUpWithMoney(UnitVO unitVO, int money, int afterLevel, Action<UnitVO> callback) =>
        loader.PostJSON($"/api/units/{unitVO.id}/level_up_with_money.json", new JObject { ["money"] = money }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            App.core.playerVO.money -= money;
            unitVO.job_level = afterLevel;
            unitVO.exp = 0;
            App.core.RefreshStatus(unitVO);
            callback(unitVO);
        });

    /// <summary>Gives the fighter what the next grade asks for, which brings a soul of his.</summary>
    public void Present(UnitVO unitVO, List<string> presentItemCodes, Action callback) =>
        loader.PostJSON($"/api/units/{unitVO.id}/present.json", callback: reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            var asked = unitVO.required_item_masters ?? [];
            foreach (string code in presentItemCodes)
                if (asked.Find(row => row.item_code == code) is { } gift)
                    App.proxy.inventoryProxy.ReduceItem(code, gift.quantity);
            App.proxy.inventoryProxy.AddItemVO(SoulOf(unitVO), 1);
            callback();
        });

    /// <summary>All of a fighter's pictures come with himself: nothing is asked, and nobody called back.</summary>
    public void LoadBreakUnits(string code, Action<UnitVO> callback) { }

    /// <summary>Which of his pictures the player wants to see.</summary>
    public void UpdateBreakUnits(UnitVO unitVO, int break_num, Action callback) =>
        loader.PostJSON($"/api/units/{unitVO.id}/update_burst_break.json", new JObject { ["num"] = break_num }, _ =>
        {
            unitVO.break_num = break_num;
            callback();
        });

    public void SetFavorite(UnitVO unitVO, Action callback, AppLoader.ErrorCallback? errorCallback = null) =>
        Mark(unitVO, "favorite", isFavorite: true, callback, errorCallback);

    public void SetUnFavorite(UnitVO unitVO, Action callback, AppLoader.ErrorCallback? errorCallback = null) =>
        Mark(unitVO, "unfavorite", isFavorite: false, callback, errorCallback);

    /// <summary>The item that stands for a fighter's soul.</summary>
    internal static string SoulOf(UnitVO unit) =>
        MasterVO
            .Instance.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && item.kind_code == unit.unit_code)!
            .code;

    private static void Mark(UnitVO unit, string action, bool isFavorite, Action callback, AppLoader.ErrorCallback? refused) =>
        loader.PostJSON(
            $"/api/units/{unit.id}/{action}.json",
            [],
            _ =>
            {
                unit.favorited = isFavorite;
                callback();
            },
            refused
        );
}
