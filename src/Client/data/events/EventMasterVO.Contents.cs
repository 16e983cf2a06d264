/*
 * Gathers what the sections of an event hold into single lists, counts and codes. Most answers
 * start from available_sections, the sections open at this moment, and flatten the lists of each;
 * a few start from section_masters and so also count closed sections. Others search the MasterVO
 * tables by the event's code. Lists are built anew at each read, so a caller that needs one
 * several times should keep it in a local variable.
 */
namespace Orvane.VO;

/// <remarks>What the sections bring together: buttons, rewards, stories, enemies and drops.</remarks>
public partial class EventMasterVO
{
    /// <summary>
    /// Sections may list buttons that belong to another section's quests, hence the sort by
    /// kind_section_number; buttons with equal numbers keep the order of their sections.
    /// </summary>
    public List<EventSectionButtonMasterVO> available_quest_buttons =>
        [.. available_sections.SelectMany(section => section.quest_button_masters).OrderBy(button => button.kind_section_number)];

    /// <summary>
    /// Takes the first shop button of the open sections. The button's own opening time is not
    /// asked, so a closed button in an open section counts too.
    /// </summary>
    public string? currentShopCode => OpenButtons.FirstOrDefault(button => button.isShopButton)?.kind_code;

    public string? currentGachaCode => OpenButtons.FirstOrDefault(button => button.isGachaButton)?.kind_code;

    /// <summary>What the event's points are counted in: its coins, or the points of its teams.</summary>
    public ItemMasterVO? pointItem =>
        MasterVO.Instance.item_masters.Find(row => row.kind_code == code && (row.isEventCoint || row.isTeamBattlePoint));

    public RankingMasterVO? rankingMaster => MasterVO.Instance.ranking_masters.Find(row => row.event_code == code);

    public List<ClanMasterVO> clanMasters => MasterVO.Instance.clan_masters.FindAll(row => row.event_code == code);

    /// <summary>
    /// Vote sections are included here, whereas totalPointRewardMasters leaves them out.
    /// </summary>
    public List<EventSectionRewardMasterVO> rewardMasters => [.. available_sections.SelectMany(section => section.reward_masters)];

    public List<EventSectionRewardMasterVO> totalPointRewardMasters =>
        [.. available_non_vote_sections.SelectMany(section => section.total_point_rewards)];

    public List<EventSectionRewardMasterVO> clanTotalPointRewardMasters =>
        [.. available_sections.SelectMany(section => section.clan_total_point_rewards)];

    /// <summary>Over all sections, so that the count does not grow while the event runs.</summary>
    public int totalTutorialPageCount => section_masters.Where(section => !section.isVote).Sum(section => section.tutorial_page_count);

    /// <summary>
    /// Rises as sections open and reaches totalTutorialPageCount once all the non-vote ones are
    /// open.
    /// </summary>
    public int tutorialPageCount => available_non_vote_sections.Sum(section => section.tutorial_page_count);

    public int voteTutorialPageCount => section_masters.Where(section => section.isVote).Sum(section => section.tutorial_page_count);

    /// <summary>
    /// Sections without a story leave no gap: with stories in sections 1 and 3 the list has two
    /// entries, so a position is not a section number.
    /// </summary>
    public List<string> eventStoryCodes =>
        [.. OpenInNumberOrder.Select(section => section.story_code).Where(story => !string.IsNullOrEmpty(story))];

    /// <summary>The story that belongs to the current section; the last one where numbers have gaps; empty when there is none.</summary>
    public string currentStoryCode
    {
        get
        {
            var stories = eventStoryCodes;
            if (stories.Count == 0)
                return "";
            // Section numbers count from 1, positions from 0: section 2 reads stories[1]. With two
            // stories and section 3 open, index 2 is past the end, and the last story is taken.
            var index = (currentSectionMasterVO?.section_number ?? 0) - 1;
            return index >= 0 && index < stories.Count ? stories[index] : stories[^1];
        }
    }

    /// <summary>
    /// A code that has no enemy group in the master data gives null, which OfType drops.
    /// </summary>
    public List<EnemyGroupMasterVO> enemyGroupMasterVOs =>
        [
            .. OpenInNumberOrder
                .Where(section => !string.IsNullOrEmpty(section.free_quest_enemy_group_code))
                .Select(section => section.enemy_group_master)
                .OfType<EnemyGroupMasterVO>(),
        ];

    /// <summary>
    /// One entry for each open section with a drop, so the same item can appear twice.
    /// </summary>
    public List<DropItem> dropItems =>
        [
            .. OpenInNumberOrder
                .Where(section => !string.IsNullOrEmpty(section.free_quest_drop_item_code))
                .Select(section => section.dropItem),
        ];

    /// <summary>
    /// Not limited to this event; the link to it comes from comparing item codes in
    /// HasSpecialItemFrom.
    /// </summary>
    public List<SpAttackMasterVO> spAttackMasters => MasterVO.Instance.sp_attack_masters.FindAll(row => row.isActive);

    public bool isSpecialEvent => isHaveUnitSpecialItemEvent || isHaveWeaponSpecialItemEvent;

    /// <summary>Some units find more of an item that the event's quests drop.</summary>
    public bool isHaveUnitSpecialItemEvent => HasSpecialItemFrom("unit");

    public bool isHaveWeaponSpecialItemEvent => HasSpecialItemFrom("weapon");

    private IEnumerable<EventSectionButtonMasterVO> OpenButtons => available_sections.SelectMany(section => section.button_masters);

    private IEnumerable<EventSectionMasterVO> OpenInNumberOrder => available_sections.OrderBy(section => section.section_number);

    /// <summary>
    /// True when an active row names the source and its item is among the event's drops. The source
    /// is looked for as part of sp_attack_from, with case observed; a null there is no match.
    /// </summary>
    private bool HasSpecialItemFrom(string source)
    {
        // Read once, because dropItems would otherwise be rebuilt for each row that is compared.
        var drops = dropItems;
        return drops.Count > 0
            && spAttackMasters.Exists(row =>
                row.sp_attack_from?.Contains(source, StringComparison.Ordinal) == true
                && drops.Exists(drop => drop.item_code == row.sp_attack_item)
            );
    }
}
