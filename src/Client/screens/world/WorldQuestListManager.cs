using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>The quests of an area, in a panel beside the map.</summary>
public sealed partial class WorldQuestListManager : Component
{
    /// <param name="openQuestInfo">Gets the code of a quest that was tapped.</param>
    /// <param name="onClose">The panel has been closed.</param>
    /// <param name="receiveAreaReward">Gets the code of the area whose reward is to be fetched.</param>
    /// <param name="openSubStories">Gets the code of a fighter whose own story leads here.</param>
    /// <param name="map">Moves, so that the area stands beside the panel.</param>
    public void Initialize(
        Action<string> openQuestInfo,
        Action onClose,
        Action<string> receiveAreaReward,
        Action<string> openSubStories,
        Node map
    )
    {
        this.openQuestInfo = openQuestInfo;
        this.onClose = onClose;
        this.openSubStories = openSubStories;
        panel = new(Node, map);
        this.receiveAreaReward = receiveAreaReward;
        _areaReward.Initialize(OnClickRewardReceiveButton);
        Node.Active = false;
    }

    public void Open(string areaCode, bool quickFadeIn, EventMasterVO? eventMaster)
    {
        area = MasterVO.Instance.AreaMasterDic[areaCode];
        shownEvent = eventMaster;
        bool atOnce = quickFadeIn || HasLesson;
        panel.Open(area, atOnce);
        _areaNameText.Text = area.name;
        _countdown.Active = !string.IsNullOrEmpty(area.end_at);
        shownSeconds = long.MinValue;
        _background.DrawWhenLoaded(area.bg_path);
        UpdateAreaReward();
        ShowEvent();
        ShowSubStories();
        CreateQuestList();
        if (atOnce)
            Teach();
        TellStory();
        // The cells need their places first.
        float scrolled = area.scrollPos;
        area.scrollPos = 0;
        Stage.Timers.NextFrame(() => _list.setFirstVerticalPosition(scrolled));
    }

    /// <summary>Shows what can be played now: open quests first, the master of the place above all.</summary>
    public void CreateQuestList()
    {
        var records = area
            .questMasterVOs.Where(static quest => quest is { isDispInWorldQuestList: true, ableToEnterWeekly: true } && quest.IsAvailable())
            .OrderByDescending(static quest => quest.ableToEnter)
            .Select(Record)
            .ToList();
        var boss = records.Find(record => record._questMaster.boss_flg);
        _bossRow.Node.Active = boss is not null;
        if (boss is not null)
        {
            records.Remove(boss);
            _bossRow.UpdateContent(boss);
        }
        Arrange();
        _list.Init(records, updatecontests: true);
        _emptyText.Active = records.Count == 0 && boss is null;
    }

    /// <summary>Shows the quests again, or tells a fighter's own story. Nothing calls it: each tab knows where it leads.</summary>
    /// <param name="index">0 for the quests.</param>
    public void OnChangeOnToggle(int index, string unitCode, bool isEvent)
    {
        if (index == 0)
            CreateQuestList();
        else
            openSubStories(unitCode);
    }

    /// <summary>Whether the map tells the fighters' own stories. Nothing calls it: the scene knows when it opens.</summary>
    public void SetSubStoryList(bool isSubStory) => WorldSceneController.isSubStory = isSubStory;

    /// <summary>Something was handed in: what it has unlocked opens before the player's eyes.</summary>
    public void OnClearDeliveryQuest(string deliveryQuestCode)
    {
        UpdateAreaReward();
        var unlocked = _list
            .itemList.Where(row =>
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
        CanvasModal.Instance.Show(this);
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
        if (_eventData.Node.ActiveInTree)
            _eventData.UpdateItemCount();
    }

    /// <summary>A reward was fetched, or another quest is done.</summary>
    public void UpdateAreaReward() => _areaReward.SetData(area);

    public void OnClickRewardReceiveButton() => receiveAreaReward(area.code);

    public void OnClickCloseButton()
    {
        panel.Close();
        onClose();
    }

    /// <summary>Hides the panel and leaves the map where it is.</summary>
    public void Clear() => panel.Hide();

    public void DestroyTweens() => panel.Stop();

    public void OnDispose() => DestroyTweens();

    protected override void OnUpdate()
    {
        if (!_countdown.Active)
            return;
        // Once a second is often enough for a text.
        long seconds = (long)(area.endAt - App.Now).TotalSeconds;
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        var left = TimeSpan.FromSeconds(seconds);
        _countdownText.Text =
            seconds <= 0 ? "-"
            : left.Days > 0 ? $"{left.Days}日"
            : $"{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2}";
    }

    private const float belowPicture = 97;
    private const float gap = 4;
    private const float bottomOfList = 22;

    /// <summary>As long as a lock takes to break.</summary>
    private const float unlockSeconds = 1.1f;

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

    /// <summary>The quests' own, and one for each of two fighters whose stories lead here.</summary>
    [Bound]
    private Node _tabs = null!;

    [Bound]
    private SubStoryTab[] _subStoryTabs = null!;

    private Action<string> openQuestInfo = null!;
    private Action onClose = null!;
    private Action<string> receiveAreaReward = null!;
    private Action<string> openSubStories = null!;
    private PanelBesideMap panel = null!;
    private AreaMasterVO area = null!;
    private EventMasterVO? shownEvent;
    private long shownSeconds = long.MinValue;

    private WorldQuestListItemData Record(QuestMasterVO quest) =>
        new(quest, quest.isStoryOnly ? CreateQuestList : () => openQuestInfo(quest.code)) { _eventMaster = shownEvent };

    /// <summary>What an area has lies one below the other; the list takes the rest.</summary>
    private void Arrange()
    {
        float top = belowPicture;
        foreach (var part in new[] { _eventData.Node, _tabs, _bossRow.Node })
            if (part.Active)
            {
                part.SetEdges(top: top);
                top += part.Height + gap;
            }
        _list.Node.SetEdges(top: top, bottom: bottomOfList);
    }

    private void ShowEvent()
    {
        _eventData.Node.Active = shownEvent is not null;
        if (shownEvent is null)
            return;
        _eventData.Setting(shownEvent);
        EventStatus.Instance.Visit(shownEvent.code);
    }

    private void TellStory()
    {
        if (shownEvent?.currentStoryCode is { Length: > 0 } story && !App.core.playerVO.seen_story_codes.Contains(story))
            StartRoutine(TellStoryInTurn(story));
    }

    /// <summary>
    /// A bounty may have led into the event: what its battle has brought is told first, once the map stands. So is the lesson that begins with the list.
    /// </summary>
    private static IEnumerator<Wait> TellStoryInTurn(string story)
    {
        while (SceneLoader.Instance.IsSwitching || TutorialPlayer.instance.waitingFlg > 0 || TutorialPlayer.instance.playing)
            yield return Wait.Frame;
        App.proxy.storyProxy.PlayEventStartStory(story, SceneLoader.Instance.PlayCurrentSceneBgm);
    }

    private void ShowSubStories()
    {
        var stories = area.questMasterVOs.FindAll(static quest => quest.kind == (int)QuestMasterVO.KIND.SUB);
        var units = stories
            .Where(static quest => quest.ableToEnter || quest.isCleared)
            .Select(static quest => MasterVO.Instance.UnitMasterDic.GetValueOrDefault(quest.unit_code))
            .OfType<UnitMasterVO>()
            .Distinct()
            .ToList();
        _tabs.Active = units.Count > 0;
        for (int i = 0; i < _subStoryTabs.Length; i++)
        {
            _subStoryTabs[i].Node.Active = i < units.Count;
            if (i >= units.Count)
                continue;
            var unit = units[i];
            bool isCleared = stories.TrueForAll(quest => quest.unit_code != unit.code || quest.isCleared);
            _subStoryTabs[i].Set(unit, isCleared, () => openSubStories(unit.code));
        }
    }
}
