namespace Orvane.VO;

/// <summary>Whether a running special attack campaign favours a unit or a weapon in some place.</summary>
public static class SpecialBonus
{
    /// <param name="code">The unit or weapon master that the campaign may name.</param>
    public static bool Runs(string code, QuestMasterVO? quest) =>
        quest is not null
        && Running(code)
            .Any(row =>
                quest.enemyUnitMasters?.Exists(enemy => enemy.code == row.sp_attack_enemy) == true || Drops(quest.DropItemsWithEvent, row)
            );

    public static bool Runs(string code, TowerVO? tower) =>
        tower is not null
        && Running(code)
            .Any(row =>
                tower.currentTowerStepMasterVO.enemyGroupMasterVOs.Exists(group => group.code == row.sp_attack_enemy)
                || (tower.masterVO is { } master && Drops(master.drop_items, row))
            );

    public static bool Runs(string code, EventMasterVO? eventMaster) =>
        eventMaster is not null && Running(code).Any(row => Drops(eventMaster.dropItems, row));

    private static IEnumerable<SpAttackMasterVO> Running(string code) =>
        MasterVO.Instance.sp_attack_masters.Where(row => row.sp_attack_from == code && row.isActive);

    private static bool Drops(List<DropItem> items, SpAttackMasterVO row) => items.Exists(item => item.item_code == row.sp_attack_item);
}
