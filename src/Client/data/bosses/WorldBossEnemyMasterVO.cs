using Orvane.Core;

namespace Orvane.VO;

/// <summary>One enemy of a world boss. Those of higher levels follow when it is beaten.</summary>
public class WorldBossEnemyMasterVO
{
    public string code;
    public string name;
    public int recommended_rank;
    public string world_boss_code;
    public string enemy_group_code;
    public string description;
    public int level;

    private List<WorldBossEnemyRewardItemMasterVO>? x_reward_masters;
    private EnemyGroupMasterVO? x_enemyGroupMaster;
    private EnemyUnitMasterVO? x_enemyUnitMaster;
    private bool? x_isMaxLevelBoss;

    public List<WorldBossEnemyRewardItemMasterVO> reward_masters =>
        x_reward_masters ??= MasterVO.Instance.world_boss_enemy_reward_item_masters.FindAll(row => row.world_boss_enemy_code == code);

    public WorldBossMasterVO worldBossMaster => MasterVO.Instance.WorldBossMasterDic[world_boss_code];

    public EnemyGroupMasterVO enemyGroupMaster => x_enemyGroupMaster ??= MasterVO.Instance.EnemyGroupMasterDic[enemy_group_code];

    public EnemyUnitMasterVO enemyUnitMaster =>
        x_enemyUnitMaster ??= MasterVO.Instance.EnemyUnitMasterDic[enemyGroupMaster.enemy_unit_codes[0]];

    /// <summary>The live hit points, as the server last told them.</summary>
    public WorldBossEnemyVO? worldBossEnemy => App.core.worldBossEnemyVOs.Find(enemy => enemy.world_boss_enemy_code == code);

    public int currentHp => worldBossEnemy?.hpProperty.Value ?? 0;

    public bool isMaxLevelBoss =>
        x_isMaxLevelBoss ??=
            level == MasterVO.Instance.world_boss_enemy_masters.Where(row => row.world_boss_code == world_boss_code).Max(row => row.level);

    /// <param name="struckAt">The blow after which it had them; 0 where nobody says.</param>
    public void UpdateHp(int num, long struckAt = 0)
    {
        if (worldBossEnemy is not { } enemy || (struckAt != 0 && struckAt < enemy.struck_at))
            return;
        enemy.struck_at = struckAt;
        enemy.hp = Standing(num);
        enemy.hpProperty.Value = enemy.hp;
    }

    /// <summary>The strongest enemy has none behind it and stands up again at once.</summary>
    public int Standing(int hp) => hp < 1 && isMaxLevelBoss ? enemyUnitMaster.max_hp : hp;
}
