using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Two events of these days, or the last ones while their results are still to be seen. A tap on one leads there.</summary>
public sealed class EventViewDialog : DialogBase
{
    /// <param name="now">They are open.</param>
    public void Initialize(EventMasterVO? masterVo01, EventMasterVO? masterVo02, bool now)
    {
        _title.Text = now ? "開催中のイベント" : "前回のイベント";
        Show(_event01, masterVo01);
        Show(_event02, masterVo02);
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

    /// <summary>Tells the event's story of now to whoever does not know it.</summary>
    public static void ShowEventStoryIfNeeded(EventMasterVO vo, Action callback)
    {
        if (App.core.playerVO.seen_story_codes.Contains(vo.currentStoryCode))
            callback();
        else
            App.proxy.storyProxy.PlayEventStartStory(vo.currentStoryCode, callback);
    }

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

    /// <summary>High enough for both.</summary>
    [Bound]
    private Node _window = null!;

    [Bound]
    private EventViewItem _event01 = null!,
        _event02 = null!;

    private void Show(EventViewItem item, EventMasterVO? vo)
    {
        item.Node.Active = vo is not null;
        if (vo is not null)
            item.Initialize(vo, () => SwitchEvent(vo));
        else
            _window.Height -= item.Node.Height;
    }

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
            if (vo is { isClose: true, isIncludeClanEvent: true } && ClanMasterVO.Own is null)
                ShortMessage.Show("勢力戦に参加していなかったため専用ページは開けません");
            else
                EventPageSceneLoad(vo.code);
        }
        else if (vo.isIncludeSpScoreAttack && Ways.WhyNot(Place.SpecialScoreAttack, vo.code) is { } refusal)
            ShortMessage.Show(refusal);
        else
            ShowEventStoryIfNeeded(vo, () => EventPageSceneLoad(vo.code));
    }

    /// <summary>An ordinary tower is one of many things in an event; one that is there for the event alone is all of it.</summary>
    internal static bool HasOwnTower(EventSectionMasterVO section) =>
        section.button_masters.Find(static button => button.isTowerButton) is { } button
        && MasterVO.Instance.TowerMasterDic.Find(button.kind_code) is { IsEventTower: true };
}

/// <summary>An event's banner, with its name until that has come.</summary>
public sealed class EventViewItem : Component
{
    public void Initialize(EventMasterVO vo, Action open)
    {
        this.open = open;
        _nameText.Text = vo.name;
        _periodText.Text = EventViewDialog.GetEventTime(vo);
        StartRoutine(_wwwBannerTexture.SetTexture(vo.eventBannerURL));
    }

    public void OnClick() => open();

    [Bound]
    private Label _nameText = null!,
        _periodText = null!;

    [Bound]
    private WWWTexture _wwwBannerTexture = null!;

    private Action open = null!;
}
