namespace Orvane.VO;

public class WorldBossEnemyVO
{
    public string world_boss_enemy_code;
    public int hp;
}
