/*
 * Fills a dialog with one row for each fighter or weapon that has a bonus in a quest, a tower or
 * an event. Each Initialize overload reduces its subject to two tests, a list of drops and a list
 * of enemy codes. Show passes these to BuildSortedList, which reads the master data, and
 * AddListObjects then creates the rows. Rows are only ever added here, so Initialize belongs to a
 * newly opened dialog.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The fighters and weapons that are especially good for what is to be fought.</summary>
public sealed class SpecialInfoDialog : DialogBase
{
    /// <summary>
    /// Without enemy masters the codes stay null, and only the drops can then match a bonus.
    /// </summary>
    public void Initialize(QuestMasterVO questMaster) =>
        Show(
            unit => unit.isHaveSpecialBonus(questMaster),
            weapon => weapon.isHaveSpecialBonus(questMaster),
            questMaster.DropItemsWithEvent,
            questMaster.enemyUnitMasters?.ConvertAll(static enemy => enemy.code)
        );

    /// <summary>
    /// The codes are those of the current step's enemy groups, so the list changes with the step.
    /// </summary>
    public void Initialize(TowerVO tower) =>
        Show(
            unit => unit.isHaveSpecialBonus(tower),
            weapon => weapon.isHaveSpecialBonus(tower),
            tower.masterVO?.drop_items ?? [],
            tower.currentTowerStepMasterVO.enemyGroupMasterVOs.ConvertAll(static group => group.code)
        );

    /// <summary>
    /// An event names no enemies, so bonuses count here only through its drops.
    /// </summary>
    public void Initialize(EventMasterVO eventMaster) =>
        Show(
            unit => unit.isHaveSpecialBonus(eventMaster),
            weapon => weapon.isHaveSpecialBonus(eventMaster),
            eventMaster.dropItems,
            enemyCodes: null
        );

    public void OnClickBack() => Close();

    [Bound]
    private ScrollView _list = null!;

    [Bound]
    private Node _empty = null!;

    private void Show(
        Func<UnitMasterVO, bool> favoursUnit,
        Func<WeaponMasterVO, bool> favoursWeapon,
        List<DropItem> dropItems,
        List<string>? enemyCodes
    ) => AddListObjects(BuildSortedList(favoursUnit, favoursWeapon, dropItems, enemyCodes));

    private static List<SortClass> BuildSortedList(
        Func<UnitMasterVO, bool> favoursUnit,
        Func<WeaponMasterVO, bool> favoursWeapon,
        List<DropItem> dropItems,
        List<string>? enemyCodes
    )
    {
        var rows = MasterVO.Instance;
        // An entry must pass the favour test and also keep at least one matching bonus. Empty
        // entries go before the sort, because Min has no result for an empty list of numbers. An
        // entry with sort orders 5 and 2 counts as 2 and precedes one with 3. On a full tie
        // fighters stay before weapons, since the sort is stable.
        return rows
            .unit_masters.Where(favoursUnit)
            .Select(unit => new SortClass(unit, null, FindSpAttackMasters(unit.code)))
            .Concat(
                rows.weapon_masters.Where(favoursWeapon).Select(weapon => new SortClass(null, weapon, FindSpAttackMasters(weapon.code)))
            )
            .Where(static entry => entry.Bonuses.Count > 0)
            .OrderBy(static entry => entry.Bonuses.Min(static row => row.sort_order))
            .ThenBy(static entry => entry.Bonuses.Min(static row => row.id))
            .ToList();

        // A row counts if it is aimed at one of the enemies or raises one of the drops; null enemy
        // codes match nothing.
        List<SpAttackMasterVO> FindSpAttackMasters(string code) =>
            [
                .. rows
                    .sp_attack_masters.Where(row =>
                        row.sp_attack_from == code
                        && row.IsAvailable()
                        && (
                            enemyCodes?.Contains(row.sp_attack_enemy) == true
                            || dropItems.Exists(drop => drop.item_code == row.sp_attack_item)
                        )
                    )
                    .OrderBy(static row => row.sort_order)
                    .ThenBy(static row => row.id),
            ];
    }

    private void AddListObjects(List<SortClass> entries)
    {
        _empty.Active = entries.Count == 0;
        foreach (var entry in entries)
        {
            var item = Dialogs.New<SpecialInfoListItem>(_list.Content);
            if (entry.Unit is not null)
                item.SetData(entry.Unit, entry.Bonuses);
            else
                item.SetData(entry.Weapon!, entry.Bonuses);
        }
    }

    /// <summary>
    /// Exactly one of Unit and Weapon is set, and AddListObjects relies on it when it takes Weapon
    /// as present.
    /// </summary>
    private sealed record SortClass(UnitMasterVO? Unit, WeaponMasterVO? Weapon, List<SpAttackMasterVO> Bonuses);
}
