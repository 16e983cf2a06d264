using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;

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

    public static int EventBGMLocationNumber => 1000;

    /// <summary>Leads there from anywhere, also from another event's page. Whoever has still to join an alliance for it does so first.</summary>
    /// <param name="onComplete">Runs just before the page is shown.</param>
    public static void Load(string eventCode, EVENT_ENTER_STATE kind, Action? onComplete)
    {
        if (MasterVO.Instance.event_masters.Find(row => row.code == eventCode) is not { isEnd: false } vo)
            TellItIsOver();
        else if ((vo.isIncludeClanEvent || vo.isIncludeClanPvpEvent) && !HasJoined(vo))
            InfluenceSelectedTeamSceneController.Load(vo, () =>
            {
                if (HasJoined(vo))
                    Load(eventCode, EVENT_ENTER_STATE.Top, null);
            });
        else if (SceneLoader.Instance.currentSceneName == SceneName.EventPage)
            DummySceneController.Load(null, () => Stage.Current.Timers.NextFrame(() => LoadScene(vo, kind, onComplete)));
        else
            LoadScene(vo, kind, onComplete);
    }

    /// <summary>The player belongs to one of the event's alliances.</summary>
    public static bool HasJoined(EventMasterVO vo) => vo.clanMasters.Exists(static clan => clan.code == App.core.playerVO.clan_code);

    public EventPageManager eventManager => manager;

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

    public override Action returnThisScene
    {
        get
        {
            string code = manager != null && manager.masterVO is { } vo ? vo.code : "";
            return () => Load(code, EVENT_ENTER_STATE.Top, null);
        }
    }

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.EventPage;

    public override string bgmName
    {
        get => _bgmName.Length > 0 ? _bgmName : BgmMasterVO.PickBgmName("bgm_world", EventBGMLocationNumber, 2, "", "", "");
        set => _bgmName = value;
    }

    public override string headerTitle => "イベント";

    public override void GoOnAfterFailure() => manager.GoOnWithoutTeams();

    public override void Dispose()
    {
        base.Dispose();
        if (manager != null)
            manager.Dispose();
    }

    [Bound]
    private EventPageManager manager = null!;

    private string _bgmName = "";

    private static void LoadScene(EventMasterVO vo, EVENT_ENTER_STATE kind, Action? onComplete) =>
        SceneLoader.Instance.LoadSceneAsync(
            SceneName.EventPage,
            controller =>
            {
                ((EventPageSceneController)controller).manager.Initialize(vo, kind);
                controller.bgmName = BgmMasterVO.PickKindOptionBgmName(EventBGMLocationNumber, vo.code);
            },
            _ => onComplete?.Invoke()
        );
}
