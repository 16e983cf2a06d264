using Orvane.Core;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.SceneController;

/// <summary>The page of an event.</summary>
public sealed class EventPageSceneController : SceneControllerBase
{
    /// <summary>What the page shows when it opens.</summary>
    public enum EVENT_ENTER_STATE
    {
        Top = 0,
        Quest = 1,
        Raid = 2,
        DamageRanking = 3,
        StoryLookingBack = 4,
    }

    /// <summary>Leads to the event. Its page is still to come: until then that is where its quests are.</summary>
    /// <param name="onComplete">Runs just before the page is shown.</param>
    public static void Load(string eventCode, EVENT_ENTER_STATE kind, Action? onComplete)
    {
        if (MasterVO.Instance.AreaMasterDic.Values.FirstOrDefault(area => area.event_code == eventCode && area.isOpen) is { } area)
            BannerModule.GoToArea(area.code);
        else
            NotYet.Tell("イベントのページ");
    }

    public override string sceneName => SceneName.EventPage;
}
