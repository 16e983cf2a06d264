/*
 * Picks the scene that follows a battle: Return looks up the event code kept in App.core, which
 * EventPageBase.Begin stores, and the subclass's Load reopens its own kind of page with the page
 * kind kept there too.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Back to where the battle was entered on an event's page. Who has fought beyond the event's end rests at home.</summary>
public abstract class EventWayBack(string scene) : WayBack(scene)
{
    public sealed override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        string code = App.core.currentEventCode ?? "";
        // Winning or losing plays no part here. The row must still exist and not have ended;
        // arrive is handed on either way.
        if (MasterVO.Instance.event_masters.Exists(row => row.code == code && !row.isEnd))
            Load(code, arrive);
        else
            HomeSceneController.Load(false, arrive);
    }

    protected abstract void Load(string eventCode, Action arrive);
}

public sealed class EventPageWayBack() : EventWayBack(SceneName.EventPage)
{
    protected override void Load(string eventCode, Action arrive) =>
        EventPageSceneController.Load(eventCode, App.core._beforePageKind, arrive);
}

public sealed class EventTowerPageWayBack() : EventWayBack(SceneName.EventTowerPage)
{
    protected override void Load(string eventCode, Action arrive) =>
        EventTowerPageSceneController.Load(eventCode, App.core._beforeTowerPageKind, arrive);
}
