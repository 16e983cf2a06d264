/*
 * Describes a raid and answers, from the number of items the player has, whether he can pay for
 * opening a room or for joining one. The enemy group, its unit and the quest are found through
 * codes in the master store at first use and then kept in the row.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A boss that several players fight together.</summary>
public partial class RaidMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public int job_kind;
    public int difficulty;
    public string enemy_group_code;
    public int required_rank;
    public string required_item_code;
    public int required_item_num;
    public string description;
    public string member_required_item_code;
    public int member_required_item_num;

    private QuestMasterVO? questmaster;

    /// <summary>Whether the player can pay for opening a room.</summary>
    public bool able_to_use_item =>
        !string.IsNullOrEmpty(required_item_code)
        && MasterVO.Instance.ItemMasterDic.TryGetValue(required_item_code, out var item)
        && item.have_num >= required_item_num;

    /// <summary>Whether the player can pay for joining one.</summary>
    public bool CanPayAsMember => MasterVO.Instance.ItemMasterDic[member_required_item_code].have_num >= member_required_item_num;

    public EnemyGroupMasterVO enemyGroupMaster => field ??= MasterVO.Instance.EnemyGroupMasterDic[enemy_group_code];

    /// <summary>
    /// The group's first unit stands for the whole group, so its list of codes must not be empty.
    /// </summary>
    public EnemyUnitMasterVO enemyUnitMaster => field ??= MasterVO.Instance.EnemyUnitMasterDic[enemyGroupMaster.enemy_unit_codes[0]];

    /// <summary>
    /// The first quest that has this raid among its targets; as long as there is none, each call
    /// searches the list again.
    /// </summary>
    public QuestMasterVO? questMaster => questmaster ??= MasterVO.Instance.quest_masters.Find(row => row.target_codes.Contains(code));

    public enum KIND
    {
        Event = (int)RaidKind.Event,
        NORMAL = (int)RaidKind.Normal,
        Clan = (int)RaidKind.Clans,
    }

    public enum Difficulty
    {
        EASY = 1,
        NORMAL = 2,
        HARD = 3,
        VERY_HARD = 4,
        SUPER_HARD = 5,
        EXTREME_HARD = 6,
    }
}
