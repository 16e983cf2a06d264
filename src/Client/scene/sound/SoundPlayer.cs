namespace Orvane.Sound;

/// <summary>Plays the sounds of one category by name, on a few sources of its own.</summary>
public abstract class SoundPlayer(int polyphony)
{
    public IReadOnlyList<AudioSource> audioSourceList { get; } =
    [.. Enumerable.Range(0, polyphony).Select(_ => Stage.Current.Sound.Mixer.CreateSource())];

    /// <summary>Those that were started and not stopped, paused ones too, in the order of their start.</summary>
    public IReadOnlyList<Sound> playingSoundList => playing;

    public IReadOnlyList<Sound> pauseSoundList => paused;

    /// <summary>Makes a sound known under its name; the one before it is forgotten.</summary>
    public void AddSoundData(SoundData data) => known[data.name] = data;

    /// <exception cref="KeyNotFoundException">No sound of that name was added.</exception>
    public Sound Play(string name) => InternalPlay(name, 0);

    /// <exception cref="KeyNotFoundException">No sound of that name was added.</exception>
    public Sound FadeIn(string name, float fadeDuration) => InternalPlay(name, fadeDuration);

    public Sound? FadeOut(string name, float fadeDuration)
    {
        var sound = playing.Find(sound => sound.name == name);
        sound?.FadeOut(fadeDuration);
        return sound;
    }

    public void FadeOutAll(float fadeDuration) => playing.ForEach(sound => sound.FadeOut(fadeDuration));

    public void Stop(string name) => (playing.Find(sound => sound.name == name) ?? paused.Find(sound => sound.name == name))?.Stop();

    public void StopAll()
    {
        while (playing.Count > 0)
            playing[0].Stop();
        while (paused.Count > 0)
            paused[0].Stop();
    }

    public void Pause(string name) => playing.Find(sound => sound.name == name)?.Pause();

    public void UnPause(string name) => paused.Find(sound => sound.name == name)?.UnPause();

    public void PauseAll() => playing.ForEach(static sound => sound.Pause());

    public virtual void UnPauseAll() => paused.ForEach(static sound => sound.UnPause());

    /// <summary>True of a paused one too.</summary>
    public bool IsPlaying(string name) => playing.Exists(sound => IsSame(sound, name));

    public bool IsPlayingNotFadeOut(string name) => playing.Exists(sound => IsSame(sound, name) && !sound.Outfading);

    public bool IsPause(string name) => paused.Exists(sound => sound.name == name);

    /// <summary>Makes what plays now louder or softer; what starts later is not touched.</summary>
    public void SetVolumeMultiplier(float ratio) => playing.ForEach(sound => sound.volumeMultiplier = ratio);

    /// <summary>The player has set other volumes: what plays follows at once.</summary>
    public void ApplyVolumes() => playing.ForEach(static sound => sound.ApplyVolume());

    /// <summary>Ends all sounds and forgets what was loaded.</summary>
    public void Dispose()
    {
        StopAll();
        foreach (var source in audioSourceList)
            source.Clip = null;
        known.Clear();
    }

    /// <summary>A source on which nothing plays or waits.</summary>
    internal AudioSource? IdleSource => audioSourceList.FirstOrDefault(static source => !source.IsPlaying);

    /// <summary>Volumes follow the player's settings, fades go on, and what has ended makes room.</summary>
    internal void Step(float seconds)
    {
        for (int i = playing.Count - 1; i >= 0; i--)
            playing[i].Step(seconds);
    }

    /// <summary>A sound is about to enter that state.</summary>
    internal void Listen(Sound sound, Sound.State next)
    {
        if (next != Sound.State.Pause)
            paused.Remove(sound);
        else if (!paused.Contains(sound))
            paused.Add(sound);
        if (next == Sound.State.Stop)
            playing.Remove(sound);
        else if (!playing.Contains(sound))
            playing.Add(sound);
    }

    protected readonly List<Sound> playing = [];
    protected readonly List<Sound> paused = [];

    protected abstract Sound BuildSoundInstance(SoundData data);

    protected virtual bool IsSame(Sound sound, string name) => sound.name == name;

    private readonly Dictionary<string, SoundData> known = [];

    private Sound InternalPlay(string name, float fadeDuration)
    {
        var sound = BuildSoundInstance(known[name]);
        if (fadeDuration > 0)
            sound.FadeIn(fadeDuration, 0);
        else
            sound.Play(0);
        return sound;
    }
}

public sealed class BGMPlayer() : SoundPlayer(2)
{
    public string playingBGMName => playing.Count > 0 ? playing[0].name : "";

    /// <summary>Only the piece that was paused last goes on: the other was on its way out.</summary>
    public override void UnPauseAll() => paused.LastOrDefault()?.UnPause();

    /// <summary>Several names lead to one piece, which does not break off for another of them.</summary>
    protected override bool IsSame(Sound sound, string name) => SoundNames.FileOf(sound.name) == SoundNames.FileOf(name);

    /// <summary>A piece that is listed already begins again instead of sounding twice.</summary>
    protected override Sound BuildSoundInstance(SoundData data) =>
        playing.Find(sound => sound.name == data.name) ?? paused.Find(sound => sound.name == data.name) ?? new BGM((BGMData)data, this);
}

public sealed class SEPlayer() : SoundPlayer(8)
{
    protected override Sound BuildSoundInstance(SoundData data) => new SE((SEData)data, this);
}

public sealed class JinglePlayer() : SoundPlayer(1)
{
    protected override Sound BuildSoundInstance(SoundData data) => new Jingle((JingleData)data, this);
}

public sealed class VoicePlayer() : SoundPlayer(4)
{
    /// <summary>A paused one counts.</summary>
    public bool isVoicePlaying => audioSourceList.Any(static source => source.Clip is not null);

    protected override Sound BuildSoundInstance(SoundData data) => new Voice((VoiceData)data, this);
}
