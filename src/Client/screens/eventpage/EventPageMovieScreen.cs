using Orvane.Core;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>Plays the short film that opens an event, with its own music. It can be left at any time.</summary>
public sealed class EventPageMovieScreen : ScreenBase
{
    public override bool LiesOnMainCanvas => true;

    /// <param name="closeButtonFlg">The film may be cut short with a button.</param>
    /// <param name="closeCallback">Runs once, when the screen has gone.</param>
    /// <param name="playMovieTeamCode">Plays the variant for that team.</param>
    public void Initialize(EventMasterVO? eventMaster, bool closeButtonFlg, Action? closeCallback, string playMovieTeamCode)
    {
        if (eventMaster is null)
        {
            Close();
            return;
        }
        _endSkipButton.Active = _endTapArea.Active = false;
        _skipButton.Active = closeButtonFlg;
        endCall = closeCallback;
        music = BgmMasterVO.PickKindOptionBgmName((int)BgmMasterVO.BGM_LOCATION_ENUM.EVENT_MOVIE, eventMaster.code);
        App.SetAndroidBackAction(OnClickClose);
        string film = eventMaster.poemPath + (playMovieTeamCode.Length > 0 ? "_" + playMovieTeamCode : "");
        SceneLoader.Instance.LoadAssetBundleAsync<Template>(film, Play, ShowEndButton);
    }

    public void OnClickClose()
    {
        if (isSkip || SceneLoader.Instance.IsNowAssetsLoading)
            return;
        isSkip = true;
        End();
    }

    /// <summary>Leads back to where the film was opened.</summary>
    public void End()
    {
        SoundManager.Instance.StopBGM();
        App.DropAndroidBackAction(OnClickClose);
        onReturnClick();
        // The closing screen takes back whatever is being loaded: the scene's piece is asked for after it.
        SceneLoader.Instance.PlayCurrentSceneBgm();
        endCall?.Invoke();
    }

    protected override void OnDestroyed() => App.DropAndroidBackAction(OnClickClose);

    [Bound]
    private Node _skipButton = null!;

    [Bound]
    private Node _endSkipButton = null!;

    /// <summary>Once the film has ended, a tap anywhere leads on, as after a story.</summary>
    [Bound]
    private Node _endTapArea = null!;

    [Bound]
    private Node _movieParent = null!;

    private Action? endCall;
    private string music = "";
    private bool isSkip;

    private void Play(Template film)
    {
        if (this == null)
            return;
        // Something else lies over it meanwhile, and has music of its own.
        if (!Node.ActiveInTree)
        {
            ShowEndButton();
            return;
        }
        PlayMusic();
        StartRoutine(PlayExec(film.Create(_movieParent).Get<Animator>()!));
    }

    /// <summary>A scene that has just entered may still wait for its own piece: this one comes after it.</summary>
    private void PlayMusic()
    {
        var loader = SceneLoader.Instance;
        loader.LoadingMusic = music;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.LoadBGM(music, player =>
        {
            if (loader.LoadingMusic != music)
                return;
            loader.LoadingMusic = null;
            player.Play(music);
        });
    }

    private IEnumerator<Wait> PlayExec(Animator film)
    {
        yield return Wait.Frame;
        yield return WaitForAnimation.Of(film);
        ShowEndButton();
    }

    private void ShowEndButton()
    {
        if (this == null)
            return;
        _endSkipButton.Active = _endTapArea.Active = true;
        _skipButton.Active = false;
    }
}
