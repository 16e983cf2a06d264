/*
 * Shows missions and bounties on pages and keeps pages, tabs and badges in step. LoadAndOpen
 * fetches the state first, then creates, initializes and opens the window. The lists
 * achievementVOs and bountyVOs and the open page in menu are the shared state: whoever changes a
 * list redraws the badges and then goes through UpdateAchievementListItem, which chooses between
 * the mission list and the bounty group. After a reward Refresh does the same with the lists
 * already held.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.Achievement;

/// <summary>The player's missions, a page for each kind. Here he fetches what they bring, and goes where they are done.</summary>
public sealed partial class MainAchievementWindow : DialogBase
{
    /// <summary>The pages.</summary>
    public enum MENU
    {
        ACHIEVE_BEGINNER = 0,
        ACHIEVE_DAILY = 1,
        ACHIEVE_WEEKLY = 2,
        ACHIEVE_TOTAL = 3,
        BOUNTY_SOLO = 4,
        BOUNTY_RAID = 5,
        EVENT_DAILY = 6,
        EVENT = 8,
        MEMORIAL = 9,
        BATTLE_PASS = 11,
    }

    /// <summary>
    /// Each page stands either here or in menuToBountyCategory. A new MENU value needs an entry in
    /// one of them, or drawing its page and its badge throws.
    /// </summary>
    public static readonly Dictionary<MENU, int> menuToAchievementCategory = new()
    {
        [MENU.ACHIEVE_BEGINNER] = (int)CATEGORY.BEGINNER,
        [MENU.ACHIEVE_DAILY] = (int)CATEGORY.DAILY,
        [MENU.ACHIEVE_WEEKLY] = (int)CATEGORY.WEEKLY,
        [MENU.ACHIEVE_TOTAL] = (int)CATEGORY.TOTAL,
        [MENU.EVENT_DAILY] = (int)CATEGORY.EVENT_DAILY,
        [MENU.EVENT] = (int)CATEGORY.EVENT,
        [MENU.MEMORIAL] = (int)CATEGORY.MEMORIAL,
        [MENU.BATTLE_PASS] = (int)CATEGORY.BATTLE_PASS,
    };

    public static readonly Dictionary<MENU, int> menuToBountyCategory = new()
    {
        [MENU.BOUNTY_SOLO] = (int)BountyMasterVO.CATEGORY.ENEMY,
        [MENU.BOUNTY_RAID] = (int)BountyMasterVO.CATEGORY.RAID,
    };

    /// <summary>Asks the server how far the player is, and opens the window then.</summary>
    /// <param name="onBeforeClose">Runs when the window is closed, not when a mission leads away from it.</param>
    public static void LoadAndOpen(MENU menu, Action? onBeforeClose = null, bool createFirstModal = false) =>
        App.proxy.achievementProxy.LoadAchievements(() =>
        {
            App.core.badgeVO?.UpdateAchievement();
            var window = Dialogs.New<MainAchievementWindow>();
            window.Initialize(onBeforeClose, menu);
            DialogManager.Open(window, createFirstModal: createFirstModal);
        });

    /// <summary>Some mission for beginners is still to be finished.</summary>
    public static bool IsBeginner =>
        MasterVO.Instance.achievement_masters.Exists(static row =>
            row.category == (int)CATEGORY.BEGINNER && row.status != (int)AchievementVO.STATUS.COMPLETED
        );

    public void Initialize(Action? onBeforeClose, MENU targetMenuKind)
    {
        this.onBeforeClose = onBeforeClose;
        bool isBeginner = IsBeginner;
        _categoryTabList.ForEach(tab => tab.InitAction(OnClickCategoryButton, isBeginner));
        _bountyGroup.Initialize(OnCompleteBounty, OpenRaidEnemyUnitScreen, OpenLimitBreakInfo, onUseSpeedTicket);
        // Must be set before UpdateVOLists, which ends by drawing the badges from both lists.
        bountyVOs = App.core.playerVO.displayable_bounties;
        UpdateVOLists(notBookAchievements);
        // When the beginners' missions are done their tab goes, and a caller who asks for that
        // page gets the daily one.
        if (!isBeginner)
        {
            _categoryTabList[0].Node.Active = false;
            if (targetMenuKind == MENU.ACHIEVE_BEGINNER)
                targetMenuKind = MENU.ACHIEVE_DAILY;
        }
        UpdateAchievementListItem(targetMenuKind);
        // The page is drawn by now and menu already holds the target, so a tab that reports itself
        // here is ignored by OnClickCategoryButton.
        _categoryTabList.ForEach(tab => tab.isOn = tab.menu == targetMenuKind);
        // First throws if no tab has the target page, so a page needs its tab in the list.
        _categoryTabList.First(static tab => tab.isOn).InitAnimationOnValueChange(true);
    }

    /// <summary>Who sees it for the first time is told what it is for.</summary>
    public override void Open()
    {
        // Added before base.Open, so that it is in place when the opening ends.
        _opendAfterAction += Explain;
        base.Open();
    }

    public void OnReturnClick() => Close();

    public void OnClickCategoryButton(MENU menu)
    {
        if (menu != this.menu)
            UpdateAchievementListItem(menu);
    }

    /// <summary>Shows other missions.</summary>
    public void UpdateAchievementDatas(List<AchievementMasterVO> achievementVOs, MENU menu)
    {
        UpdateVOLists(achievementVOs);
        UpdateAchievementListItem(menu);
    }

    /// <summary>The first is that for beginners, which goes when they are done.</summary>
    [Bound]
    private List<AchievementCategoryButton> _categoryTabList = null!;

    [Bound]
    private Button _allReceiveButton = null!;

    [Bound]
    private AchievementListScrollView _achievementListScrollView = null!;

    [Bound]
    private Node _allGetButtonEff = null!;

    private MENU menu;
    private List<AchievementMasterVO> achievementVOs = [];

    /// <summary>
    /// Having no pass at all gives null, which does not match the pattern and counts as not bought.
    /// </summary>
    private static bool IsPurchasedBattlePass =>
        App.core.playerVO.CurrentBattlePass((int)BattlePassMasterVO.Kinds.Normal) is { havePremiumPass: true };

    /// <summary>Missions that only open with the pass come last until it is bought.</summary>
    private void UpdateVOLists(List<AchievementMasterVO> achievementVOs)
    {
        bool isPurchased = IsPurchasedBattlePass;
        // False sorts before true, so without the pass a premium mission at position 1 comes after
        // an ordinary one at position 9; with it, position alone decides first. Refresh passes in
        // this very field, which works because the new list is complete before it replaces the old
        // one.
        this.achievementVOs =
        [
            .. achievementVOs
                .OrderBy(row => !isPurchased && row.IsPremiumMission)
                .ThenBy(static row => row.position)
                .ThenBy(static row => row.kind_amount),
        ];
        UpdateBadge();
    }

    private void Refresh()
    {
        UpdateVOLists(achievementVOs);
        UpdateAchievementListItem(menu);
    }

    private void UpdateAchievementListItem(MENU menu)
    {
        // Stored first: Refresh, the tabs and the button for all rewards go by this field.
        this.menu = menu;
        if (menuToBountyCategory.TryGetValue(menu, out int bounties))
            CreateBountyList(bounties);
        else
            CreateAchievementList(menuToAchievementCategory[menu]);
    }

    /// <summary>What can be fetched comes first. Of missions that follow each other only the next is shown.</summary>
    private void CreateAchievementList(int category)
    {
        _achievementUI.Active = true;
        _bountyGroup.Node.Active = false;
        bool isPurchased = IsPurchasedBattlePass;
        // The order of the steps matters. Sorting is stable and DistinctBy keeps the first of each
        // group, so a reward to be fetched wins over open steps, and then the lower step wins.
        // With steps of 5, 10 and 20 at one position and 12 done, 5 is shown; once it is completed
        // the filter drops it and 10 takes its place.
        var rows = achievementVOs
            .Where(row => row.category == category && row.status is unachieved or achieved && row.IsAvailable())
            .OrderBy(static row => row.status != achieved)
            .DistinctBy(static row => row.group_code)
            .Select(row => new AchievementListItemData(row, OnClickCompleteButton, isPurchased))
            .ToList();
        _achievementListScrollView.Init(rows, fixPos: true);
        _allReceiveButton.Interactable = _allGetButtonEff.Active = rows.Exists(static row => row.achievementVO.status == achieved);
    }

    private const int unachieved = (int)AchievementVO.STATUS.UNACHIEVED;
    private const int achieved = (int)AchievementVO.STATUS.ACHIEVED;

    private void UpdateBadge()
    {
        // A bounty page looks for an achieved bounty of its category, the others for a mission
        // that Achieved finds. Both lists must be up to date before this runs.
        foreach (var tab in _categoryTabList)
            tab.SetBadgeActive(
                menuToBountyCategory.TryGetValue(tab.menu, out int bounties)
                    ? bountyVOs.Exists(bounty => bounty.master.category == bounties && bounty.status == (int)BountyVO.STATUS.ACHIEVED)
                    : Achieved(menuToAchievementCategory[tab.menu]).Any()
            );
    }

    /// <summary>What can be fetched of a category, also what the list holds back.</summary>
    private IEnumerable<AchievementMasterVO> Achieved(int category)
    {
        var now = App.Now;
        // Evaluated only when read, and against the status at that time; a caller who needs the
        // result later must copy it. Missions past their end are left out.
        return achievementVOs.Where(row => row.category == category && row.status == achieved && row.EndAt > now);
    }

    private static void Explain()
    {
        const TutorialDatas.KIND lesson = TutorialDatas.KIND.ACHIEVEMENT;
        if (TutorialDatas.HasHad(lesson))
            return;
        var focus = TutorialPlayer.instance.dialogmodal;
        // Touches are held back from here to the next frame, when the dialog is about to open. The
        // two calls belong together, on the same object.
        focus.TouchInvalid(true);
        Stage.Current.Timers.NextFrame(() =>
        {
            focus.TouchInvalid(false);
            var dialog = Dialogs.New<NavigationMessageDialog>();
            // The lesson is reported through the dialog's callback, not when the dialog opens.
            dialog.Initialize(TutorialDatas.naviTextList[lesson][0], static () => App.proxy.tutorialProxy.Show((int)lesson));
            DialogManager.Open(dialog);
        });
    }
}
