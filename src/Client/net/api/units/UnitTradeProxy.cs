using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The shop where fighters are had for things.</summary>
public sealed class UnitTradeProxy : BaseProxy
{
    public void Load(Action<List<UnitTradeVO>> callback) =>
        loader.GetJSON("/api/unit_trades.json", callback: reply =>
            callback(App.core.playerVO.unit_trades = BuildUnitTradeMasterVOs(reply))
        );

    /// <param name="tradeItemCode">What is paid, which the server knows by itself.</param>
    public void trade(string tradeCode, string tradeItemCode, int tradeItemNum, Action<UnitTradeResultVO> callback) =>
        loader.PostJSON("/api/unit_trades/trade.json", new JObject { ["code"] = tradeCode }, reply =>
        {
            App.proxy.achievementProxy.UpdateAchievement(reply);
            App.proxy.inventoryProxy.ReduceItem(tradeItemCode, tradeItemNum);
            if (App.core.playerVO.unit_trades.Find(taken => taken.unit_trade_code == tradeCode) is { } count)
                count.trade_count++;
            var result = BuildUnitTradeResultVO(reply);
            if (Given(reply["unit"]))
                result.unit = result.is_new_unit ? UpdateUnitVO(reply["unit"]!) : BuildOrUpdateUnitVO(reply["unit"]!);
            if (!result.is_new_unit && UnitVO.FindBy(result.unit.id) is { } owned)
                updateActiveAbilities(owned, 1);
            callback(result);
        });

    public List<UnitTradeVO> BuildUnitTradeMasterVOs(JToken json) => DecodeAll<UnitTradeVO>(json);

    public UnitTradeResultVO BuildUnitTradeResultVO(JToken json)
    {
        var result = Decode<UnitTradeResultVO>(json);
        if (Given(json["story"]))
            result.story = App.proxy.storyProxy.UpdateStoryScenes(json["story"]!, 0);
        return result;
    }

    /// <summary>Whoever comes again teaches all his skills to the one who is there: each rises for itself, and goes to the top when it lacks that level.</summary>
    public void updateActiveAbilities(UnitVO unit, int addUnitNum)
    {
        int top = MasterVO.Instance.ActiveAbilityLevelMasterDic.Keys.Max();
        foreach (var skill in unit.active_abilities)
            if (!skill.IsMaxLevel(0) && !ActiveAbilityProxy.Raise(skill, skill.level + addUnitNum))
                ActiveAbilityProxy.Raise(skill, top);
        App.core.UpdateSpScoreAttackUnitStatus(unit);
    }
}
