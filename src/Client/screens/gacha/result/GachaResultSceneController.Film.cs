using Orvane.Core;
using Scenes.GachaResult;

namespace Orvane.SceneController;

// The film with which each draw begins. The best that comes decides which one.
public sealed partial class GachaResultSceneController
{
    /// <summary>How many of the films may announce something rare.</summary>
    public const int LEGEND_RARE_MOVIE_COUNT = 3;

    /// <summary>The film's name. What came before tells nothing: otherwise a rare draw would never begin like the common one before it.</summary>
    public static string CheckResult(VO.GachaResultVO result)
    {
        int best = result.items.Select(static reward => reward.rarity).DefaultIfEmpty(1).Max();
        return films[best is >= 3 and <= 5 ? App.Chance.Next(LEGEND_RARE_MOVIE_COUNT) : 0];
    }

    public void OnMovieSkip()
    {
        if (state == GachaState.MOVIE)
            MovieGachaResult();
    }

    private static readonly string[] films = ["gas_001.mp4", "gas_002.mp4", "gas_009.mp4"];
    private const string folder = "templates/movies/";

    [Bound]
    private MoviePlayer _videoPlayer = null!;

    [Bound]
    private Node _movieSkipButton = null!;

    [Bound]
    private WhiteOutInLayer _whiteOutInLayer = null!;

    private IDisposable? musicStop;

    /// <summary>From when on the books have been seen that stand there after the film's own end.</summary>
    private double seenFrom;

    /// <summary>Whoever skips just as the film ends means the film: what skips all the books lies in the same place.</summary>
    private bool MeansFilm => Stage.Clock.Real < seenFrom;

    private void OnFilmEnd()
    {
        seenFrom = Stage.Pointer.SeenFrom;
        OnMovieSkip();
    }

    private void PlayFilm()
    {
        // It does nothing before the film's end.
        AnswerBackKey(OnClickSkip);
        // It would flash up before the film's own place.
        _bgGO.Node.Active = false;
        var volumes = Settings.Instance.volumes!;
        _videoPlayer.IsMuted = volumes.isMuteBGM;
        _videoPlayer.Volume = volumes.bgm;
        _videoPlayer.Url = folder + CheckResult(gachaResultVO);
        _videoPlayer.Prepared.Add(TellFilm);
        _videoPlayer.Began.Add(StudentNoteBook);
        _videoPlayer.Ended.Add(OnFilmEnd);
        // Without its film the draw goes on.
        _videoPlayer.Failed.Add(OnMovieSkip);
        _videoPlayer.Play();
    }

    /// <summary>The film is made of what was drawn.</summary>
    private void TellFilm() => _videoPlayer.Node.GetBelow<SummonFilm>(hiddenToo: true)!.Prepare(gachaResultVO.items);

    /// <summary>The scene's music gives way to the film's. A frame later, since the scene enters only now.</summary>
    private void StudentNoteBook() =>
        musicStop ??= Stage.Timers.NextFrame(() =>
        {
            // What is still being loaded would begin in the middle.
            SceneLoader.Instance.LoadingMusic = null;
            SoundManager.Instance.StopBGM();
        });

    /// <summary>The books stand there, shut.</summary>
    private void MovieGachaResult()
    {
        musicStop?.Dispose();
        _videoPlayer.Stop();
        _videoPlayer.Node.Active = _movieSkipButton.Active = false;
        SoundManager.Instance.LoadAndPlayBGM(bgmName);
        state = GachaState.WAITE;
        if (isRedoingGacha && gachaResultVO.items.Count > 1)
            _allSkipButton.Active = true;
        else
            _skipButtonGO.Active = !gachaResultVO.items.Exists(IsGreat);
        _bgGO.Node.Active = _footerResultGO.Active = _listTapScrren.Active = true;
        _rewardEffectGroup.Node.Active = false;
        FadeFromWhite();
    }

    /// <summary>What went before has ended in white light.</summary>
    private void FadeFromWhite()
    {
        _whiteOutInLayer.Node.Active = true;
        _whiteOutInLayer.WhiteOutNowait();
        _whiteOutInLayer.WhiteIn(null);
    }
}
