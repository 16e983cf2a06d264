namespace Orvane.VO;

public class WorldBossEnemyMasterVO
{
    public string code;
    public string name;
    public int recommended_rank;
    public string world_boss_code;
    public string enemy_group_code;
    public string description;
    public int level;
}
