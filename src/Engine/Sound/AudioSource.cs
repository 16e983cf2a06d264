namespace Engine;

/// <summary>One voice of the mixer: plays a clip at a volume. Ask <see cref="Mixer.CreateSource"/> for one.</summary>
public sealed class AudioSource
{
    internal AudioSource(Mixer mixer) => this.mixer = mixer;

    /// <summary>Setting it stops the source.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            Stop();
            field = value;
            TimeSamples = 0;
        }
    }

    public float Volume { get; set; }

    /// <summary>How fast it plays. At 0 it holds its place and still counts as playing.</summary>
    public float Pitch
    {
        get;
        set => field = Math.Max(value, 0);
    } = 1;

    /// <summary>0 matters most, 256 least. The mixer plays all; whoever hands out sources goes by it.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>Music steps back while a source plays that rings over it.</summary>
    public bool IsMusic { get; set; }

    /// <summary>Lowers the music for as long as it plays.</summary>
    public bool LowersMusic { get; set; }

    /// <summary>From where it jumps to <see cref="LoopStart"/>, exact to the sample; −1 to play to the clip's end.</summary>
    public int LoopEnd { get; set; } = -1;

    public int LoopStart { get; set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The place in the clip. Setting it to where it is can't be heard.</summary>
    public int TimeSamples
    {
        get => (int)place;
        set
        {
            lock (mixer)
                if (value != (int)place)
                    place = Math.Max(value, 0);
        }
    }

    public float Time
    {
        get => (float)TimeSamples / SoundClip.Rate;
        set => TimeSamples = (int)(value * SoundClip.Rate);
    }

    public void Play()
    {
        lock (mixer)
        {
            IsPlaying = Clip is not null && (IsMusic || !mixer.IsHeld);
            heard = 0;
        }
    }

    /// <summary>Stops the sound. It fades within a few milliseconds, so that nothing clicks.</summary>
    public void Stop()
    {
        lock (mixer)
        {
            if (!IsPlaying)
                return;
            mixer.LetFade(this);
            IsPlaying = false;
        }
    }

    private readonly Mixer mixer;
    private double place;

    /// <summary>The volume that was reached at the end of the last block: changes are ramped.</summary>
    private float heard;

    internal float Heard => heard;

    /// <summary>Adds what it plays to the block, and moves on. The mixer's lock is held.</summary>
    internal void AddTo(Span<float> block, float gain)
    {
        Clip!.DecodeAhead((int)place);
        float goal = Volume * gain;
        int count = block.Length / 2;
        float step = (goal - heard) / count;
        for (int i = 0; i < count && IsPlaying; i++)
        {
            heard += step;
            int at = (int)place;
            if (at < Clip.Decoded)
                Add(block, i, at);
            Move(Clip.Length);
        }
        heard = goal;
    }

    /// <summary>Moves on unheard. The mixer's lock is held.</summary>
    internal void Pass(int samples)
    {
        for (int i = 0; i < samples && IsPlaying; i++)
            Move(Clip!.Length);
    }

    private void Add(Span<float> block, int i, int at)
    {
        float part = (float)(place - at);
        var (left, right) = Clip!.At(at);
        var next = part > 0 && at + 1 < Clip.Decoded ? Clip.At(at + 1) : (Left: left, Right: right);
        float volume = heard / 32768;
        block[i * 2] += (left + (next.Left - left) * part) * volume;
        block[i * 2 + 1] += (right + (next.Right - right) * part) * volume;
    }

    private void Move(int length)
    {
        place += Pitch;
        // A file may name only the loop's end, or a beginning behind it.
        int start = Math.Max(LoopStart, 0);
        if (LoopEnd > start && place >= LoopEnd)
            place += start - LoopEnd;
        else if (place >= length)
            (IsPlaying, place) = (false, 0);
    }
}
