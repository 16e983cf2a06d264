namespace Orvane.VO;

public class WorldBossEnemyRewardItemMasterVO
{
    public string world_boss_enemy_code;
    public string item_code;
    public int amount;
}
