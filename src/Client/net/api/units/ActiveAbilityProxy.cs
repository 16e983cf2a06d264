using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>What the fighters have learnt, and which of it they use.</summary>
public sealed class ActiveAbilityProxy : BaseProxy
{
    /// <summary>Saves which skills stand in which places.</summary>
    /// <param name="taught">Of what he was taught, this is used from now on.</param>
    public void Create(UnitVO unitVO, Action callback, ActiveAbilityVO? taught = null)
    {
        unitVO.ResetSettedActiveAbilityVOs();
        var places = Enumerable.Repeat("0", Math.Max(unitVO.SkillPlaces, taught is null ? 0 : UnitVO.TaughtPlace)).ToArray();
        foreach (var skill in unitVO.settedActiveAbilityVOs)
            places[skill.position - 1] = skill.active_ability_code;
        if (taught is not null)
            places[UnitVO.TaughtPlace - 1] = taught.active_ability_code;
        Post("active_abilities", unitVO, new JObject { ["active_ability_codes"] = new JArray(places) }, () =>
        {
            if (taught is not null)
                unitVO.UseTaught(taught);
            callback();
        });
    }

    /// <summary>Reads books: they teach a new skill, or strengthen one of its family.</summary>
    /// <param name="groupCode">The family; empty for a new one.</param>
    /// <param name="callback">Gets the skill that has become stronger; null when one was learnt.</param>
    public void UseBook(UnitVO unitVO, string? groupCode, List<string> itemCodes, Action<ActiveAbilityVO?> callback) =>
        Post("active_abilities/use_book", unitVO, new JObject { ["item_codes"] = new JArray(itemCodes), ["group_code"] = groupCode }, () =>
        {
            itemCodes.ForEach(static book => App.proxy.inventoryProxy.ReduceItem(book, 1));
            var known = string.IsNullOrEmpty(groupCode)
                ? null
                : unitVO.active_abilities.Find(skill => skill.master?.group_code == groupCode);
            if (known is null)
                OnLearnSkill(unitVO, MasterVO.Instance.ItemMasterDic[itemCodes[0]].activeAbilityMaster!.code);
            else
                OnProduceSkill(known, itemCodes.Count);
            unitVO.ResetSettedActiveAbilityVOs();
            callback(known);
        });

    /// <summary>Raises all skills by a level for each book.</summary>
    public void UseBooksLvup(UnitVO unitVO, List<string> itemCodes, Action callback) =>
        Post("active_abilities/use_books_lvup", unitVO, new JObject { ["item_codes"] = new JArray(itemCodes) }, () =>
        {
            itemCodes.ForEach(static book => App.proxy.inventoryProxy.ReduceItem(book, 1));
            foreach (var skill in unitVO.active_abilities.OfType<ActiveAbilityVO>())
                OnLvupSkill(skill, itemCodes.Count);
            unitVO.ResetSettedActiveAbilityVOs();
            App.core.UpdateSpScoreAttackUnitStatus(unitVO);
            callback();
        });

    /// <summary>Raises the special skill.</summary>
    /// <param name="items">What it takes, which the server knows by itself.</param>
    public void UseItemFcLevelUp(UnitVO unitVO, List<UnitSpecialLevelItemMasterVO> items, Action callBack) =>
        Post("special_abilities/special_abilities_level_up", unitVO, [], () =>
        {
            items.ForEach(static item => App.proxy.inventoryProxy.ReduceItem(item.item_code, item.quantity));
            var level = unitVO.SpecialLevelGroupVO;
            RaiseSpecialSkill(
                unitVO,
                new SpecialLevelGroupVO
                {
                    unit_id = unitVO.id,
                    level = (level?.level ?? 1) + 1,
                    active_ability_group_codes = level?.active_ability_group_codes
                        ?? [.. unitVO.specialActiveAbilityMasterVOs.Select(static skill => skill.group_code)],
                },
                remembersOld: true
            );
            App.core.UpdateSpScoreAttackUnitStatus(unitVO, unitVO.SpecialLevelGroupVO);
            callBack();
        });

    /// <summary>Opens the places for skills that the fighter's grade allows.</summary>
    /// <param name="callback">Gets the places.</param>
    public void Unlock(UnitVO unitVO, Action<List<int>> callback) => Post("active_abilities/unlock", unitVO, [], () =>
        {
            var places = unitVO.able_unlock_pos;
            // Where none is to be had, those that his grade would open stay closed too.
            callback(places.Count > 0 ? Open(unitVO, places) : places);
        });

    /// <summary>Opens the next place with an item, whatever the grade.</summary>
    public void UnlockByItem(UnitVO unitVO, string itemCode, Action<List<int>> callback) =>
        Post("active_abilities/unlock_by_item", unitVO, new JObject { ["item_code"] = itemCode }, () =>
        {
            App.proxy.inventoryProxy.ReduceItem(itemCode, 1);
            callback(Open(unitVO, unitVO.next_unlock_pos));
        });

    public void OnLearnSkill(UnitVO unitVO, string abilityCode)
    {
        var skill = new ActiveAbilityVO { active_ability_code = abilityCode, active = true };
        unitVO.active_abilities.Add(skill);
        unitVO.UseTaught(skill);
    }

    /// <summary>Experience may bring levels.</summary>
    public void OnProduceSkill(ActiveAbilityVO abilityVO, int addExp)
    {
        int collected = abilityVO.ExpBehind + addExp;
        Raise(abilityVO, abilityVO.GetLevelAndFractionExpHash(addExp)[0]);
        abilityVO.exp = collected;
    }

    public void OnLvupSkill(ActiveAbilityVO abilityVO, int addLv) => Raise(abilityVO, abilityVO.level + addLv);

    /// <summary>Each level of a skill has a row of its own. One without a row leaves the skill as it is. What it has learnt towards the next level stays.</summary>
    /// <returns>False when the skill has no such level; it stays as it was.</returns>
    internal static bool Raise(ActiveAbilityVO skill, int level)
    {
        var row = MasterVO.Instance.active_ability_masters.Find(row => row.group_code == skill.master!.group_code && row.level == level);
        if (row is null)
            return false;
        skill.exp = skill.GetExpAt(level);
        skill.UpdateCode(row.code);
        return true;
    }

    private static List<int> Open(UnitVO unit, List<int> places)
    {
        unit.OpenSkillPlaces(places);
        return places;
    }

    private static void Post(string path, UnitVO unit, JObject more, Action done)
    {
        more.AddFirst(new JProperty("unit_id", unit.id));
        loader.PostJSON($"/api/{path}.json", more, _ => done());
    }
}
