using System.Runtime.CompilerServices;

namespace Orvane.Sound;

/// <summary>A recording and how it is played.</summary>
public class SoundData
{
    /// <param name="name">The name by which the players know it.</param>
    public SoundData(string name, SoundClip? clip)
    {
        this.name = name;
        _audioClip = clip;
    }

    public string name { get; }

    /// <summary>Null until it is loaded.</summary>
    public SoundClip? _audioClip;

    /// <summary>The recording's own share of the volume.</summary>
    public float _originalVolume = 1;

    public void SetAudioClip(SoundClip clip) => _audioClip = clip;

    /// <summary>Whether the sound goes on until it is stopped.</summary>
    public bool loop => _audioClip is { LoopEnd: > 0 };

    public int loopStartSamplePoint => loop ? _audioClip!.LoopStart : -1;

    public int loopEndSamplePoint => loop ? _audioClip!.LoopEnd : -1;
}

/// <summary>Music. It lies under everything else that is heard.</summary>
public sealed class BGMData : SoundData
{
    /// <summary>What music has of the volume that the player has set.</summary>
    public const float Share = 0.45f;

    public BGMData(string name, SoundClip? clip)
        : base(name, clip) => _originalVolume = Share;
}

/// <summary>A sound of which only so many play at once.</summary>
public class SEData : SoundData
{
    public SEData(string name, SoundClip? clip)
        : base(name, clip) { }

    /// <summary>
    /// The effect that a screen holds in a field: <c>private static readonly SEData levelUpSE = new();</c> finds its file by the field's
    /// name, and loads it when it is first played.
    /// </summary>
    public SEData([CallerMemberName] string field = "")
        : base(SoundNames.OfField(field), null) { }

    /// <summary>Who yields when there are too many: the greater number.</summary>
    public int _priority = 128;

    /// <summary>How often it may sound at once.</summary>
    public int _polyphony = 1;

    /// <summary>At that limit the new one is dropped; otherwise the oldest yields.</summary>
    public bool _firstNotePriority;
}

public sealed class JingleData(string name, SoundClip? clip) : SEData(name, clip);

public sealed class VoiceData(string name, SoundClip? clip) : SEData(name, clip);
