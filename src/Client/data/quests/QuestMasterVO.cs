namespace Orvane.VO;

public partial class QuestMasterVO : TerminableVO
{
    public string code;
    public string area_code;
    public string raid_group_code;
    public string name;
    public int kind;
    public string description;
    public string chapter_code;
    public string required_item_code;
    public int required_item_num;
    public bool only_once;
    public string release_area_code;
    public List<string> required_quest_codes;
    public string first_mission_code;
    public string second_mission_code;
    public string third_mission_code;
    public int party_count_limit;
    public int recommended_rank;
    public string before_story_code;
    public string after_story_code;
    public List<string> image_name;
    public string bgm_name;
    public int daily_count_limit;
    public List<int> required_wdays;
    public List<int> allowed_groups;
    public List<DropItem> drop_item_masters;
    public int exp;
    public int money;
    public bool boss_flg;
    public bool can_skip;
    public int tutorial_party_id;
    public List<FirstTimeReward> first_time_reward_masters;
    public int beginner_bonus_count_limit;
    public long totalDamage;
    public int target_kind;
    public List<string> target_codes;
    public string unit_code;

    public AreaMasterVO areaMaster => throw new NotImplementedException();

    public bool isCleared => throw new NotImplementedException();

    public bool ableToEnter => throw new NotImplementedException();

    public bool isOpenArea => throw new NotImplementedException();

    public List<EnemyGroupMasterVO>? enemyGroupMasters => throw new NotImplementedException();

    public List<EnemyUnitMasterVO>? enemyUnitMasters => throw new NotImplementedException();

    public List<DropItem> currentDropItemMasters => throw new NotImplementedException();

    public List<DropItem> DropItemsWithEvent => throw new NotImplementedException();
}
