using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Back to the list from which the battle was entered. Who has fought beyond the event's end rests at home.</summary>
public sealed class EventPageWayBack() : WayBack(SceneName.EventPage)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        string code = App.core.currentEventCode ?? "";
        if (MasterVO.Instance.event_masters.Exists(row => row.code == code && !row.isEnd))
            EventPageSceneController.Load(code, App.core._beforePageKind, arrive);
        else
            HomeSceneController.Load(false, arrive);
    }
}
