namespace Orvane.VO;

public partial class QuestMasterVO
{
    private bool isAskedByUnits;

    /// <summary>The quest's own drops that can be found now. Some need a fighter or a weapon with a bonus that runs.</summary>
    public List<DropItem> currentDropItemMasters
    {
        get
        {
            var unitDrops = HasDrops(DropItem.DropType.UNIT_SPECIAL) && IsUnitBonusRunning();
            var weaponDrops = HasDrops(DropItem.DropType.WEAPON_SPECIAL) && DropBonusMasterVO.isAvailableSpecialWeaponDrop;
            return drop_item_masters.FindAll(drop =>
                drop.drop_type switch
                {
                    (int)DropItem.DropType.UNIT_SPECIAL => unitDrops,
                    (int)DropItem.DropType.WEAPON_SPECIAL => weaponDrops,
                    _ => true,
                }
            );
        }
    }

    public List<DropItem> DropItemsWithEvent
    {
        get
        {
            var drops = currentDropItemMasters;
            if (TakesPartInEvents)
                drops.AddRange(eventMasterVOs.SelectMany(row => row.dropItems));
            return drops;
        }
    }

    public bool isHaveUnitSpecialItemQuest => SpAttackMasterVO.AnyUnit(DropsItem());

    public bool isHaveWeaponSpecialItemQuest => SpAttackMasterVO.AnyWeapon(DropsItem());

    public bool isSpecialAttackUnitQuest => SpAttackMasterVO.AnyUnit(HasEnemy());

    public bool isSpecialAttackWeaponQuest => SpAttackMasterVO.AnyWeapon(HasEnemy());

    public bool isSpecialQuest =>
        isSpecialAttackUnitQuest || isSpecialAttackWeaponQuest || isHaveUnitSpecialItemQuest || isHaveWeaponSpecialItemQuest;

    public bool IsDropThisItem(string itemCode) =>
        target_kind == (int)TARGET_KIND.SOLO
        && target_codes.Exists(MasterVO.Instance.EnemyGroupMasterDic.ContainsKey)
        && currentDropItemMasters.Exists(drop => drop.item_code == itemCode);

    private bool HasDrops(DropItem.DropType type) => drop_item_masters.Exists(drop => drop.drop_type == (int)type);

    // A fighter's bonus can hang on what the quest drops, and so asks back. Drops that need the bonus themselves don't count then.
    private bool IsUnitBonusRunning()
    {
        if (isAskedByUnits)
            return false;
        isAskedByUnits = true;
        try
        {
            return DropBonusMasterVO.isAvailableSpecialUnitDrop(this);
        }
        finally
        {
            isAskedByUnits = false;
        }
    }

    // Most rows are out of their time, so the lists are made for the first one that runs.
    private Predicate<SpAttackMasterVO> DropsItem()
    {
        List<DropItem>? drops = null;
        return row => (drops ??= DropItemsWithEvent).Exists(drop => drop.item_code == row.sp_attack_item);
    }

    private Predicate<SpAttackMasterVO> HasEnemy()
    {
        List<EnemyUnitMasterVO>? enemies = null;
        return row => (enemies ??= enemyUnitMasters ?? []).Exists(enemy => enemy.code == row.sp_attack_enemy);
    }
}
