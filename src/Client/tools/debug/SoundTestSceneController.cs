/*
 * Runs a debug scene with three pages of sounds, for music, effects and jingles, of which one is
 * shown at a time. Before the scene is entered, each page gets this controller, a player, its
 * names and a way to load a name through SoundManager; when a load is done, the callback marks
 * that name as playable. Pages and rows ask here for the fade times at each press, so a changed
 * toggle or field counts from the next press on.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.LocalDebug;
using Orvane.Sound;

namespace Orvane.SceneController;

/// <summary>Plays every piece of music, every effect and every jingle by its name, with and without fades.</summary>
public sealed class SoundTestSceneController : SceneControllerBase
{
    public override string sceneName => "SoundTest";

    public override string bgmName => bgmNone;

    public override string headerTitle => "音のテスト";

    public override string headerSubTitle => "SoundTest";

    public override bool ableToReturnButton => true;

    /// <summary>Seconds; none without a fade.</summary>
    public float? FadeInDuration => _fadeInToggle.IsOn ? Duration(_fadeInDurationInput) : null;

    /// <summary>
    /// A row asks for this when its stop is pressed; null makes it stop the sound at once.
    /// </summary>
    public float? FadeOutDuration => _fadeOutToggle.IsOn ? Duration(_fadeOutDurationInput) : null;

    public void OnClickBGMButton() => Show(_bgmGroupGO);

    public void OnClickSEButton() => Show(_seGroupGO);

    public void OnClickJingleButton() => Show(_jingleGroupGO);

    public void OnClickStopButton() => SoundManager.Instance.Stop();

    /// <summary>Two seconds where nothing sensible is written.</summary>
    public static float DurationOf(string text) => float.TryParse(text, out float seconds) && seconds > 0 ? seconds : usualDuration;

    protected override void OnCreated()
    {
        base.OnCreated();
        onBeforeEnter += () =>
        {
            var sounds = SoundManager.Instance;
            _bgmGroupGO.Initialize(this, sounds.bgmPlayer, BGMName.names, static (name, loaded) =>
                SoundManager.Instance.LoadBGM(name, _ => loaded())
            );
            _seGroupGO.Initialize(this, sounds.sePlayer, SEName.names, static (name, loaded) => SoundManager.Instance.LoadSE(name, player =>
                {
                    // This has to come before loaded(), which lets the play button be pressed: a
                    // press in between would still find the effect with its usual polyphony.
                    LetOverlap(player, name);
                    loaded();
                }));
            _jingleGroupGO.Initialize(this, sounds.jinglePlayer, JingleName.names, static (name, loaded) =>
                SoundManager.Instance.LoadJingle(name, _ => loaded())
            );
            Show(_bgmGroupGO);
        };
    }

    /// <summary>
    /// Used for text that is no number and for zero or less: "abc", "0" and "-1" all give 2, while
    /// "3" gives 3.
    /// </summary>
    private const float usualDuration = 2;

    [Bound]
    private Toggle _fadeInToggle = null!,
        _fadeOutToggle = null!;

    [Bound]
    private TextField _fadeInDurationInput = null!,
        _fadeOutDurationInput = null!;

    [Bound]
    private SoundTestPage _bgmGroupGO = null!,
        _seGroupGO = null!,
        _jingleGroupGO = null!;

    /// <summary>Elsewhere an effect sounds once at a time: blows that land together would add up. Here each press is heard.</summary>
    private static void LetOverlap(SEPlayer player, string name)
    {
        var effect = SceneLoader.Instance.FindAsset<SEData>(AssetBundlePaths.se_path + name)!;
        // A new SEData is built instead of changing the loaded one, so the asset itself keeps its
        // polyphony. Clip, volume and priority are carried over, and only the polyphony differs:
        // it becomes the number of the player's audio sources.
        player.AddSoundData(
            new SEData(effect.name, effect._audioClip)
            {
                _originalVolume = effect._originalVolume,
                _priority = effect._priority,
                _polyphony = player.audioSourceList.Count,
            }
        );
    }

    private static float Duration(TextField field) => DurationOf(field.Text);

    private void Show(SoundTestPage page)
    {
        // All three are set on each call, so the page shown before is hidden without anyone having
        // to remember which it was.
        foreach (var other in new[] { _bgmGroupGO, _seGroupGO, _jingleGroupGO })
            other.Node.Active = other == page;
    }
}
