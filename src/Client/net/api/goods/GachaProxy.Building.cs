/*
 * Turns the JSON of draws into records for the other parts of the class. BuildResult serves real
 * draws: it decodes, attaches stories and then clears whatever has no master row. BuildTentative
 * serves draws that may be repeated, whose replies are shaped differently, so it puts each fighter
 * together from single fields. BuildSteps reads what each step of a gacha offers.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// The records of draws. What the rows do not know is taken out before anybody gets it.
public sealed partial class GachaProxy
{
    /// <summary>
    /// Changes the rewards in place and removes none of them, so their number and order stay the
    /// same. A null list counts as empty.
    /// </summary>
    public void DisposeNotInitDataVO(List<GachaResultRewardVO>? rewardVOs)
    {
        var rows = MasterVO.Instance;
        foreach (var reward in rewardVOs ?? [])
        {
            // A missing item or code is looked up as an empty text, because a dictionary throws on
            // a null key.
            if (!rows.ItemMasterDic.ContainsKey(reward.item?.item_code ?? ""))
                reward.item = null!;
            if (!rows.UnitMasterDic.ContainsKey(reward.unit?.unit_code ?? ""))
                reward.unit = null!;
            // The whole list of weapons goes. AddGachaResult reads null as no weapons.
            if (!rows.WeaponMasterDic.ContainsKey(reward.weapon?.weapon_code ?? ""))
                reward.weapons = null!;
        }
    }

    private GachaResultVO BuildResult(JToken reply)
    {
        var result = Decode<GachaResultVO>(reply);
        // Stories are attached by place, so this needs the list just as it was decoded.
        ParseStoryVO(reply, result);
        DisposeNotInitDataVO(result.items);
        DisposeNotInitDataVO(result.stopper_items);
        DisposeNotInitDataVO(result.stamp_card_items);
        return result;
    }

    /// <summary>Some who come bring a story with them.</summary>
    private static void ParseStoryVO(JToken json, GachaResultVO gachaResultVO)
    {
        if (json["items"] is not JArray items)
            return;
        // The place in the JSON list is also the index into the decoded list, so both must have
        // the same length and order. Items without a story are passed over but still counted.
        foreach (var (place, item) in items.Index())
            if (Given(item["story"]))
                gachaResultVO.items[place].story = App.proxy.storyProxy.UpdateStoryScenes(item["story"]!, 0);
    }

    private Dictionary<int, GachaStepMasterVO> BuildSteps(JToken json)
    {
        // Keyed by the step's own number, not by its place in the reply. If two elements carried
        // the same number, the later would win.
        var steps = new Dictionary<int, GachaStepMasterVO>();
        foreach (var element in json)
        {
            var step = BuildVO<GachaStepMasterVO>(element);
            // Both lists are built separately from the raw element and replace whatever the step
            // itself was given.
            step.gacha_item_masters = BuildVOs<GachaItemMasterVO>(Required(element, "gacha_item_masters"));
            step.gacha_item_masters_sub = BuildVOs<GachaItemMasterVO>(Required(element, "gacha_item_masters_sub"));
            steps[step.step_count] = step;
        }
        return steps;
    }

    private static GachaResultRewardVO BuildTentative(JToken json)
    {
        // The reply names an item, not a fighter: the item's kind_code is the code under which the
        // fighter's own row is found.
        string code = MasterVO.Instance.ItemMasterDic[(string)Required(json, "item_code")!].kind_code;
        bool isNew = (bool)Required(json, "is_new");
        var unit = new UnitVO
        {
            unit_code = code,
            grade = (int)Required(json, "grade"),
            rarity = MasterVO.Instance.UnitMasterDic[code].rarity,
            active_abilities =
            [
                .. Required(json, "active_abilities")
                    .Select(static skill => new ActiveAbilityVO
                    {
                        active_ability_code = (string)Required(skill, "active_ability_code")!,
                        position = (int)Required(skill, "position"),
                    }),
            ],
        };
        // A new fighter is not marked as having reached the maximum, whatever his skills.
        // HasLearntAll is asked only about those the player already has.
        return new()
        {
            unit = unit,
            quantity = (int)Required(json, "quantity"),
            isNewUnit = isNew,
            isMaxLevel = !isNew && HasLearntAll(unit),
            special_level_group = Given(json["special_level_group"]) ? Decode<SpecialLevelGroupVO>(json["special_level_group"]!) : null!,
            is_max_special_level = true,
        };
    }

    /// <summary>Whether the player has learnt all that a fighter can teach: one more of him brings coins.</summary>
    private static bool HasLearntAll(UnitVO unit)
    {
        // Skills are compared by group and not by code, since a learnt skill may have another code
        // than the initial one of the same group.
        var groups = unit
            .unitMaster.initial_active_ability_codes.Select(static code => MasterVO.Instance.ActiveAbilityMasterDic[code].group_code)
            .ToHashSet();
        // Skills outside the initial groups are ignored. If none of the fighter's skills falls
        // into these groups, the answer is true, because TrueForAll holds for an empty list.
        return unit
            .active_abilities.FindAll(skill => groups.Contains(skill.master!.group_code))
            .TrueForAll(static skill => skill.GetIsMaxLevel);
    }
}
