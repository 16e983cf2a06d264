namespace Orvane.VO;

/// <summary>A boss that all players fight together. Behind each beaten enemy stands a stronger one.</summary>
public class WorldBossMasterVO : TerminableVO
{
    private const int battleMusic = 1000;

    /// <summary>The background of the boss's battles.</summary>
    public static readonly string BG_NAME = "00100";

    public string code;
    public string required_item_code;
    public string area_code;
    public string total_ranking_category_code;
    public string highest_ranking_category_code;
    public string bonus_unit_code;
    public int bonus_point_rate;
    public int daily_attackable_count;

    private ItemMasterVO? x_apItemMaster;

    public static string BGM_NAME => BgmMasterVO.PickBgmName("bgm_battle_07", battleMusic, 0, "", "", "");

    /// <summary>What an attack costs.</summary>
    public ItemMasterVO? apItemMaster => x_apItemMaster ??= MasterVO.Instance.ItemMasterDic.Find(required_item_code);

    public AreaMasterVO areaMaster => MasterVO.Instance.AreaMasterDic[area_code];

    /// <summary>The enemy being fought now: the weakest that still stands, or else the strongest.</summary>
    public WorldBossEnemyMasterVO? GetCurrentBossEnemyMaster
    {
        get
        {
            var enemies = MasterVO
                .Instance.world_boss_enemy_masters.Where(row => row.world_boss_code == code)
                .OrderBy(row => row.level)
                .ToList();
            return enemies.Find(enemy => enemy.currentHp > 0) ?? enemies.LastOrDefault();
        }
    }
}
