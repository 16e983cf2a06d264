using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;

namespace Orvane.SceneController;

/// <summary>The page of an event.</summary>
public sealed class EventPageSceneController : EventSceneControllerBase
{
    /// <summary>Leads there from anywhere, also from another event's page. Whoever has still to join an alliance for it does so first.</summary>
    /// <param name="onComplete">Runs just before the page is shown.</param>
    public static void Load(string eventCode, EVENT_ENTER_STATE kind, Action? onComplete)
    {
        if (FindOpen(eventCode) is not { } vo)
            return;
        if (MustJoin(vo) && !vo.isOpen)
            TellItIsOver();
        else if (MustJoin(vo))
            InfluenceSelectedTeamSceneController.Load(vo, () =>
            {
                if (HasJoined(vo))
                    Load(eventCode, EVENT_ENTER_STATE.Top, null);
            });
        else
            LoadPage<EventPageSceneController>(SceneName.EventPage, vo, page => page._manager.Initialize(vo, kind), onComplete);
    }

    /// <summary>It is fought between alliances, and the player has none yet.</summary>
    public static bool MustJoin(EventMasterVO vo) => (vo.isIncludeClanEvent || vo.isIncludeClanPvpEvent) && !HasJoined(vo);

    /// <summary>The player belongs to one of the event's alliances.</summary>
    public static bool HasJoined(EventMasterVO vo) => vo.clanMasters.Exists(static clan => clan.code == App.core.playerVO.clan_code);

    public EventPageManager eventManager => _manager;

    public override string sceneName => SceneName.EventPage;

    protected override EventPageBase Page => _manager;

    protected override void OnUncovered() => _manager.Refresh();

    protected override void LoadAgain(string eventCode) => Load(eventCode, EVENT_ENTER_STATE.Top, null);

    [Bound]
    private EventPageManager _manager = null!;
}
