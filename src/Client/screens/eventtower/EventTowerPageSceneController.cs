using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;
using Scenes.EventTower;

namespace Orvane.SceneController;

/// <summary>The page of an event that is a tower.</summary>
public sealed class EventTowerPageSceneController : EventSceneControllerBase
{
    /// <param name="kind">The list of towers, or the tower from which the player went into battle.</param>
    /// <param name="onComplete">Runs just before the page is shown.</param>
    public static void Load(string eventCode, EVENT_ENTER_STATE kind, Action? onComplete)
    {
        if (FindOpen(eventCode) is { } vo)
            LoadPage<EventTowerPageSceneController>(SceneName.EventTowerPage, vo, page => page._manager.Initialize(vo, kind), onComplete);
    }

    public override string sceneName => SceneName.EventTowerPage;

    protected override EventPageBase Page => _manager;

    protected override void LoadAgain(string eventCode) => Load(eventCode, EVENT_ENTER_STATE.Top, null);

    [Bound]
    private EventTowerPageManager _manager = null!;
}
