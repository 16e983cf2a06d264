/*
 * Steers one sound from its row in the list. The buttons act on the sound directly and ask the
 * scene controller for fade times at each press. Initialize must run before the first update,
 * because each update reads the sound's state; once the sound reports that it has stopped, the row
 * destroys itself, whoever stopped it.
 */
using Orvane.SceneController;

namespace Orvane.LocalDebug;

/// <summary>A sound that plays, how loud it is and where. It goes when the sound has ended.</summary>
public sealed class TestPlayingSoundListItem : Component
{
    public Sound.Sound sound { get; private set; } = null!;

    public void Initialize(Sound.Sound sound, SoundTestSceneController test)
    {
        (this.sound, this.test) = (sound, test);
        _nameText.Text = sound.name;
    }

    public void OnClickStop()
    {
        if (test.FadeOutDuration is { } seconds)
            sound.FadeOut(seconds);
        else
            sound.Stop();
    }

    public void OnClickPlay()
    {
        if (test.FadeInDuration is { } seconds)
            sound.FadeIn(seconds, 0);
        else
            sound.Play(0);
    }

    public void OnClickPause() => sound.Pause();

    public void OnClickUnPause() => sound.UnPause();

    protected override void OnUpdate()
    {
        if (sound.isStop)
        {
            Node.Destroy();
            // A row that is being destroyed needs no fresh texts or buttons.
            return;
        }
        _pauseButton.Active = sound.isPlaying;
        _unPauseButton.Active = sound.isPause;
        _volumeText.Text = $"{sound.volume}";
        _timeSamplesText.Text = $"{sound.samplePoint}";
    }

    [Bound]
    private Label _nameText = null!,
        _volumeText = null!,
        _timeSamplesText = null!;

    /// <summary>
    /// Each follows its own state of the sound, so neither is shown when it is neither playing nor
    /// paused.
    /// </summary>
    [Bound]
    private Node _pauseButton = null!,
        _unPauseButton = null!;

    private SoundTestSceneController test = null!;
}
