using Orvane.Core.AssetBundle;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>
/// A quest: a battle, a story to watch or something to deliver. What it is called and made of stands here;
/// who may enter it in <c>.Entry</c>, its enemies in <c>.Enemies</c>, its drops and their bonuses in <c>.Drops</c>.
/// </summary>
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

    /// <summary>The weekdays on which the quest opens, 0 for Sunday; none for every day.</summary>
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

    /// <summary>The player's best in the damage ranking of this quest, written by the ranking's screen.</summary>
    [NonSerialized]
    public long totalDamage;

    public int target_kind;

    /// <summary>Enemy groups; raids for a raid quest; the one delivery for a delivery quest.</summary>
    public List<string> target_codes;

    /// <summary>The fighter whose own story the quest belongs to.</summary>
    public string unit_code;

    public enum KIND
    {
        MAIN = (int)QuestKind.Main,
        FREE = (int)QuestKind.Free,
        EVENT = (int)QuestKind.Event,
        SUB = (int)QuestKind.Side,
        CHALLENGE = (int)QuestKind.Challenge,
        COLLECT = (int)QuestKind.Collect,
        INFLUENCE_RAID = (int)QuestKind.ForceRaid,
        EVENT_STORY = (int)QuestKind.EventStory,
        RAID = (int)QuestKind.Raid,
        DAMAGERACE = (int)QuestKind.DamageRace,
        SCORE_ATTACK = (int)QuestKind.ScoreAttack,
        STORY_LOOKING_BACK = (int)QuestKind.StoryLookingBack,
    }

    public enum TARGET_KIND
    {
        STORY_ONLY = (int)QuestTarget.Story,
        SOLO = (int)QuestTarget.Battle,
        DELIVERY = (int)QuestTarget.Delivery,
        RAID = (int)QuestTarget.Raid,
    }

    public enum REWARD_KIND
    {
        ITEM = (int)QuestReward.Item,
        UNIT = (int)QuestReward.Fighter,
    }

    public AreaMasterVO areaMaster => field ??= MasterVO.Instance.AreaMasterDic[area_code];

    /// <summary>Such as "栞の森/迷子のしおり". A place with a single quest mostly bears its name, which is said once.</summary>
    public string NameWithPlace => Under(areaMaster.name);

    public List<QuestMasterVO> requiredQuestMasters =>
        field ??= [.. required_quest_codes.Select(code => MasterVO.Instance.QuestMasterDic[code])];

    public RaidGroupMasterVO? RaidGroupMasterVO =>
        string.IsNullOrEmpty(raid_group_code) ? null : MasterVO.Instance.raid_group_masters.Find(group => group.code == raid_group_code);

    /// <summary>Where it is fought, as a small scene on the way of its chapter.</summary>
    public string place_path => AssetBundlePaths.quest_place_path + code;

    public List<string> bgPathes => [.. image_name.Select(name => AssetBundlePaths.bg_path + name)];

    public bool hasMission => IsMission(first_mission_code) && IsMission(second_mission_code) && IsMission(third_mission_code);

    /// <summary>Lists mark it as a challenge. Its file tells of missions only where there are all three.</summary>
    public bool isChallenge => IsMission(first_mission_code);

    public bool isRaid => target_kind == (int)TARGET_KIND.RAID;

    /// <summary>Nothing is fought or brought there.</summary>
    public bool isStoryOnly => target_kind == (int)TARGET_KIND.STORY_ONLY;

    public bool isDispInWorldQuestList => kind is not ((int)KIND.MAIN or (int)KIND.SUB or (int)KIND.COLLECT);

    /// <summary>Its name after that of what it belongs to, unless both have the same.</summary>
    public string Under(string? group) => string.IsNullOrEmpty(group) || group == name ? name : $"{group}/{name}";

    private static bool IsMission(string? code) => code is not null && MasterVO.Instance.MissionMasterDic.ContainsKey(code);
}
