using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>
/// All kinds of quests, each with its card: what is closed tells which quest opens it, and what has just been opened breaks its lock before the
/// player's eyes. What each of them needs to be open, its way knows.
/// </summary>
public sealed partial class QuestListScreen : ScreenBase
{
    /// <summary>The map with its free quests, towers and events.</summary>
    public static bool isOpenFree => Ways.IsUnlocked(Place.FreeQuests);

    /// <summary>Raids, and equipment with them.</summary>
    public static bool isOpenPvP => Ways.IsUnlocked(Place.RaidRooms);

    public static bool isOpenScoreAttack => Ways.IsUnlocked(Place.ScoreAttack);

    public static bool isOpenSpScoreAttack => Ways.IsUnlocked(Place.SpecialScoreAttack);

    /// <summary>Events.</summary>
    public static bool isEndTutorialEvent => Ways.IsUnlocked(Place.Event);

    /// <summary>Opens it over the current scene. There is never more than one.</summary>
    public static void Show()
    {
        GlobalMenu.CloseQuestList();
        var screen = Dialogs.New<QuestListScreen>();
        screen.Initialize(null);
        ScreenManager.Open(screen, backModal: true);
    }

    /// <param name="onClick">Runs after most taps, also refused ones.</param>
    public void Initialize(Action? onClick)
    {
        _noTouchObject.Active = false;
        this.onClick = onClick;
        chapterMasterVO = MainMenu.CurrentChapter();
        ShowCategories();
        ShowCampaigns();
        StartRoutine(Present());
        foreach (var kind in badges)
            App.core.badgeVO?.Update(kind);
    }

    public override bool tapModalToClose => true;

    public override bool LeavesOthersInPlace => true;

    private static readonly BadgeVO.Kinds[] badges =
    [
        BadgeVO.Kinds.MainQuest,
        BadgeVO.Kinds.Kizuna,
        BadgeVO.Kinds.Event,
        BadgeVO.Kinds.Slope,
        BadgeVO.Kinds.Free,
        BadgeVO.Kinds.ScoreAttack,
    ];

    [Bound]
    private QuestCategory _mainButton = null!,
        _kizunaButton = null!,
        _raidButton = null!,
        _freeButton = null!,
        _scoreAttackButton = null!,
        _eventButton = null!,
        _slopeButton = null!;

    /// <summary>To the results of events that have ended but are still to be seen.</summary>
    [Bound]
    private Node _prevEventButton = null!;

    /// <summary>An open event is one of the alliances.</summary>
    [Bound]
    private Node _eventTypeBalloon = null!;

    /// <summary>Hangs over the events while they are open.</summary>
    [Bound]
    private Node _eventOpenObject = null!;

    [Bound]
    private Node _raidDiscountCampaign = null!;

    [Bound]
    private Label _raidDiscountCampaignRateText = null!;

    /// <summary>The score attack can be skipped now.</summary>
    [Bound]
    private Node _plasentAppeal = null!;

    /// <summary>The story goes on.</summary>
    [Bound]
    private Node _mianAppeal = null!;

    /// <summary>Takes all taps while locks break.</summary>
    [Bound]
    private Node _noTouchObject = null!;

    private Action? onClick;
    private ChapterMasterVO? chapterMasterVO;
    private readonly List<QuestCategory> opened = [];

    private void ShowCategories()
    {
        var seen = ShownData.Instance;
        _mainButton.Show(isBright: true, isLocked: false);
        ShowCategory(_kizunaButton, Ways.IsUnlocked(Place.SubStories), ref seen.questlist_kizuna);
        ShowCategory(_raidButton, isOpenPvP, ref seen.questlist_raid);
        ShowCategory(_freeButton, isOpenFree, ref seen.questlist_free);
        ShowCategory(_scoreAttackButton, isOpenScoreAttack, ref seen.questlist_score_attack);
        var events = MasterVO.Instance.event_masters.FindAll(static row => row.isView);
        bool hasEvent = isEndTutorialEvent && events.Exists(static row => row.isOpen);
        ShowCategory(_eventButton, hasEvent, ref seen.questlist_event);
        _eventOpenObject.Active = hasEvent;
        _eventTypeBalloon.Active = events.Exists(static row => row is { isOpen: true, isIncludeClanEvent: true });
        _prevEventButton.Active = events.Exists(static row => row.isClose);
        bool hasSlope = Ways.IsOpen(Place.Slope);
        _slopeButton.Show(isBright: hasSlope && hasEvent, isLocked: !hasSlope);
    }

    /// <param name="seen">1 once the player has seen its lock break.</param>
    private void ShowCategory(QuestCategory category, bool isOpen, ref int seen)
    {
        category.Show(isOpen, !isOpen);
        if (!isOpen || seen != 0)
            return;
        seen = 1;
        opened.Add(category);
    }

    private void ShowCampaigns()
    {
        _raidDiscountCampaign.Active = RaidMasterVO.IsCampaignNowUnderway;
        if (_raidDiscountCampaign.Active)
            _raidDiscountCampaignRateText.Text = $"{MasterVO.Instance.required_item_discount_masters[0].discount_rate}";
        _plasentAppeal.Active = MainMenu.CanSkipScoreAttack;
        _mianAppeal.Active = MainMenu.CallsToStory;
    }
}
