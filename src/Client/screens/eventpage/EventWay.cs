using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>To the page of an event. Without a code to the one that began last, of several the last row, except those in whose arena rivals or alliances meet now.</summary>
public sealed class EventWay() : Way(Place.Event)
{
    public override string? WhyLocked(string code) => TooEarly;

    public override string? WhyClosed(string code) =>
        Find(code) is not null ? null
        : code.Length > 0 ? "該当のイベントは現在開催されていません"
        : "現在イベントが開催されておりません";

    public override void Enter(string code) => EventViewDialog.EventPageSceneLoad(Find(code)!.code);

    /// <summary>All events open together.</summary>
    internal static string? TooEarly => UntilWon(TutorialDatas.TUTORIAL_EVENT_OPEN_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_EVENT);

    private static EventMasterVO? Find(string code)
    {
        var events = MasterVO.Instance.event_masters.Where(static row => row.isOpen);
        return code.Length > 0
            ? events.FirstOrDefault(row => row.code == code)
            : events
                .Where(static row => row is { isIncludePvpEvent: false, isIncludeClanPvpEvent: false })
                .OrderBy(static row => row.beginningAt)
                .LastOrDefault();
    }
}

/// <summary>To the choice of the events of now.</summary>
public sealed class EventsWay() : Way(Place.Events)
{
    /// <summary>Those that have ended, while their results can still be seen.</summary>
    public const string past = "past";

    public override string? WhyLocked(string code) => code == past ? null : EventWay.TooEarly;

    public override string? WhyClosed(string code) =>
        Find(code).Count > 0 ? null
        : code == past ? "前回結果が見れるイベントがありません"
        : "現在イベントは開催しておりません";

    public override void Enter(string code)
    {
        var events = Find(code);
        var dialog = Dialogs.New<EventViewDialog>();
        dialog.Initialize(events[0], events.Count > 1 ? events[^1] : null, now: code != past);
        DialogManager.Open(dialog);
    }

    private static List<EventMasterVO> Find(string code) =>
        MasterVO.Instance.event_masters.FindAll(row => code == past ? row.isClose : row.isOpen);
}

/// <summary>To the raids of the event of now.</summary>
public sealed class EventRaidsWay() : Way(Place.EventRaids)
{
    /// <summary>Of the alliances' event; otherwise of that in which things are collected.</summary>
    public const string ofAlliances = "alliances";

    public override TutorialDatas.KIND Lesson => TutorialDatas.KIND.RAID;

    public override string? WhyClosed(string code) => Find(code) is null ? "該当のイベントは現在開催されていません" : null;

    public override void Enter(string code) => EventPageSceneController.Load(Find(code)!.code, EVENT_ENTER_STATE.Raid, null);

    private static EventMasterVO? Find(string code) =>
        MasterVO.Instance.event_masters.Find(row => row.isOpen && (code == ofAlliances ? row.isIncludeClanEvent : IsCollection(row)));

    /// <summary>Things are also collected in an event's own tower, where nobody raids.</summary>
    private static bool IsCollection(EventMasterVO row) =>
        row.isIncludeItemEvent && !row.available_sections.Exists(EventViewDialog.HasOwnTower);
}
