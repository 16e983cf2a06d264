using Orvane.Core;
using Orvane.Util;

namespace Orvane.Sound;

/// <summary>One play of a recording: its source, its fades and how loud it is.</summary>
public abstract class Sound(SoundData data, SoundPlayer player)
{
    public enum State
    {
        Stop = 0,
        Pause = 1,
        Playing = 2,
    }

    public string name => data.name;

    public SoundData data { get; } = data;

    public State state { get; private set; }

    public bool isPlaying => state == State.Playing;

    public bool isStop => state == State.Stop;

    public bool isPause => state == State.Pause;

    public AudioSource? source { get; private set; }

    /// <summary>The place in the recording; −1 when it is stopped.</summary>
    public int samplePoint => source?.TimeSamples ?? -1;

    public bool Infading => fade is { To: 1 };

    public bool Outfading => fade is { To: 0 };

    /// <summary>Of the recording that plays.</summary>
    private float gain = 1;

    /// <summary>Set by whoever wants to speak over it.</summary>
    public float volumeMultiplier { private get; set; } = 1;

    /// <summary>What the player's settings and the fade leave of the recording's volume.</summary>
    public float volume => data._originalVolume * gain * (fade?.Share ?? 1) * volumeMultiplier * Setting;

    public void Play(float fromSec)
    {
        StopFadingIfPossible();
        FindSourceAndPlay(fromSec);
    }

    /// <summary>Starts from silence, also when it is playing already.</summary>
    public void FadeIn(float duration, float fromSec)
    {
        StopFadingIfPossible();
        FindSourceAndPlay(fromSec);
        if (isPlaying)
            fade = new Fade(0, 1, duration);
        ApplyVolume();
    }

    /// <summary>Stops when it has become silent.</summary>
    public void FadeOut(float duration)
    {
        if (isPlaying)
            fade = new Fade(fade?.Share ?? 1, 0, duration);
    }

    /// <summary>Pauses the sound, whose source stays taken.</summary>
    public void Pause()
    {
        if (!isPlaying)
            return;
        source!.Pitch = 0;
        player.Listen(this, State.Pause);
        state = State.Pause;
    }

    public void UnPause()
    {
        if (!isPause)
            return;
        source!.Pitch = 1;
        state = State.Playing;
    }

    public void Stop()
    {
        StopFadingIfPossible();
        if (source is not null)
        {
            source.Clip = null;
            source.Volume = 0;
            source.Priority = 256;
            source = null;
        }
        player.Listen(this, State.Stop);
        state = State.Stop;
    }

    /// <summary>The next moment: fades go on, and what has ended makes room.</summary>
    internal void Step(float seconds)
    {
        if (!isPlaying)
            return;
        fade?.Step(seconds);
        if (fade is { IsOver: true } over)
        {
            fade = null;
            if (over.To == 0)
                Stop();
            Utils.Log((over.To == 0 ? "fade out complete : " : "fade in complete : ") + name);
        }
        else
            UpdateIsPlaying();
        ApplyVolume();
    }

    /// <summary>Makes room for others once the recording has ended.</summary>
    protected virtual void UpdateIsPlaying()
    {
        if (!source!.IsPlaying)
            Stop();
    }

    private void StopFadingIfPossible() => fade = null;

    internal void ApplyVolume()
    {
        if (isPlaying)
            source!.Volume = volume;
    }

    protected SoundPlayer player { get; } = player;

    /// <summary>The player's volume for this kind of sound; 0 when he has muted it.</summary>
    protected abstract float Setting { get; }

    protected virtual int Priority => 0;

    protected abstract void FindSourceAndPlay(float fromSec);

    protected void PlayOnAudioSource(AudioSource chosen, float fromSec)
    {
        chosen.Priority = Priority;
        chosen.Clip = data._audioClip;
        chosen.Pitch = 1;
        chosen.IsMusic = data is BGMData;
        chosen.LowersMusic = data._audioClip is { } clip && SoundNames.LowersMusic(clip.Name);
        gain = data._audioClip is { } recording ? SoundNames.GainOf(recording.Name) : 1;
        (chosen.LoopStart, chosen.LoopEnd) = (data.loopStartSamplePoint, data.loopEndSamplePoint);
        chosen.Time = Math.Max(fromSec, 0);
        source = chosen;
        player.Listen(this, State.Playing);
        state = State.Playing;
        // At once: waiting for the next moment would swallow the first of a short sound.
        ApplyVolume();
        chosen.Play();
    }

    protected static Settings.Volumes Volumes => Settings.Instance.volumes!;

    private Fade? fade;

    private sealed class Fade(float from, float to, float duration)
    {
        private float passed;

        public float To => to;

        public float Share => IsOver ? to : from + (to - from) * (passed / duration);

        public bool IsOver => passed >= duration;

        public void Step(float seconds) => passed += seconds;
    }
}

public sealed class BGM(BGMData data, SoundPlayer player) : Sound(data, player)
{
    protected override float Setting => Volumes.isMuteBGM ? 0 : Volumes.bgm;

    /// <summary>Music stays listed until somebody stops it.</summary>
    protected override void UpdateIsPlaying() { }

    protected override void FindSourceAndPlay(float fromSec)
    {
        var chosen = source ?? player.IdleSource ?? player.audioSourceList[0];
        // A piece on its way out there would silence this one when its fade ends.
        player.playingSoundList.FirstOrDefault(other => other != this && other.source == chosen)?.Stop();
        PlayOnAudioSource(chosen, fromSec);
    }
}

/// <summary>An effect. Too many at once yield to each other by their record's rules.</summary>
public class SE(SEData effect, SoundPlayer player) : Sound(effect, player)
{
    protected override float Setting => Volumes.isMuteSE ? 0 : Volumes.se;

    protected override int Priority => effect._priority;

    protected override void FindSourceAndPlay(float fromSec)
    {
        if (isPlaying)
            PlayOnAudioSource(source!, fromSec);
        else if (player.playingSoundList.Count(other => other.name == name) >= effect._polyphony)
        {
            if (!effect._firstNotePriority)
                PlayInPlaceOf(player.playingSoundList.First(other => other.name == name), fromSec);
        }
        else if (player.IdleSource is { } idle)
            PlayOnAudioSource(idle, fromSec);
        else if (player.playingSoundList.FirstOrDefault(other => ((SEData)other.data)._priority <= effect._priority) is { } weaker)
            PlayInPlaceOf(weaker, fromSec);
    }

    private void PlayInPlaceOf(Sound other, float fromSec)
    {
        var taken = other.source!;
        other.Stop();
        PlayOnAudioSource(taken, fromSec);
    }
}

/// <summary>A short piece that follows the effects' rules and volume.</summary>
public sealed class Jingle(JingleData effect, SoundPlayer player) : SE(effect, player);

public sealed class Voice(VoiceData effect, SoundPlayer player) : SE(effect, player)
{
    protected override float Setting => Volumes.isMuteVoice ? 0 : Volumes.voice;
}
