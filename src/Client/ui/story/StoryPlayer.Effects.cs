/*
 * Changes the place behind the story, its music and sounds, and runs the effects that cover or
 * move the whole stage. SetBackGround fades a new picture in over the old one, which lies in
 * _prevBackGround until the fade ends. Effect starts a tween or a pause by the scene's
 * effect_type; flashes, fades, shakes, greying and pauses report their end by setting mode to
 * Mode.FinishEffect. ResetEffects stops what runs and puts the stage back by hand.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

// Place, music, sounds, and what happens to the whole stage.
public sealed partial class StoryPlayer
{
    /// <summary>By the number in the scene's row.</summary>
    public enum CanvasEffect
    {
        None = 0,
        Flash = 1,
        Whiteout = 2,
        Whitein = 3,
        Blackout = 4,
        Blackin = 5,
        Shake = 6,
        BgGraystart = 7,
        BgGrayend = 8,
        Wait = 9,
    }

    /// <summary>Takes away what the picture of the place has faded from.</summary>
    public void DisposePrevBackGround()
    {
        _prevBackGround.Picture = null;
        _prevBackGround.Node.Active = false;
    }

    private const float backGroundSeconds = 1;
    private const float fadeSeconds = 1.5f;
    private const float flashSeconds = 0.3f;
    private const float shakeSeconds = 0.06f;
    /// <summary>
    /// Steps that a shake has at the least; Effect adds more for the scene's effect_time.
    /// </summary>
    private const int shakes = 15;
    private const int shakeWidth = 20;

    /// <summary>Names the picture that is there in a scene that only fades it in again.</summary>
    private const string sameBackGround = "1";
    private const string stopMusic = "stop";

    [Bound]
    private Image _backGroundBack = null!;

    [Bound]
    private Image _prevBackGround = null!;

    /// <summary>Holds the place; it shakes.</summary>
    [Bound]
    private Node _bgParent = null!;

    [Bound]
    private Image _monochrome = null!;

    [Bound]
    private Node _poemParent = null!;

    private readonly SEData battleStartSE = new();

    /// <summary>
    /// The background_name whose picture was set last. A scene that only fades the picture in again
    /// leaves it as it is.
    /// </summary>
    private string setBgName = "";
    private Tween? currentBackGroundTween;
    private Tween? currentEffectTween;
    private Routine? effectWait;

    /// <summary>A pause that no tap cuts short.</summary>
    private bool isEffectWait;

    private bool IsBackGroundFading => currentBackGroundTween is { IsDone: false };

    /// <summary>
    /// With isForce the picture is there at once, without a fade.
    /// </summary>
    private void SetBackGround(bool isForce)
    {
        var scene = currentSceneVO!;
        var picture = LoadedAsset<Picture>(scene.bg_asset_bundle_path);
        // A picture that was not loaded changes nothing, unless the name is sameBackGround, which
        // fades in the one already there. A name equal to setBgName returns as well, so scenes in
        // one place do not fade again.
        if ((picture is null && scene.background_name != sameBackGround) || setBgName == scene.background_name)
            return;
        // A fade still running would clear _prevBackGround at its own end, and so take away the
        // picture that is copied there next.
        FinishBackGround();
        if (picture is not null)
        {
            _prevBackGround.Picture = _backGroundBack.Picture;
            // The old picture keeps its grey while it is being covered; without this it would
            // change colour as the fade begins.
            _prevBackGround.Grey = _backGroundBack.Grey;
            _prevBackGround.Node.Active = _prevBackGround.Picture is not null;
            _backGroundBack.Picture = picture;
            setBgName = scene.background_name;
        }
        _backGroundBack.Node.Active = true;
        _backGroundBack.Node.Opacity = isForce ? 1 : 0;
        if (isForce)
            DisposePrevBackGround();
        else
            currentBackGroundTween = Tween.Opacity(_backGroundBack.Node, 1, backGroundSeconds).Then(DisposePrevBackGround).Start();
    }

    private void FinishBackGround() => currentBackGroundTween?.Finish();

    /// <summary>
    /// An empty name lets the present music go on, and so does the name of music that plays and is
    /// not fading out.
    /// </summary>
    private static void PlayBGMIfChanged(string? name)
    {
        var sound = SoundManager.Instance;
        if (string.IsNullOrEmpty(name) || sound.bgmPlayer.IsPlayingNotFadeOut(name))
            return;
        if (name == stopMusic)
        {
            Utils.Log("BGM 止める");
            sound.bgmPlayer.FadeOutAll(1);
            return;
        }
        Utils.Log("BGM 鳴らす : " + name);
        sound.LoadBGM(name, music =>
        {
            const float change = 0.1f;
            music.FadeOutAll(change);
            music.FadeIn(name, change);
        });
    }

    /// <summary>The sound or the voice of the scene that is current now, if the story has loaded it.</summary>
    private void PlaySE()
    {
        if (currentSceneVO is not { } scene)
            return;
        // The package path only tells whether the sound was loaded: it is played by se_name, but
        // the voice by the path itself.
        if (LoadedAsset<object>(scene.se_asset_bundle_path) is not null)
            SoundManager.Instance.LoadAndPlaySE(scene.se_name);
        if (LoadedAsset<object>(scene.voice_asset_bundle_path) is not null)
            SoundManager.Instance.PlayVoice(scene.voice_asset_bundle_path);
    }

    private void Effect(SceneVO scene)
    {
        // It can be tapped away at once, but does not go on by itself before its end.
        tapLimit?.Stop();
        isTapLimit = true;
        // effect_time is in milliseconds: 1500 gives 1.5 seconds.
        float seconds = scene.effect_time / 1000f;
        switch ((CanvasEffect)scene.effect_type)
        {
            case CanvasEffect.Flash:
                // One flash for each 600 ms begun, as one takes flashSeconds up and again down.
                // 1300 / 600 is 2.17, so there are 3; zero still gives one.
                Flash(Math.Max(1, (int)MathF.Ceiling(scene.effect_time / 600f)));
                break;
            case CanvasEffect.Whiteout:
            case CanvasEffect.Blackout:
                _leftSpeechModule.Dismiss();
                _rightSpeechModule.Dismiss();
                Fade(ColourOf(scene), 0, 1, seconds);
                break;
            case CanvasEffect.Whitein:
            case CanvasEffect.Blackin:
                Fade(ColourOf(scene), 1, 0, seconds);
                break;
            case CanvasEffect.Shake:
                // One more step for each 60 ms begun, which is the length of a step. 600 adds 10
                // to the 15, so 25 steps last 1.5 seconds; a negative time adds none.
                Shake(shakes + Math.Max(0, (int)MathF.Ceiling(scene.effect_time / 60f)));
                break;
            case CanvasEffect.BgGraystart:
            case CanvasEffect.BgGrayend:
                _backGroundBack.Grey = scene.effect_type == (int)CanvasEffect.BgGraystart;
                // Greying has no tween that could report its end, so the mode is set here.
                mode = Mode.FinishEffect;
                break;
            case CanvasEffect.Wait:
                effectWait = StartRoutine(Pause(Math.Max(0, seconds)));
                break;
            default:
                Utils.LogWarning("Unknown Effect!! Type: " + scene.effect_type);
                break;
        }
    }

    private static Colour ColourOf(SceneVO scene) =>
        (CanvasEffect)scene.effect_type is CanvasEffect.Whiteout or CanvasEffect.Whitein ? Colour.White : Colour.Black;

    /// <summary>
    /// Zero or negative seconds mean fadeSeconds. The cover keeps its last opacity, so after a fade
    /// to 1 the stage stays hidden until something else sets the colour.
    /// </summary>
    private void Fade(Colour colour, float from, float to, float seconds)
    {
        _monochrome.Colour = colour.WithOpacity(from);
        Play(Tween.Colour(_monochrome, colour.WithOpacity(to), seconds > 0 ? seconds : fadeSeconds));
    }

    private void Flash(int times)
    {
        _monochrome.Colour = Colour.White.WithOpacity(0);
        // Twice the number, because a flash is one pass to white and one back; an odd count would
        // end on white.
        Play(Tween.Colour(_monochrome, Colour.White, flashSeconds).Repeat(times * 2, yoyo: true));
    }

    private void Shake(int times)
    {
        var steps = new List<Tween>();
        for (int left = times; left > 0; left--)
        {
            // Shrinks from shakeWidth towards 0 as left counts down: of 15 steps the first has 20,
            // the last 20 / 15 = 1. Multiplying first matters, since left / times in whole numbers
            // is 0 for all but the first step.
            int width = left * shakeWidth / times;
            // The upper bound is exclusive, so a width of 20 gives -20 to 19. For width 0 the
            // bound becomes 1, which keeps the range from being empty and gives 0.
            int other = App.Chance.Next(-width, Math.Max(width, 1 - width));
            // Each step goes to another side in turn. From left = 12 these are +X, then -Y, -X and
            // +Y.
            var place = (left % 4) switch
            {
                0 => new Vector2(width, other),
                1 => new(other, width),
                2 => new(-width, other),
                _ => new(other, -width),
            };
            steps.Add(Tween.Place(_bgParent, place, shakeSeconds).Ease(Easing.CircOut));
        }
        // The last step ends beside the middle, so the place is put back exactly.
        Play(Tween.Chain([.. steps]).Then(() => _bgParent.Position = Vector2.Zero));
    }

    private void Play(Tween effect) => currentEffectTween = effect.Then(() => mode = Mode.FinishEffect).Start();

    private IEnumerator<Wait> Pause(float seconds)
    {
        isEffectWait = true;
        yield return Wait.Seconds(seconds);
        isEffectWait = false;
        mode = Mode.FinishEffect;
    }

    /// <summary>The reader has seen enough of it.</summary>
    private void FinishEffect()
    {
        // Finished and not stopped, so that the stage is left as the effect would have left it.
        currentEffectTween?.Finish();
        mode = Mode.FinishEffect;
    }

    private void ResetEffects()
    {
        // Stopped tweens leave their values halfway, so the lines below set colour, position and
        // pictures themselves.
        currentEffectTween?.Stop();
        currentBackGroundTween?.Stop();
        effectWait?.Stop();
        _monochrome.Colour = Colour.Black.WithOpacity(0);
        _bgParent.Position = Vector2.Zero;
        _backGroundBack.Picture = null;
        _backGroundBack.Node.Active = false;
        // Otherwise a later scene with the same background_name would return early in
        // SetBackGround, and the place would stay empty.
        setBgName = "";
        DisposePrevBackGround();
    }
}
