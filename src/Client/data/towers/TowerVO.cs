using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>The player's run up a tower, as the server last told it. Each answer brings a new record.</summary>
public class TowerVO
{
    public string tower_code;
    public string current_step_code;
    public int current_wall_hp;
    public string last_revived_at;
    public string next_reset_at;
    public string last_step_completed_at;
    public List<TowerUnitVO> units;
    public List<TowerChestVO> chests;
    public bool use_required_item;

    /// <summary>The run has begun: going on takes no further entry item.</summary>
    public bool initialized;
    public string rule_choice_code;

    private readonly Dictionary<string, int> enemyNumDic = [];
    private DateTime? keptLastRevivedAt;
    private DateTime? keptNextResetAt;

    public TowerMasterVO? masterVO => MasterVO.Instance.TowerMasterDic.Find(tower_code);

    /// <summary>The first step of all when the run names none that exists.</summary>
    public TowerStepMasterVO currentTowerStepMasterVO =>
        field ??= masterVO!.floors.SelectMany(floor => floor.steps).FirstOrDefault(step => step.code == current_step_code)
            ?? masterVO.floors[0].steps[0];

    public TowerFloorMasterVO currentTowerFloorMasterVO =>
        field ??= masterVO!.floors.Find(floor => floor.code == currentTowerStepMasterVO.floor_code) ?? masterVO.floors[0];

    public TowerRuleChoiceMasterVO? TowerRuleChoiceMaster =>
        string.IsNullOrEmpty(rule_choice_code)
            ? null
            : MasterVO.Instance.tower_rule_choice_masters.Find(choice => choice.code == rule_choice_code);

    public List<TowerRuleMasterVO> TowerRuleMasterVOs => TowerRuleMasterVO.Of(TowerRuleChoiceMaster);

    /// <summary>Assigning it leaves the text as it is.</summary>
    public DateTime lastRevivedAt
    {
        get => keptLastRevivedAt ??= last_revived_at.ToDateTime(DateTime.MinValue);
        set => keptLastRevivedAt = value;
    }

    public DateTime nextResetAt => keptNextResetAt ??= next_reset_at.ToDateTime(DateTime.MinValue);

    public bool isHaveUnitSpecialItemTower => SpAttackMasterVO.AnyUnit(DropsItem);

    public bool isHaveWeaponSpecialItemTower => SpAttackMasterVO.AnyWeapon(DropsItem);

    public bool isSpecialAttackUnitTower => SpAttackMasterVO.AnyUnit(HasEnemyGroup);

    public bool isSpecialAttackWeaponTower => SpAttackMasterVO.AnyWeapon(HasEnemyGroup);

    public bool isSpecialTower =>
        isSpecialAttackUnitTower || isSpecialAttackWeaponTower || isHaveUnitSpecialItemTower || isHaveWeaponSpecialItemTower;

    /// <summary>Some fighter of the run has not all his strength.</summary>
    public bool IsDamegedChara =>
        units?.Exists(entry => UnitVO.FindBy(entry.unit_id)?.statusVO is { } full && entry.LeftNow != (full.hp, full.mp)) ?? false;

    public bool isDeadUnit(int unit_id) => units?.Find(entry => entry.unit_id == unit_id)?.hp < 1;

    public bool isDeadUnitEventTower(int unit_id) => units?.Find(entry => entry.unit_id == unit_id)?.real_hp < 1;

    public bool isIncludeDeadUnit(List<int> ids) => units?.Exists(entry => entry.hp < 1 && ids.Contains(entry.unit_id)) ?? false;

    public void RecoverUnits()
    {
        foreach (var entry in units ?? [])
        {
            if (UnitVO.FindBy(entry.unit_id)?.statusVO is not { } full)
                continue;
            (entry.hp, entry.mp) = (full.hp, full.mp);
            entry.Rest(full);
        }
    }

    public bool IsLatestThan(TowerVO towerVO) => string.CompareOrdinal(current_step_code, towerVO.current_step_code) > 0;

    /// <summary>The number of the step in its floor. Extra steps have a count of their own.</summary>
    public string CurrentPostiontoString()
    {
        var extraSteps = 0;
        foreach (var step in currentTowerFloorMasterVO.steps)
        {
            if (step.extra_flg)
                extraSteps++;
            if (step.position == currentTowerStepMasterVO.position)
                return extraSteps == 0 ? step.position.ToString() : $"EXステージ{extraSteps}";
        }
        return "";
    }

    /// <summary>How many enemies of this code the current step has, over all its groups.</summary>
    public int GetEnemyNum(string enemyCode)
    {
        if (!enemyNumDic.TryGetValue(enemyCode, out var count))
            enemyNumDic[enemyCode] = count = GetEnemyNumforSelectStep(enemyCode, currentTowerStepMasterVO);
        return count;
    }

    public int GetEnemyNumforSelectStep(string enemyCode, TowerStepMasterVO step) => EnemyCount.Of(enemyCode, step.enemyGroupMasterVOs);

    private bool DropsItem(SpAttackMasterVO row) => masterVO?.drop_items.Exists(drop => drop.item_code == row.sp_attack_item) ?? false;

    // Towers name whole groups here, quests single enemies.
    private bool HasEnemyGroup(SpAttackMasterVO row) =>
        currentTowerStepMasterVO.enemyGroupMasterVOs.Exists(group => group.code == row.sp_attack_enemy);
}
