using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>What the scenes of all events' pages have in common.</summary>
public abstract class EventSceneControllerBase : SceneControllerBase
{
    public static int EventBGMLocationNumber => (int)BgmMasterVO.BGM_LOCATION_ENUM.EVENT;

    public override bool ableToReturnButton => true;

    public override string headerTitle => "イベント";

    /// <summary>That of events, whichever it is.</summary>
    public static string MusicOfEvents => BgmMasterVO.PickBgmName("bgm_world", EventBGMLocationNumber, 2, "", "", "");

    protected override string UsualMusic => MusicOfEvents;

    public sealed override Action returnThisScene
    {
        get
        {
            string code = Page != null && Page.masterVO is { } vo ? vo.code : "";
            return () => LoadAgain(code);
        }
    }

    public sealed override void GoOnAfterFailure() => Page.GoOnAfterFailure();

    public sealed override void Dispose()
    {
        base.Dispose();
        if (Page != null)
            Page.Dispose();
    }

    /// <summary>Whoever comes too late to an event goes home.</summary>
    public static void TellItIsOver() =>
        DialogManager.Open(
            ConfirmDialog.Build(
                "エラー",
                "イベントの開催期間が終了しました。\nホーム画面に戻ります。",
                static () => HomeSceneController.Load(login: false),
                "閉じる"
            )
        );

    protected abstract EventPageBase Page { get; }

    /// <summary>Comes back to the first view of the page.</summary>
    protected abstract void LoadAgain(string eventCode);

    /// <summary>The event of that code; none when it has ended, which the player is told.</summary>
    protected static EventMasterVO? FindOpen(string eventCode)
    {
        if (MasterVO.Instance.EventMasterDic.Find(eventCode) is { isEnd: false } vo)
            return vo;
        TellItIsOver();
        return null;
    }

    /// <summary>Opens a page with the event's own music, also from another event's page of the same kind.</summary>
    /// <param name="initialize">Tells the page what to show.</param>
    /// <param name="onComplete">Runs just before the page is shown.</param>
    protected static void LoadPage<TPage>(string sceneName, EventMasterVO vo, Action<TPage> initialize, Action? onComplete)
        where TPage : EventSceneControllerBase
    {
        if (SceneLoader.Instance.currentSceneName == sceneName)
            DummySceneController.Load(null, () => Stage.Current.Timers.NextFrame(Load));
        else
            Load();

        void Load() =>
            SceneLoader.Instance.LoadSceneAsync(
                sceneName,
                controller =>
                {
                    initialize((TPage)controller);
                    controller.bgmName = BgmMasterVO.PickKindOptionBgmName(EventBGMLocationNumber, vo.code);
                },
                _ => onComplete?.Invoke()
            );
    }
}
