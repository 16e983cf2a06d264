using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>The player's parties.</summary>
public sealed partial class PartyProxy : BaseProxy
{
    /// <summary>Has the server put parties together.</summary>
    /// <param name="kind">What they are to fight, as <see cref="PartyVO.kind"/>.</param>
    /// <param name="kind_code">The quest or event.</param>
    /// <param name="subAttrTypeList">Attributes that will do where the main one is missing; may be empty.</param>
    /// <param name="optionCode">The cost limit of a special score attack.</param>
    /// <param name="pvpCode">The season of the arena, where each has a cost limit of its own.</param>
    public void Recommend(
        int kind,
        string kind_code,
        int mainAttrType,
        List<int> subAttrTypeList,
        int group,
        bool isSpecialEffects,
        List<string>? enemyUnitCodeList,
        List<string>? dropItemCodeList,
        Action<List<PartyVO>>? callback,
        AppLoader.ErrorCallback? errorCallBack = null,
        string? optionCode = null,
        bool isSpecialScoreAttack = false,
        string? pvpCode = null,
        List<string>? rules = null
    )
    {
        var wishes = new JObject
        {
            ["kind"] = kind,
            ["kind_code"] = kind_code,
            ["main_attribute_kind"] = mainAttrType,
        };
        AddFilled(wishes, "attribute_kinds", subAttrTypeList);
        wishes["group_kind"] = group;
        wishes["is_special_effect"] = isSpecialEffects;
        AddFilled(wishes, "enemy_unit_codes", enemyUnitCodeList);
        AddFilled(wishes, "drop_item_codes", dropItemCodeList);
        wishes["option_code"] = optionCode;
        wishes["is_sp_score_attack"] = isSpecialScoreAttack;
        if (pvpCode is not null)
            wishes["pvp_code"] = pvpCode;
        AddFilled(wishes, "option_codes", rules);
        loader.PostJSON("/api/parties/recommend.json", wishes, reply => callback?.Invoke(DecodeAll<PartyVO>(reply)), errorCallBack);
    }

    /// <summary>Saves all parties of a kind. The session's own records are the screen's business.</summary>
    public void ReflectParty(
        int kind,
        List<PartyVO> parties,
        Action<List<PartyVO>>? callback,
        AppLoader.ErrorCallback? errorCallBack = null,
        string? tower_rule_choice_code = null,
        List<string>? optionCodes = null
    )
    {
        var saved = new JObject { ["kind"] = kind, ["tower_rule_choice_code"] = tower_rule_choice_code };
        AddFilled(saved, "groups", [.. parties.SelectMany(party => party.unitIdsFillZero).Select(id => id.ToString())]);
        saved["leaders"] = new JArray(parties.Select(LeaderOf));
        if (optionCodes is not null)
            saved["option_codes"] = new JArray(optionCodes);
        loader.PostJSON("/api/parties/set_parties.json", saved, _ => callback?.Invoke([]), errorCallBack);
    }

    /// <summary>Saves the one party of a special score attack. A party without anybody from it is not sent, and nobody is called.</summary>
    public void ReflectSpScoreAttackParty(
        int kind,
        PartyVO party,
        Action<PartyVO>? callback,
        List<string>? optionCodes,
        AppLoader.ErrorCallback? errorCallBack = null
    )
    {
        var units = party.GetSpScoreAttackUnitVOs();
        if (units.TrueForAll(static unit => unit is null))
            return;
        var saved = new JObject
        {
            ["kind"] = kind,
            ["unit_codes"] = new JArray(units.Select(static unit => unit?.unit_code ?? "")),
            ["leader_info"] = new JObject
            {
                ["selected_passive_ability_code"] = party.selected_passive_ability_code,
                ["leader_index"] = party.leader_index,
            },
        };
        if (optionCodes is not null)
            saved["option_codes"] = new JArray(optionCodes);
        loader.PostJSON("/api/parties/set_sp_score_attack_party.json", saved, _ => callback?.Invoke(new PartyVO()), errorCallBack);
    }

    /// <summary>The parties that wait for challengers in the arena.</summary>
    public void GetPvpDefenseParty(Action<List<PartyVO>>? callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.PostJSON(
            "/api/parties/get_defense_parties.json",
            callback: reply => callback?.Invoke(DecodeAll<PartyVO>(reply)),
            errorCallback: errorCallBack
        );

    /// <summary>Raises what parties may cost for some days.</summary>
    /// <param name="payNum">The price that the player was told. The server knows it by itself.</param>
    public void ExpandCost(int payNum, Action? callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.PostJSON(
            "/api/parties/expand_cost.json",
            callback: reply =>
            {
                var payment = MasterVO.Instance.item_masters.First(item => item.kind == (int)ItemMasterVO.ITEM_KIND.POWER);
                App.proxy.inventoryProxy.ReduceItem(payment.code, payNum);
                var player = App.core.playerVO;
                player.cost_expanded_until = (string)reply["cost_expanded_until"]!;
                // Not read yet.
                player.cost_expanded_until_as_date_time = DateTime.MaxValue;
                callback?.Invoke();
            },
            errorCallback: errorCallBack
        );

    /// <summary>Borrows the fighters and parties of a lesson's battle.</summary>
    public void TutorialParty(int party_id, Action<List<PartyVO>>? callback, AppLoader.ErrorCallback? errorCallBack = null) =>
        loader.PostJSON(
            "/api/parties/tutorial_party.json",
            new JObject { ["party_id"] = party_id },
            reply =>
            {
                var lent = Decode<TutorialPartyVO>(reply);
                foreach (var unit in lent.tutorial_units)
                {
                    unit.isTutorial = true;
                    unit.player_id = App.core.playerVO.id;
                    // The same fighters may have been lent before.
                    App.core.unitVOs.RemoveAll(owned => owned.id == unit.id);
                    App.core.unitVOs.Add(unit);
                }
                callback?.Invoke(lent.tutorial_partys);
            },
            errorCallBack
        );

    private static JObject LeaderOf(PartyVO party) =>
        new() { ["leader_index"] = party.leader_index, ["selected_passive_ability_code"] = party.selected_passive_ability_code };

    private static void AddFilled<T>(JObject message, string key, List<T>? values)
    {
        if (values is { Count: > 0 })
            message[key] = new JArray(values);
    }
}
