using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Orvane.TapStart;

/// <summary>Plays the film with which the game begins. It can be left at any time.</summary>
public sealed class OpeningMovieScreen : ScreenBase
{
    public const string movie_name = "DummyOP.mp4";

    /// <summary>A film has ended, or was left, since the last one began.</summary>
    public static bool playedOP { get; private set; }

    /// <param name="bgmdata">The music that goes on afterwards; none leaves it to the next scene.</param>
    /// <param name="closeCallback">Runs once, when the film is over or was left.</param>
    /// <param name="onSkipButton">Shows the small button in the corner.</param>
    /// <param name="onEndButton">Shows the one that says what it does.</param>
    /// <param name="isTargetTitle">The title opened it, and takes its music back.</param>
    public void Initialize(BGMData? bgmdata, Action? closeCallback, bool onSkipButton, bool onEndButton, bool isTargetTitle)
    {
        playedOP = false;
        endCall = closeCallback;
        targetBgmData = bgmdata;
        isTitle = isTargetTitle;
        _skipButton.Node.Active = onSkipButton;
        _endSkipButton.Node.Active = onEndButton;
        SoundManager.Instance.Stop();
        App.SetAndroidBackAction(OnClickClose);
        var volumes = Settings.Instance.volumes!;
        _videoPlayer.IsMuted = volumes.isMuteBGM;
        _videoPlayer.Volume = volumes.bgm * BGMData.Share;
        _videoPlayer.Url = folder + movie_name;
        _videoPlayer.Ended.Add(MovieEnd);
        _videoPlayer.Failed.Add(MovieEnd);
        _videoPlayer.Play();
    }

    public void OnClickClose() => MovieEnd();

    /// <summary>Whoever leaves the film in its last moment ends it once all the same.</summary>
    public void MovieEnd()
    {
        if (isOver)
            return;
        isOver = playedOP = true;
        _videoPlayer.Stop();
        if (targetBgmData is not null && isTitle)
        {
            SoundManager.Instance.bgmPlayer.AddSoundData(targetBgmData);
            SoundManager.Instance.bgmPlayer.Play(targetBgmData.name);
        }
        App.DropAndroidBackAction(OnClickClose);
        ScreenManager.Return();
        endCall?.Invoke();
    }

    protected override void OnDestroyed() => App.DropAndroidBackAction(OnClickClose);

    [Bound]
    private Button _skipButton = null!;

    [Bound]
    private Button _endSkipButton = null!;

    [Bound]
    private MoviePlayer _videoPlayer = null!;

    private const string folder = "templates/movies/";

    private Action? endCall;
    private BGMData? targetBgmData;
    private bool isTitle;
    private bool isOver;
}
