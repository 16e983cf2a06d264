namespace Engine;

/// <summary>Adds up what all sources play. Driven by the sound device, or by the stage's clock where there is none.</summary>
public sealed class Mixer
{
    public AudioSource CreateSource()
    {
        var source = new AudioSource(this);
        lock (this)
            sources.Add(source);
        return source;
    }

    public void Remove(AudioSource source)
    {
        source.Stop();
        lock (this)
            sources.Remove(source);
    }

    /// <summary>The stage has ended: stops every source and takes its clip, since a piece of music is large.</summary>
    internal void LetGoOfAll()
    {
        lock (this)
        {
            foreach (var source in sources)
                source.Clip = null;
            sources.Clear();
        }
    }

    /// <summary>
    /// The program is in the background: all that plays stays where it is, and music that begins meanwhile waits. Any other sound is dropped, or
    /// all of them would be heard at once on the return.
    /// </summary>
    public bool IsHeld { get; set; }

    /// <summary>Fills the block with the next samples, left and right in turn, between −1 and 1.</summary>
    public void Mix(Span<float> block)
    {
        block.Clear();
        float before = heard,
            goal = heard = IsHeld ? 0 : 1;
        if (before == 0 && goal == 0)
            return;
        lock (this)
        {
            float music = NextMusicGain(block.Length / 2);
            foreach (var source in sources)
                if (source.IsPlaying)
                    source.AddTo(block, source.IsMusic ? music : 1);
            AddFading(block);
        }
        for (int i = 0; i < block.Length; i++)
            block[i] = Limit(block[i]) * (before + (goal - before) * i / block.Length);
    }

    /// <summary>Moves all that plays on, where nobody hears it.</summary>
    internal void Pass(int samples)
    {
        if (IsHeld)
            return;
        lock (this)
            foreach (var source in sources)
                source.Pass(samples);
    }

    /// <summary>What a stopped source was about to play, sinking to silence.</summary>
    internal void LetFade(AudioSource source)
    {
        if (source.Heard == 0 || source.Pitch == 0)
            return;
        var clip = source.Clip!;
        int from = source.TimeSamples;
        for (int i = 0; i < fadeSamples && from + i < clip.Decoded; i++)
        {
            var (left, right) = clip.At(from + i);
            float share = source.Heard * (1 - (float)i / fadeSamples) / 32768;
            fading[i * 2] += left * share;
            fading[i * 2 + 1] += right * share;
        }
        fades = true;
    }

    /// <summary>9 decibels.</summary>
    private const float loweredMusic = 0.355f;
    private const float secondsDown = 0.08f;
    private const float secondsUp = 0.4f;
    private const int fadeSamples = SoundClip.Rate / 200;

    private readonly List<AudioSource> sources = [];
    private readonly float[] fading = new float[fadeSamples * 2];
    private bool fades;
    private float musicGain = 1;

    /// <summary>How much of it was let through at the end of the last block.</summary>
    private float heard = 1;

    private float NextMusicGain(int samples)
    {
        bool isLowered = false;
        foreach (var source in sources)
            isLowered |= source is { IsPlaying: true, LowersMusic: true, Volume: > 0 };
        float change = (1 - loweredMusic) * samples / SoundClip.Rate / (isLowered ? secondsDown : secondsUp);
        return musicGain = isLowered ? Math.Max(loweredMusic, musicGain - change) : Math.Min(1, musicGain + change);
    }

    private void AddFading(Span<float> block)
    {
        if (!fades)
            return;
        int count = Math.Min(block.Length, fading.Length);
        for (int i = 0; i < count; i++)
            block[i] += fading[i];
        fading.AsSpan(count).CopyTo(fading);
        fading.AsSpan(fading.Length - count).Clear();
        fades = fading.AsSpan().ContainsAnyExcept(0f);
    }

    /// <summary>Leaves quiet sounds as they are and bends loud ones, so that many at once do not crackle.</summary>
    private static float Limit(float sample)
    {
        const float knee = 0.8f;
        float size = Math.Abs(sample);
        return size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
    }
}
