/*
 * Describes a section of an event and finds what belongs to it by searching the MasterVO tables
 * for its code at each read. Buttons, layout groups and rewards point to the section by
 * event_section_code, and the section points to its event by event_code. EventMasterVO filters
 * sections by isOpen and isVote and joins their lists, so a change to these two reaches most of
 * what the event page shows.
 */
using System.Collections.Frozen;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>One part of an event, with its own time, buttons and rewards.</summary>
public class EventSectionMasterVO : TerminableVO
{
    private const string longestStreak = "最大連勝数";
    private const string contributionPlace = "貢献度順位";

    /// <summary>What the versus record counts; kinds without a record have no entry.</summary>
    public static readonly IReadOnlyDictionary<EVENT_KINDS, string> recordLabelDic = RecordLabels();

    /// <summary>
    /// Filled by the same method as recordLabelDic, so a change there alters both label and unit.
    /// </summary>
    public static readonly IReadOnlyDictionary<EVENT_KINDS, string> recordUnitLabelDic = RecordLabels();

    public string code;
    public string event_code;

    /// <summary>Counted from 1 within the event.</summary>
    public int section_number;
    /// <summary>
    /// Kept as a raw number; one outside EVENT_KINDS makes all the kind flags false, and the
    /// section then passes as a non-vote one.
    /// </summary>
    public int event_kind;
    public string banner_image_name;
    public float banner_offset_x;
    public float banner_offset_y;
    public float banner_offset_z;
    public string free_quest_enemy_group_code;
    /// <summary>
    /// When empty, the event skips the section's drop, and the number and ratio below go unused
    /// there.
    /// </summary>
    public string free_quest_drop_item_code;
    public int free_quest_drop_item_num;
    public int free_quest_drop_item_ratio;
    public int tutorial_page_count;
    public string story_code;

    /// <summary>What a vote in this section costs.</summary>
    public string required_vote_item_code;

    public bool isOpen => IsAvailable();

    public bool isItemEvent => Is(EVENT_KINDS.Item);

    public bool isClanEvent => Is(EVENT_KINDS.Clan);

    public bool isPvpEvent => Is(EVENT_KINDS.Pvp);

    public bool isPvpClanEvent => Is(EVENT_KINDS.PvpClan);

    /// <summary>
    /// The event finds its team section by this flag without asking isOpen.
    /// </summary>
    public bool isTeamBattle => Is(EVENT_KINDS.TeamBattle);

    public bool isSpScoreAttack => Is(EVENT_KINDS.SpScoreAttack);

    public bool isVote => Is(EVENT_KINDS.Vote);

    public string logoPath =>
        string.IsNullOrEmpty(banner_image_name) ? "" : $"{AssetBundlePaths.event_path}{event_code}/Button/{banner_image_name}";

    public EventMasterVO? event_master => MasterVO.Instance.EventMasterDic.Find(event_code);

    /// <summary>
    /// Closed buttons are included; whoever shows them has to ask isOpen or isHidden.
    /// </summary>
    public List<EventSectionButtonMasterVO> button_masters =>
        MasterVO.Instance.event_section_button_masters.FindAll(row => row.event_section_code == code);

    /// <summary>The buttons that stand on their own.</summary>
    public List<EventSectionButtonMasterVO> layout_without_button_masters =>
        button_masters.FindAll(button => string.IsNullOrEmpty(button.event_layout_group_code) && !button.isQuestButton);

    /// <summary>
    /// Together with layout_without_button_masters this leaves out buttons in a layout group that
    /// are not quest buttons; those come from the group's own button_masters.
    /// </summary>
    public List<EventSectionButtonMasterVO> quest_button_masters => button_masters.FindAll(button => button.isQuestButton);

    public List<EventSectionLayoutGroupMasterVO> layout_masters =>
        MasterVO.Instance.event_section_layout_group_masters.FindAll(row => row.event_section_code == code);

    public List<EventSectionRewardMasterVO> reward_masters =>
        MasterVO.Instance.event_section_reward_masters.FindAll(row => row.event_section_code == code);

    /// <summary>
    /// Holds the repeated reward too, since isTotalPointReward covers both kinds.
    /// </summary>
    public List<EventSectionRewardMasterVO> total_point_rewards => reward_masters.FindAll(reward => reward.isTotalPointReward);

    public List<EventSectionRewardMasterVO> clan_total_point_rewards => reward_masters.FindAll(reward => reward.isClanTotalPointReward);

    public EnemyGroupMasterVO? enemy_group_master => MasterVO.Instance.EnemyGroupMasterDic.Find(free_quest_enemy_group_code);

    /// <summary>
    /// One tower button is enough, even if it is closed itself.
    /// </summary>
    public bool isIncludeTower => button_masters.Exists(button => button.isTowerButton);

    public bool isIncludePvp => button_masters.Exists(button => button.isPvpButton);

    /// <summary>A new record at each read.</summary>
    public DropItem dropItem =>
        new()
        {
            item_code = free_quest_drop_item_code,
            drop_num = free_quest_drop_item_num,
            drop_ratio = free_quest_drop_item_ratio,
        };

    private bool Is(EVENT_KINDS kind) => event_kind == (int)kind;

    /// <summary>
    /// Team battles, special score attacks and votes have no entry, and indexing with them throws,
    /// so look them up with TryGetValue.
    /// </summary>
    private static FrozenDictionary<EVENT_KINDS, string> RecordLabels() =>
        new Dictionary<EVENT_KINDS, string>
        {
            [EVENT_KINDS.Item] = longestStreak,
            [EVENT_KINDS.Pvp] = longestStreak,
            [EVENT_KINDS.PvpClan] = longestStreak,
            [EVENT_KINDS.Clan] = contributionPlace,
        }.ToFrozenDictionary();
}
