namespace Orvane.Sound;

/// <summary>Plays the sounds of one category by name. So far it only remembers which.</summary>
public class SoundPlayer
{
    public virtual void Play(string name) => playing.Add(name);

    public void FadeIn(string name, float fadeDuration) => Play(name);

    public void FadeOut(string name, float fadeDuration) => Stop(name);

    public void FadeOutAll(float fadeDuration) => StopAll();

    public void Stop(string name) => playing.Remove(name);

    public void StopAll() => playing.Clear();

    public void Pause(string name) { }

    public void UnPause(string name) { }

    public void PauseAll() { }

    public void UnPauseAll() { }

    public bool IsPlaying(string name) => playing.Contains(name);

    public void SetVolumeMultiplier(float ratio) { }

    /// <summary>Ends all sounds and forgets what was loaded.</summary>
    public void Dispose() => StopAll();

    protected readonly HashSet<string> playing = [];
}

public sealed class BGMPlayer : SoundPlayer;

public sealed class SEPlayer : SoundPlayer;

public sealed class JinglePlayer : SoundPlayer;

public sealed class VoicePlayer : SoundPlayer
{
    public bool isVoicePlaying => playing.Count > 0;
}
