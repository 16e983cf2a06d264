using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The events of these days, or the last ones while their results are still to be seen. A tap on one leads there.</summary>
public sealed class EventViewDialog : DialogBase
{
    /// <param name="now">They are open.</param>
    public void Initialize(IEnumerable<EventMasterVO> events, bool now)
    {
        _title.Text = now ? "開催中のイベント" : "前回のイベント";
        _events.Initialize([.. events.Select(vo => new EventViewListItemData(vo, () => SwitchEvent(vo)))], fixedPosition: true);
    }

    public override Action onClickModal =>
        () =>
        {
            if (mode == Mode.Opened)
                base.onClickModal();
        };

    public void SwitchEvent(EventMasterVO vo)
    {
        Choose(vo);
        Close();
    }

    public static string GetEventTime(EventMasterVO masterVO) => $"開催：{masterVO.endAt:MM/dd HH:mm} まで";

    /// <summary>Each kind of event has its own page.</summary>
    public static void EventPageSceneLoad(string code)
    {
        var section = MasterVO.Instance.event_section_masters.Find(row => row.event_code == code);
        if (section is { isSpScoreAttack: true })
            Ways.Open(Place.SpecialScoreAttack, code);
        else if (section is not null && HasOwnTower(section))
            EventTowerPageSceneController.Load(code, EVENT_ENTER_STATE.Top, null);
        else
            EventPageSceneController.Load(code, EVENT_ENTER_STATE.Top, null);
    }

    [Bound]
    private Label _title = null!;

    [Bound]
    private EventViewScrollView _events = null!;

    private static void Choose(EventMasterVO vo)
    {
        if (!vo.isView)
        {
            ShortMessage.Show("イベントは終了しました");
            return;
        }
        App.core.tips.CurrentEventCode = vo.code;
        if (!vo.isOpen)
        {
            if (vo is { isClose: true, isIncludeClanEvent: true } && string.IsNullOrEmpty(App.core.playerVO.clan_code))
                ShortMessage.Show("勢力戦に参加していなかったため専用ページは開けません");
            else
                EventPageSceneLoad(vo.code);
        }
        else if (vo.isIncludeSpScoreAttack && Ways.WhyNot(Place.SpecialScoreAttack, vo.code) is { } refusal)
            ShortMessage.Show(refusal);
        else
            ShowEventStoryIfNeeded(vo, () => EventPageSceneLoad(vo.code));
    }

    private static void ShowEventStoryIfNeeded(EventMasterVO vo, Action callback)
    {
        if (App.core.playerVO.seen_story_codes.Contains(vo.currentStoryCode))
            callback();
        else
            App.proxy.storyProxy.PlayEventStartStory(vo.currentStoryCode, callback);
    }

    /// <summary>An ordinary tower is one of many things in an event; one that is there for the event alone is all of it.</summary>
    private static bool HasOwnTower(EventSectionMasterVO section) =>
        section.button_masters.Find(static button => button.isTowerButton) is { } button
        && MasterVO.Instance.TowerMasterDic.Find(button.kind_code) is { IsEventTower: true };
}

public sealed class EventViewScrollView : TableViewController<EventViewListItemData>;

public sealed record EventViewListItemData(EventMasterVO Event, Action OnClick);

/// <summary>An event's banner, with its name until that has come.</summary>
public sealed class EventViewListItem : TableViewCell<EventViewListItemData>
{
    public override void UpdateContent(EventViewListItemData itemData)
    {
        data = itemData;
        _nameText.Text = itemData.Event.name;
        _periodText.Text = EventViewDialog.GetEventTime(itemData.Event);
        StartRoutine(_wwwBannerTexture.SetTexture(itemData.Event.eventBannerURL));
    }

    public void OnClick() => data.OnClick();

    [Bound]
    private Label _nameText = null!,
        _periodText = null!;

    [Bound]
    private WWWTexture _wwwBannerTexture = null!;

    private EventViewListItemData data = null!;
}
