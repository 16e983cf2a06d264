using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The page of an event that is a tower.</summary>
public static class EventTowerPageSceneController
{
    /// <param name="onComplete">Runs just before the page is shown.</param>
    public static void Load(string eventCode, EventPageSceneController.EVENT_ENTER_STATE kind, Action? onComplete)
    {
        NotYet.Tell("イベントの塔のページ");
        // Its badge would call the player for nothing.
        EventStatus.Instance.GetEventState(eventCode).top_new_flg = false;
        EventStatus.Instance.Save();
    }
}
