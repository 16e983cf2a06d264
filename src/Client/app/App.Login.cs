using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Rules.Lessons;
using Scenes.Shared;

namespace Orvane.Core;

// From the tap on the title into the game. The steps of the chain stand in App.LoginSteps.cs.
public sealed partial class App
{
    /// <summary>The server knows no player for this device.</summary>
    public sealed class PlayerNotFoundException : Exception;

    /// <summary>The store does not confirm who plays. Only its launcher can help.</summary>
    public sealed class StoreLoginException : Exception;

    /// <summary>
    /// Loads the master data, logs the device in and opens the realtime channels, while taps are held off. Whatever fails tells the player and
    /// gives him the title back.
    /// </summary>
    /// <param name="onFinish">Runs when all of it has succeeded.</param>
    /// <param name="callback">Runs when an account that is to begin anew has no player.</param>
    public void UuidLoginStart(Action? onFinish = null, Action? callback = null) =>
        RunChain(
            DownloadManifest().Then(GameMasters).Then(UuidLogin).Then(StartRealtime).Then(CheckVantorLogin),
            hasGuard: onFinish is not null,
            onFinish,
            callback
        );

    /// <summary>Moves to another realtime server, as when the player changes the channel.</summary>
    public void RestartFaye(string fayeName, string fayeHost, Action? onFinish, Action? onErrorCallback)
    {
        loader.SetFayeName(fayeName);
        serverConfig.SetFayeHost(fayeHost);
        RunChain(StartRealtime().Then(ReopenPlaces), hasGuard: true, onFinish, onErrorCallback);
    }

    /// <summary>Opens the lists of open rooms again. Only whoever begins to listen is told what stands there.</summary>
    public void MatchingListFayeUpdate(Action? onFinish)
    {
        proxy.fayeProxy.CloseMatchingListCh();
        RunChain(DownloadManifest().Then(MatchingListFayeStartUp), hasGuard: onFinish is not null, onFinish, null);
    }

    /// <summary>Logs in as any player of a developer's server. What players get never does.</summary>
    public void DebugLoginStart(int user_id, string host, Action? onFinish)
    {
        if (!IsDevelopmentBuild)
            return;
        serverConfig.SetConfigFromDebugInput(host);
        Utils.Log("接続先: " + host);
        DownloadManifest()
            .Then(GameMasters)
            .Then(() => DebugLogin(user_id))
            .Then(StartRealtime)
            .Then(CheckVantorLogin)
            .Done(onFinish, static failure => Log.Error("A developer's login", failure));
    }

    /// <summary>Goes on from a finished login to wherever the player belongs.</summary>
    public void OnInitializeComplete()
    {
        Utils.Log("OnInitializeComplete");
        RegisterPendingProduct();
        if (core.restoredFrom != default)
        {
            DialogManager.Open(
                ConfirmDialog.Build(
                    "お知らせ",
                    $"サーバーの記録が壊れていたため、\n{core.restoredFrom:M月d日 H:mm}の控えに戻しました。\nそのあとに遊んだ分は、残っていません。",
                    Celebrate,
                    "決定"
                )
            );
        }
        else if (FindLoss() is { } loss)
        {
            DialogManager.Open(
                ConfirmDialog.Build("お知らせ", $"前回の戦闘は、途中でゲームが終わったため、\n負けになりました。{loss}", Celebrate, "決定")
            );
        }
        else
            Celebrate();
        // He hears of both once. Whatever a battle had cost is there again with the copy.
        (core.restoredFrom, core.leftBattleCost, core.leftBattleRests) = (default, 0, false);

        static void Celebrate() => CheckRankUp(Enter);
    }

    /// <summary>What the battle has cost that ended with the game; null when there was none, or it was free.</summary>
    private static string? FindLoss() =>
        core.leftBattleRests ? "\n出撃した闘士は、しばらく休みます。"
        : core.leftBattleCost > 0 && MasterVO.Instance.item_masters.Find(static item => item.kind == core.leftBattleCost) is { } spent
            ? $"使った{spent.name}は戻りません。"
        : null;

    private static void Enter()
    {
        // A new player fights first: what his first battle needs comes with the game.
        bool isPastLessons = MasterVO.Instance.QuestMasterDic[LessonBattle.Second].isCleared;
        Utils.Log(isPastLessons ? "アセットロードシーンに遷移" : "アセットロードシーンに遷移しない");
        if (isPastLessons)
            Ways.Open(Place.FirstDownload);
        else
            EnterWhereLeft();
    }

    /// <summary>Back to the raid that was left, if the player likes, or to where he belongs.</summary>
    internal static void EnterWhereLeft()
    {
        if (core.leftRaid.Length > 0)
            OfferLeftRaid(GoHome);
        else
            GoHome();

        static void GoHome() => LoadDefaultScene(login: true, createPlayer: false);
    }

    /// <param name="otherwise">Runs when he does not go back into it.</param>
    private static partial void OfferLeftRaid(Action otherwise);

    /// <summary>Goes to the scene that makes a player. It needs the master data and no login.</summary>
    public void CreatePlayer(string? host)
    {
        serverConfig.SetApiHost(host);
        if (MasterAsset.Instance.masterVO is not null)
            GoCreatePlayerScene();
        else
            RunChain(DownloadManifest().Then(GameMasters), hasGuard: true, GoCreatePlayerScene, null);
    }

    /// <summary>The store's token is worth nothing any more: it gives a new one when it starts the game.</summary>
    public void OpenVantorTokenErrorDialog() =>
        DialogManager.Open(
            ConfirmDialog.Build("システムメッセージ", "VantorGamePlayerからアプリを再起動してください。", Stage.Leave, "確認"),
            cannotCloseByModal: true
        );

    private static void GoCreatePlayerScene() => sceneLoader.LoadSceneAsync(SceneName.PlayerCreate);

    private void RunChain(Promise chain, bool hasGuard, Action? onFinish, Action? callback)
    {
        if (hasGuard)
            CanvasModal.Instance.Show();
        chain.Done(
            () =>
            {
                CanvasModal.Instance.Hide();
                onFinish?.Invoke();
            },
            failure =>
            {
                CanvasModal.Instance.Hide();
                OnError(failure, callback);
            }
        );
    }

    private void OnError(Exception failure, Action? callback)
    {
        if (failure is StoreLoginException)
        {
            proxy.fayeProxy.Disconnect();
            OpenVantorTokenErrorDialog();
        }
        else if (failure is not PlayerNotFoundException)
        {
            Log.Error("The login has ended early", failure);
            proxy.fayeProxy.Disconnect();
            loader.OnNetworkError(null);
        }
        else if (callback is not null && LoginID.Instance.isInitAccount)
        {
            callback();
        }
        else
        {
            Utils.LogWarning("プレイヤー未作成のため新規登録フローに遷移");
            CreatePlayer(serverConfig.apiHost);
        }
    }
}
