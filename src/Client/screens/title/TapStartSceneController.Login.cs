using Orvane.Core;
using Orvane.TapStart;
using Scenes.Shared;

namespace Orvane.SceneController;

// From the tap into the game: what is asked of somebody new, where the servers are, and the login.
public sealed partial class TapStartSceneController
{
    /// <summary>Who plays on this device for the first time is asked first.</summary>
    public void PlayerCreateOrLoginWithModal()
    {
        var account = LoginID.Instance;
        if (account.uuid.Length > 0)
            PlayerCreateOrLogin(playSound: true);
        else if (LinksOf(account) is { Length: > 0 } links)
            Ask(
                links + "連携が残っています。\n以前のアカウントに連携しますか？",
                () =>
                {
                    account.isReCooperation = true;
                    PlayerCreateOrLogin(playSound: true);
                },
                OnClickRestartGameButton,
                "連携する",
                "新しく始める"
            );
        else if (LostPlayer.IsMissed)
            SeekPlayer();
        else
            AgreeToTerms();
    }

    private void SeekPlayer() => GetAccessPoint(_ => LostPlayer.Seek(() => PlayerCreateOrLogin(playSound: true), AgreeToTerms));

    private void AgreeToTerms() => DialogManager.Open(TermsDialog.Build(OpenBackupLoginDialog));

    /// <param name="playSound">The title's music fades away.</param>
    public void PlayerCreateOrLogin(bool playSound)
    {
        isEntering = true;
        if (playSound)
            OnLoginSoundEffect();
        GetAccessPoint(_ => App.Instance!.UuidLoginStart(OnLogin, OnNoPlayer));
    }

    /// <summary>Forgets the stored login and begins with a new one.</summary>
    public void RePlayerCreateOrLogin()
    {
        LoginID.Instance.isInitAccount = false;
        LoginID.Instance.Reset();
        PlayerCreateOrLogin(playSound: true);
    }

    public void OpenBackupLoginDialog() => PlayerCreateOrLogin(playSound: true);

    public void OnClickRestartGameButton() =>
        Ask("以前のデータにアクセスできなくなります。\n本当によろしいですか？", ResetTokens, null, "はい", "いいえ");

    public void ResetTokens()
    {
        LoginID.Instance.isInitAccount = true;
        PlayerCreateOrLogin(playSound: true);
    }

    public void GetAccessPoint(Action<string?> callback)
    {
        var version = Get<VersionChecker>()!;
        App.serverConfig.GetAccessPoint(version.GetVersion(), version.GetBuildNumber(), callback);
    }

    public void OnLoginSoundEffect()
    {
        isMusicLeaving = true;
        SoundManager.Instance.bgmPlayer.FadeOut(titleBGM, musicFadeSeconds);
    }

    /// <summary>The title is as it was before the tap. When it had made way for the first quest already, it begins anew.</summary>
    public override void GoOnAfterFailure()
    {
        isEntering = false;
        if (!Node.Active)
        {
            App.ReturnToTitle();
            return;
        }
        if (opening == null)
            return;
        opening.ShowControls(true);
        if (isMusicLeaving)
            SoundManager.Instance.LoadAndPlayBGM(titleBGM);
        isMusicLeaving = false;
    }

    private const float musicFadeSeconds = 2;

    private bool isMusicLeaving;

    /// <summary>The player is on his way into the game: a second login would end the first.</summary>
    private bool isEntering;

    private static string LinksOf(LoginID account) =>
        string.Join(
            ',',
            new[] { account.CanLoginTwitter() ? "Twitter" : "", account.CanLoginFacebook() ? "Facebook" : "" }.Where(static name =>
                name.Length > 0
            )
        );

    private void OnLogin()
    {
        if (LoginID.Instance.isInitAccount)
        {
            RePlayerCreateOrLogin();
            return;
        }
        opening!.ShowControls(false);
        AppsFlyerManager.Instance.trackLogin();
        App.Instance!.OnInitializeComplete();
    }

    private void OnNoPlayer()
    {
        if (LoginID.Instance.isInitAccount)
            RePlayerCreateOrLogin();
    }

    private static void Ask(string question, Action yes, Action? no, string yesWord, string noWord, string title = "確認") =>
        DialogManager.Open(YesNoDialog.Build(title, question, yes, no, yesWord, noWord));
}
