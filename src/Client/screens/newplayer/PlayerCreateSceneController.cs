using Orvane.Core;
using Orvane.Util;
using R3;

namespace Orvane.SceneController;

/// <summary>Makes a player for a device that has none, without a question, and leads him into his first battle.</summary>
public sealed class PlayerCreateSceneController : SceneControllerBase
{
    public override string sceneName => SceneName.PlayerCreate;

    public override string bgmName => bgmNone;

    /// <summary>Makes the player, unless the server has done so already.</summary>
    public void OnClickDecideButton()
    {
        if (!isLoaded)
            PlayerCreate(() => App.LoadDefaultScene(login: true, createPlayer: true));
    }

    /// <param name="callback">Runs when the new player has logged in.</param>
    public void PlayerCreate(Action callback) =>
        App.proxy.playerProxy.Create(_ =>
        {
            isLoaded = true;
            Look(checks, callback);
        });

    /// <summary>Asks the server once for each who subscribes: true when the player is there, a failure when he isn't yet.</summary>
    public static Observable<bool> PlayerCreatedObservable =>
        Observable.Create<bool>(static observer =>
        {
            App.proxy.playerProxy.CheckPlayerCreated(
                exists =>
                {
                    Utils.Log("プレイヤーデータの存在チェック中..." + exists);
                    if (exists)
                        observer.OnNext(true);
                    observer.OnCompleted(exists ? Result.Success : Result.Failure(new App.PlayerNotFoundException()));
                },
                static _ => OpenErrorDialog()
            );
            return Disposable.Empty;
        });

    public static void OpenErrorDialog() =>
        DialogManager.Open(
            ConfirmDialog.Build(
                "プレイヤー作成失敗",
                "プレイヤー作成に失敗しました。\nタイトル画面に戻ります。",
                () =>
                {
                    StoryManager.Instance.ForceStopStory();
                    TapStartSceneController.Load();
                },
                "決定"
            )
        );

    /// <summary>There is nothing here to press.</summary>
    public override void GoOnAfterFailure() => App.ReturnToTitle();

    protected override void OnStarted()
    {
        base.OnStarted();
        OnClickDecideButton();
    }

    private const int checks = 10;
    private const double secondsBetweenChecks = 2;

    private bool isLoaded;

    /// <summary>The server may take its time: it is asked again and again.</summary>
    private void Look(int left, Action callback)
    {
        if (left == 0)
        {
            Utils.LogWarning("Finally");
            OpenErrorDialog();
            return;
        }
        Stage.Timers.Delay(secondsBetweenChecks, () => PlayerCreatedObservable.Subscribe(
                _ => LogIn(callback),
                answer =>
                {
                    if (answer.IsFailure)
                        Look(left - 1, callback);
                }
            ));
    }

    private static void LogIn(Action callback)
    {
        AppsFlyerManager.Instance.trackCreatedPlayer();
        App.Instance!.UuidLoginStart(() =>
        {
            // From here to his first lesson the player is new: no change of the day may throw him out.
            App.core.playerVO.isFirst = true;
            callback();
        });
    }
}
