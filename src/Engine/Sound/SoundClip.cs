using NVorbis;

namespace Engine;

/// <summary>
/// A recording, held as 16-bit samples. It can be played while the rest of it is still being decoded on another thread.
/// </summary>
public sealed class SoundClip
{
    /// <summary>All clips are mixed at this rate.</summary>
    public const int Rate = 48000;

    /// <param name="name">What it is called: its file's name.</param>
    /// <param name="samples">Left and right in turn.</param>
    public SoundClip(string name, short[] samples)
        : this(name, samples.Length / 2)
    {
        for (int i = 0; i < Length; i++)
            Write(i, samples[i * 2], samples[i * 2 + 1]);
        decoded = Length;
    }

    public string Name { get; }

    /// <summary>In samples, left and right counted as one.</summary>
    public int Length { get; }

    public double Seconds => (double)Length / Rate;

    /// <summary>Where a looping clip jumps back to; −1 when the file names no loop.</summary>
    public int LoopStart { get; private init; } = -1;

    /// <summary>From where it jumps back.</summary>
    public int LoopEnd { get; private init; } = -1;

    /// <summary>Opens an Ogg Vorbis file and returns when its first moments can be played.</summary>
    /// <exception cref="InvalidDataException">The file is no sound, or none that can be mixed.</exception>
    public static SoundClip Open(string file)
    {
        var reader = OpenReader(file);
        var clip = new SoundClip(Path.GetFileNameWithoutExtension(file), (int)reader.TotalSamples)
        {
            LoopStart = Tag(reader, "LOOPSTART"),
            LoopEnd = Tag(reader, "LOOPEND"),
            rest = reader,
        };
        clip.DecodeMore(1);
        // The reader's tables are larger than a short sound.
        if (clip.Length < ahead)
            clip.DecodeAhead(0);
        return clip;
    }

    /// <summary>How many samples can be played already.</summary>
    internal int Decoded => Volatile.Read(ref decoded);

    /// <summary>Left and right at a place that is decoded.</summary>
    internal (short Left, short Right) At(int place) => blocks[place / blockLength]![place % blockLength];

    /// <summary>
    /// It is played and has come to that place: what follows is decoded in time, and no more, since most music is left long before its end.
    /// </summary>
    internal void DecodeAhead(int place)
    {
        if (rest is not null && place + ahead > Volatile.Read(ref decoded) && !Interlocked.Exchange(ref isDecoding, true))
            Task.Run(() => DecodeMore(ahead));
    }

    /// <summary>Seconds. A damaged file may claim to last for years.</summary>
    private const int longest = 1200;
    private const int ahead = 3 * Rate;

    /// <summary>Short enough to lie among all other objects: the room of large ones is hardly ever given back.</summary>
    private const int blockLength = 1 << 14;

    /// <summary>Each is there once it is decoded.</summary>
    private readonly (short Left, short Right)[]?[] blocks;
    private int decoded;
    private bool isDecoding;

    /// <summary>Reads what is not decoded yet.</summary>
    private volatile VorbisReader? rest;

    private SoundClip(string name, int length)
    {
        Name = name;
        Length = length;
        blocks = new (short, short)[]?[(length + blockLength - 1) / blockLength];
    }

    private static VorbisReader OpenReader(string file)
    {
        VorbisReader? reader = null;
        try
        {
            reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(file)));
            if (reader is { SampleRate: Rate, Channels: 1 or 2, TotalSamples: >= 0 and <= (long)longest * Rate })
                return reader;
        }
        catch (Exception failure) when (failure is not IOException)
        {
            reader?.Dispose();
            throw new InvalidDataException($"it is no sound: {failure.Message}", failure);
        }
        reader.Dispose();
        throw new InvalidDataException($"sounds have {Rate} samples a second, one or two channels, and last {longest} seconds at most");
    }

    private static int Tag(VorbisReader reader, string name) => int.TryParse(reader.Tags.GetTagSingle(name), out int value) ? value : -1;

    private void DecodeMore(int count)
    {
        var buffer = new float[Rate / 4];
        int end = decoded + count;
        while (decoded < end && rest is { } reader)
            if (!DecodeNext(reader, buffer))
            {
                rest = null;
                reader.Dispose();
            }
        Volatile.Write(ref isDecoding, false);
    }

    /// <summary>False at the end, and where the file is damaged: the rest is silence.</summary>
    private bool DecodeNext(VorbisReader reader, float[] buffer)
    {
        int read;
        try
        {
            read = reader.ReadSamples(buffer, 0, buffer.Length) / reader.Channels;
        }
        catch (Exception failure)
        {
            Log.Warning($"The sound '{Name}' breaks off: {failure.Message}");
            return false;
        }
        read = Math.Min(read, Length - decoded);
        for (int i = 0; i < read; i++)
            Write(decoded + i, Round(buffer[i * reader.Channels]), Round(buffer[i * reader.Channels + reader.Channels - 1]));
        Volatile.Write(ref decoded, decoded + read);
        return read > 0;
    }

    private void Write(int place, short left, short right)
    {
        var block = blocks[place / blockLength] ??= new (short, short)[Math.Min(blockLength, Length - place / blockLength * blockLength)];
        block[place % blockLength] = (left, right);
    }

    private static short Round(float sample) => (short)Math.Clamp(sample * 32767, -32768, 32767);
}
