using System.Numerics;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>The quests of an area, in a panel beside the map.</summary>
public sealed class WorldQuestListManager : Component
{
    /// <param name="openQuestInfo">Gets the code of a quest that was tapped.</param>
    /// <param name="onClose">The panel has been closed.</param>
    /// <param name="openSubStories">Gets the code of a fighter whose own story leads here.</param>
    /// <param name="map">Moves, so that the area stands beside the panel.</param>
    /// <param name="isWin">The player returns from a battle that he has won.</param>
    public void Initialize(Action<string> openQuestInfo, Action onClose, Action<string> openSubStories, Node map, bool isWin)
    {
        this.openSubStories = openSubStories;
        this.openQuestInfo = openQuestInfo;
        this.onClose = onClose;
        this.map = map;
        mapHome = map.Position;
        Node.Active = false;
    }

    public void Open(string areaCode, bool quickFadeIn, EventMasterVO? eventMaster)
    {
        area = MasterVO.Instance.AreaMasterDic[areaCode];
        shownEvent = eventMaster;
        Node.Active = true;
        _areaNameText.Text = area.name;
        _countdown.Active = !string.IsNullOrEmpty(area.end_at);
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(area.bg_path, picture => _background.Picture = picture);
        _subStoryButton.Active = SubStoryQuest is not null;
        _areaReward.SetData(area);
        ShowEvent();
        GlobalMenu.SetOpenRaidEarlierQuestListAction(OnClickCloseButton);
        CreateQuestList();
        mapPlace = map.Position;
        mapScale = map.Scale.X;
        var goal = mapHome with { X = mapHome.X + focusPos.X - area.pos.X };
        if (quickFadeIn)
        {
            map.Position = goal;
            map.Scale = new(1);
            Node.Opacity = 1;
        }
        else
            SlideIn(goal);
        // The cells need their places first.
        float scrolled = area.scrollPos;
        area.scrollPos = 0;
        Stage.Timers.NextFrame(() => _list.setFirstVerticalPosition(scrolled));
    }

    /// <summary>Shows what can be played now: open quests first, the master of the place above all.</summary>
    public void CreateQuestList()
    {
        var quests = area.questMasterVOs.Where(quest => quest.isDispInWorldQuestList && quest.ableToEnterWeekly && quest.IsAvailable());
        var records = quests.OrderByDescending(quest => quest.ableToEnter).Select(Record).ToList();
        var boss = records.Find(record => record._questMaster.boss_flg);
        _bossRow.Node.Active = boss is not null;
        if (boss is not null)
        {
            records.Remove(boss);
            _bossRow.UpdateContent(boss);
        }
        float top = shownEvent is null ? 0 : heightOfEvent;
        _bossRow.Node.SetEdges(top: topWithoutBoss + top);
        _list.Node.SetEdges(top: top + (boss is null ? topWithoutBoss : topWithBoss), bottom: bottomOfList);
        _list.Initialize(records, fixedPosition: true);
        _emptyText.Active = records.Count == 0 && boss is null;
    }

    /// <summary>Something was handed in: what it has unlocked opens before the player's eyes.</summary>
    public void OnClearDeliveryQuest(string deliveryQuestCode)
    {
        var unlocked = _list
            .Cells.OfType<WorldQuestListItem>()
            .Where(row =>
                row.questMaster is { ableToEnter: true, isCleared: false } quest
                && quest.required_quest_codes?.Contains(deliveryQuestCode) == true
            )
            .ToList();
        unlocked.ForEach(static row => row.ReleaseLockIcon());
        if (unlocked.Count == 0)
        {
            CreateQuestList();
            return;
        }
        CanvasModal.Instance.Show();
        Stage.Timers.Delay(unlockSeconds, () =>
        {
            CanvasModal.Instance.Hide();
            if (this != null)
                CreateQuestList();
        });
    }

    /// <summary>Battles bring what events ask for.</summary>
    public void CheckEventItemUpdate()
    {
        if (_eventData.Node.Active)
            _eventData.UpdateItemCount();
    }

    public void OnClickSubStoryButton() => openSubStories(SubStoryQuest!.unit_code);

    public void OnClickCloseButton()
    {
        movement?.Stop();
        Tween.Place(map, mapPlace, mapSeconds).Ease(Easing.ExpoOut).Start();
        Tween.Scale(map, mapScale, mapSeconds).Ease(Easing.ExpoOut).Start();
        Node.Active = false;
        GlobalMenu.SetOpenRaidEarlierQuestListAction(null);
        onClose();
    }

    protected override void OnUpdate()
    {
        if (!_countdown.Active)
            return;
        var left = area.endAt - App.Now;
        _countdownText.Text =
            left <= TimeSpan.Zero ? "-"
            : left.TotalDays > 1 ? $"{left.Days}日"
            : $"{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    private const float slideSeconds = 0.2f;
    private const float mapSeconds = 0.3f;
    private const float topWithBoss = 170;
    private const float topWithoutBoss = 102;
    private const float bottomOfList = 22;
    private const float heightOfEvent = 64;

    /// <summary>As long as a lock takes to break.</summary>
    private const float unlockSeconds = 1.1f;

    /// <summary>Where the area stands while its list is open.</summary>
    private static readonly Vector2 focusPos = new(-278, 0);

    [Bound]
    private Label _areaNameText = null!;

    [Bound]
    private Image _background = null!;

    [Bound]
    private AreaReward _areaReward = null!;

    [Bound]
    private WorldEventData _eventData = null!;

    [Bound]
    private WorldQuestListItem _bossRow = null!;

    [Bound]
    private WorldQuestScrollView _list = null!;

    [Bound]
    private Node _countdown = null!;

    [Bound]
    private Label _countdownText = null!;

    [Bound]
    private Node _emptyText = null!;

    [Bound]
    private Node _subStoryButton = null!;

    private Action<string> openQuestInfo = null!;
    private Action onClose = null!;
    private Action<string> openSubStories = null!;
    private Node map = null!;
    private Vector2 mapHome;
    private Vector2 mapPlace;
    private float mapScale = 1;
    private Tween? movement;
    private AreaMasterVO area = null!;
    private EventMasterVO? shownEvent;

    /// <summary>The first one here of a fighter's own story that the player may hear.</summary>
    private QuestMasterVO? SubStoryQuest =>
        area.questMasterVOs.Find(static quest => quest.kind == (int)QuestMasterVO.KIND.SUB && (quest.ableToEnter || quest.isCleared));

    private WorldQuestListItemData Record(QuestMasterVO quest) => new(quest, () => openQuestInfo(quest.code)) { _eventMaster = shownEvent };

    private void ShowEvent()
    {
        _eventData.Node.Active = shownEvent is not null;
        if (shownEvent is null)
            return;
        _eventData.Setting(shownEvent);
        string story = shownEvent.currentStoryCode;
        if (story.Length > 0 && !App.core.playerVO.seen_story_codes.Contains(story))
            App.proxy.storyProxy.PlayEventStartStory(story, null);
    }

    private void SlideIn(Vector2 mapGoal)
    {
        var place = Node.Position;
        Node.Position = place with { X = place.X + Node.Width };
        movement = Tween
            .Together(
                Tween.Place(Node, place, slideSeconds),
                Tween.Place(map, mapGoal, mapSeconds).Ease(Easing.ExpoOut),
                Tween.Scale(map, 1, mapSeconds).Ease(Easing.ExpoOut)
            )
            .Start();
    }
}
