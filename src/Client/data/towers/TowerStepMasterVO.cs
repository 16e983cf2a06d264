namespace Orvane.VO;

public class TowerStepMasterVO
{
    public string code;
    public string floor_code;
    public int kind;
    public List<string> kind_codes;
    public int required_ap;
    public int party_num;
    public List<string> image_name;
    public int position;
    public WallMasterVO wall_master;
    public int dropping_tower_chest_ratio;
    public string bgm_name;
    public string tower_chest_group_code;
    public List<TowerChestVO> chests;
    public bool step_rank;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public string tower_rule_choice_group_code;
    public string guide_description;
    public bool extra_flg;
    public List<string> recommend_unit_codes;
    public string point_image_path;
    public string enemy_image_name;
    public string before_story_code;
    public string after_story_code;

    public List<EnemyGroupMasterVO> enemyGroupMasterVOs => throw new NotImplementedException();
}
