using Orvane.Core;
using Orvane.VO;
using Scenes.PvP;

namespace Orvane.SceneController;

/// <summary>The arena, in one of its seasons.</summary>
public sealed class PvPEventSceneController : SceneControllerBase
{
    /// <summary>The season last entered, also while a duel is fought for it.</summary>
    public static PvpMasterVO? Season => vo;

    /// <param name="pvp_code">The season.</param>
    /// <param name="onComplate">Runs when the scene is about to enter.</param>
    public static void Load(string pvp_code, Action? onComplate = null)
    {
        if (MasterVO.Instance.PvpMasterDic.Find(pvp_code) is not { isOpen: true } season)
        {
            TellEnd("エラー", "闘技場の開催期間が終了しました。\nホーム画面に戻ります。", "閉じる");
            return;
        }
        vo = season;
        DummySceneController.OpenAnew(SceneName.PvPEvent, () => SceneLoader.Instance.LoadSceneAsync(
                SceneName.PvPEvent,
                static _ => { },
                controller =>
                {
                    ((PvPEventSceneController)controller)._pvpEventManager.Initialize(season);
                    onComplate?.Invoke();
                }
            ));
    }

    /// <summary>Back to the season for which a duel was fought; home when it has ended meanwhile.</summary>
    public static void Return(Action arrive)
    {
        if (vo is { isOpen: true } season)
            Load(season.code, arrive);
        else
            TellEnd("確認", "イベント期間が終了したためホームに戻ります。", "決定", arrive);
    }

    public override Action returnThisScene => static () => Load(vo?.code ?? "");

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.PvPEvent;

    public override string headerTitle => "闘技場";

    public override string headerSubTitle => "PvP";

    protected override void OnUncovered() => _pvpEventManager.RefreshPurse();

    private static PvpMasterVO? vo;

    [Bound]
    private PvPEventManager _pvpEventManager = null!;

    private static void TellEnd(string title, string text, string button, Action? arrive = null) =>
        DialogManager.Open(
            ConfirmDialog.Build(title, text, () => HomeSceneController.Load(login: false, arrive), button),
            cannotCloseByModal: true
        );
}
