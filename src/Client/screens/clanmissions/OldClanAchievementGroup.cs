/*
 * Keeps two lists of alliance missions and lets the player claim them singly or all at once. Show
 * picks the missions available at that moment and draws everything from them.
 * UpdateClanAchievementList rebuilds both lists, and on the way Open gathers the achieved missions
 * for the claim-all button. Both ways of claiming end in Receive, which redraws, shows the rewards
 * and tells the owner through onAchieve.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.Achievement;

/// <summary>
/// The alliance's missions for now in two short lists: enemies to beat in raids, and special skills to show. What is done is fetched here. Whoever
/// takes it in calls <see cref="Init"/> and then <see cref="Show"/>. Nothing opens it; players see <see cref="ClanAchievementScreen"/>.
/// </summary>
public sealed class OldClanAchievementGroup : Component
{
    /// <param name="onClickRaidEnemyIcon">Takes the enemy's code.</param>
    /// <param name="onClickRaidLimitBreakIcon">Takes the skill's code.</param>
    /// <param name="onAchieve">Runs whenever something was fetched.</param>
    public void Init(Action<string> onClickRaidEnemyIcon, Action<string> onClickRaidLimitBreakIcon, Action? onAchieve)
    {
        (this.onClickRaidEnemyIcon, this.onClickRaidLimitBreakIcon) = (onClickRaidEnemyIcon, onClickRaidLimitBreakIcon);
        this.onAchieve = onAchieve;
    }

    /// <summary>
    /// The two mission lists are filled first, because the three calls after them read these
    /// fields.
    /// </summary>
    public void Show()
    {
        raidEnemyAchievementMasterVOs = MissionsOfNow(KIND_CLAN_RAID_ENEMY);
        limitBreakAchievementMasterVOs = MissionsOfNow(KIND_CLAN_SHOW_LIMITBREAK);
        UpdateClanAchievementList();
        SetRestTimes();
        SetRewardIcon();
    }

    public void UpdateClanAchievementList()
    {
        // Open appends to this list once per kind, so without the clearing a second drawing would
        // count the same missions twice. For the same reason the button is set after both lists
        // are made.
        ableToCompleteAchievementList.Clear();
        CreateRaidEnemyList();
        CreateRaidLimitBreakList();
        _allCompleteButton.Interactable = ableToCompleteAchievementList.Count > 0;
    }

    public void SetRestTimes()
    {
        // The time left is that of the first raid mission; the skill missions have no say in it.
        // With no raid mission the label keeps its text.
        if (raidEnemyAchievementMasterVOs is [var first, ..])
            _restTimeText.Text = "期限：" + Utils.GetRemainingText(first.endAt);
    }

    public void SetRewardIcon()
    {
        Draw(_clanRaidEnemyRewardIcon, raidEnemyAchievementMasterVOs);
        Draw(_clanRaidLimitBreakRewardIcon, limitBreakAchievementMasterVOs);

        static void Draw(ItemIcon icon, List<AchievementMasterVO> missions)
        {
            // Matches when there is a first mission and it has a first reward; that one is drawn
            // for the whole list. Otherwise the icon stays as it was.
            if (missions is [{ reward_item_masters: [var reward, ..] }, ..])
                icon.Initialize(reward.item_code, rewardSize, itemNum: 0);
        }
    }

    public void OnClickCompleteButton(AchievementMasterVO mission)
    {
        // A mission without a progress record can't be claimed, and the tap does nothing.
        if (mission.achievement is { } progress)
            App.proxy.achievementProxy.Complete(progress, _ => Receive(RewardsOf([mission])));
    }

    public void OnCompleteAllButton()
    {
        // A copy, because a redraw while the request is under way clears and refills the field.
        // The answer then still adds up the missions that were achieved at the tap.
        List<AchievementMasterVO> achieved = [.. ableToCompleteAchievementList];
        App.proxy.achievementProxy.CompleteAll((int)CATEGORY.CLAN, (_, _) => Receive(ItemVO.AddUp(RewardsOf(achieved))));
    }

    private const float rewardSize = 51.2f;

    [Bound]
    private OldClanRaidEnemyScrollView _clanRaidEnemyScrollView = null!;

    [Bound]
    private OldClanRaidLimitBreakScrollView _clanRaidLimitBreakScrollView = null!;

    [Bound]
    private Node _nonClanRaidEnemyGO = null!,
        _nonClanRaidLimitBreakGO = null!;

    [Bound]
    private ItemIcon _clanRaidEnemyRewardIcon = null!,
        _clanRaidLimitBreakRewardIcon = null!;

    [Bound]
    private Button _allCompleteButton = null!;

    [Bound]
    private Label _restTimeText = null!;

    /// <summary>
    /// Holds achieved missions of both kinds, including those that the lists leave out because
    /// another of their group is shown.
    /// </summary>
    private readonly List<AchievementMasterVO> ableToCompleteAchievementList = [];
    private List<AchievementMasterVO> raidEnemyAchievementMasterVOs = [];
    private List<AchievementMasterVO> limitBreakAchievementMasterVOs = [];
    private Action<string> onClickRaidEnemyIcon = null!;
    private Action<string> onClickRaidLimitBreakIcon = null!;
    private Action? onAchieve;

    private void CreateRaidEnemyList() =>
        _clanRaidEnemyScrollView.Initialize(
            Open(raidEnemyAchievementMasterVOs, _nonClanRaidEnemyGO)
                .ConvertAll(row => new OldClanRaidEnemyListItemData(row, OnClickCompleteButton, ShowEnemy))
        );

    private void CreateRaidLimitBreakList() =>
        _clanRaidLimitBreakScrollView.Initialize(
            Open(limitBreakAchievementMasterVOs, _nonClanRaidLimitBreakGO)
                .ConvertAll(row => new OldClanRaidLimitBreakListItemData(row, OnClickCompleteButton, ShowSkill))
        );

    /// <summary>
    /// Availability is tested here, when Show runs; a redraw after a claim works on the same
    /// missions and only looks at their status again.
    /// </summary>
    private static List<AchievementMasterVO> MissionsOfNow(int kind) =>
        MasterVO.Instance.achievement_masters.FindAll(row => row.kind == kind && row.IsAvailable());

    /// <summary>What is not fetched yet, done things first; of missions that follow each other only one.</summary>
    private List<AchievementMasterVO> Open(List<AchievementMasterVO> missions, Node noneSign)
    {
        var open = missions.FindAll(static row => row.status < (int)AchievementVO.STATUS.COMPLETED);
        // Gathered before the groups are thinned out: if two steps of one group are achieved, the
        // list shows one of them, but both count for claiming all.
        ableToCompleteAchievementList.AddRange(open.Where(IsAchieved));
        noneSign.Active = open.Count == 0;
        // False sorts before true, so achieved missions lead, and DistinctBy keeps the first of
        // each group. A group with one step in progress and one achieved therefore shows the
        // achieved one.
        return [.. open.OrderBy(static row => !IsAchieved(row)).DistinctBy(static row => row.group_code)];
    }

    private static bool IsAchieved(AchievementMasterVO mission) => mission.status == (int)AchievementVO.STATUS.ACHIEVED;

    /// <summary>
    /// The enemy's code is looked up through EnemyOf, while a skill mission carries its skill's
    /// code in kind_code itself.
    /// </summary>
    private void ShowEnemy(AchievementMasterVO mission) => onClickRaidEnemyIcon(OldClanRaidEnemyListItem.EnemyOf(mission).code);

    private void ShowSkill(AchievementMasterVO mission) => onClickRaidLimitBreakIcon(mission.kind_code);

    private static List<ItemVO> RewardsOf(List<AchievementMasterVO> missions) =>
        [
            .. missions
                .SelectMany(static row => row.reward_item_masters)
                .Select(static reward => new ItemVO(reward.item_code, reward.amount)),
        ];

    private void Receive(List<ItemVO> items)
    {
        // The component may be gone when the answer comes. Only the redraw depends on it; the
        // dialog, the badge and onAchieve follow either way.
        if (this != null)
            UpdateClanAchievementList();
        DialogManager.Open(GetItemDialog.Build(items, "同盟ミッション報酬"));
        App.core.badgeVO?.UpdateAchievement();
        onAchieve?.Invoke();
    }
}
