using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A figure as it lies on the disk: where its picture shows which part, and how the clips move them. The drawing program is built with this very file
/// too, so that the form is told in one place.
/// </summary>
/// <param name="Height">From the feet to the crown, in units.</param>
public sealed record FigureFile(float Height, FigureCut[] Parts, IReadOnlyDictionary<string, FigureClip> Clips)
{
    public byte[] Write()
    {
        using var file = new MemoryStream();
        using (var writer = new BinaryWriter(new GZipStream(file, CompressionLevel.SmallestSize)))
        {
            writer.Write(Height);
            writer.Write((ushort)Parts.Length);
            foreach (var part in Parts)
                Write(writer, part);
            writer.Write((ushort)Clips.Count);
            foreach (var (name, clip) in Clips)
            {
                writer.Write(name);
                Write(writer, clip);
            }
        }
        return file.ToArray();
    }

    public static FigureFile Read(Stream file)
    {
        using var reader = new BinaryReader(new GZipStream(file, CompressionMode.Decompress));
        float height = reader.ReadSingle();
        var parts = new FigureCut[reader.ReadUInt16()];
        for (int i = 0; i < parts.Length; i++)
            parts[i] = ReadPart(reader);
        var clips = new Dictionary<string, FigureClip>();
        for (int left = reader.ReadUInt16(); left > 0; left--)
            clips.Add(reader.ReadString(), ReadClip(reader));
        return new(height, parts, clips);
    }

    private static void Write(BinaryWriter writer, FigureCut part)
    {
        writer.Write(part.Name);
        foreach (int side in (int[])[part.Left, part.Top, part.Width, part.Height])
            writer.Write((ushort)side);
        writer.Write(part.Pivot.X);
        writer.Write(part.Pivot.Y);
    }

    private static FigureCut ReadPart(BinaryReader reader) =>
        new(
            reader.ReadString(),
            reader.ReadUInt16(),
            reader.ReadUInt16(),
            reader.ReadUInt16(),
            reader.ReadUInt16(),
            new(reader.ReadSingle(), reader.ReadSingle())
        );

    private static void Write(BinaryWriter writer, FigureClip clip)
    {
        writer.Write(clip.Length);
        writer.Write(clip.Loop);
        writer.Write(clip.Effect ?? float.NaN);
        writer.Write(clip.Stride);
        writer.Write((ushort)clip.Frames.Length);
        foreach (var frame in clip.Frames)
        {
            writer.Write(frame.Time);
            writer.Write((ushort)frame.Parts.Length);
            writer.Write(MemoryMarshal.AsBytes(frame.Parts.AsSpan()));
        }
    }

    private static FigureClip ReadClip(BinaryReader reader) =>
        new(
            reader.ReadSingle(),
            reader.ReadBoolean(),
            reader.ReadSingle() is var effect && float.IsNaN(effect) ? null : effect,
            reader.ReadSingle(),
            ReadFrames(reader)
        );

    private static FigureFrame[] ReadFrames(BinaryReader reader)
    {
        var frames = new FigureFrame[reader.ReadUInt16()];
        for (int i = 0; i < frames.Length; i++)
        {
            float time = reader.ReadSingle();
            var parts = new FigurePose[reader.ReadUInt16()];
            reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(parts.AsSpan()));
            frames[i] = new(time, parts);
        }
        return frames;
    }
}

/// <summary>Where a part lies on the figure's picture, in pixels.</summary>
/// <param name="Pivot">The point around which it turns, from its upper left corner; perhaps outside.</param>
public sealed record FigureCut(string Name, int Left, int Top, int Width, int Height, Vector2 Pivot);

/// <param name="Length">Seconds, like all times here.</param>
/// <param name="Effect">The moment in which a blow or a spell lands.</param>
/// <param name="Stride">How far the ground moves by in one round.</param>
public sealed record FigureClip(float Length, bool Loop, float? Effect, float Stride, FigureFrame[] Frames);

/// <param name="Parts">Those that are seen, from back to front.</param>
public sealed record FigureFrame(float Time, FigurePose[] Parts);

/// <summary>
/// Where one part stands at one moment. A figure has some ten thousand of them: they are as small as can be, and lie on the disk as they do in memory.
/// </summary>
/// <param name="degrees">Counter-clockwise.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly struct FigurePose(int part, Vector2 position, double degrees, Vector2 scale, double opacity)
{
    public int Part => part;

    public Vector2 Position => new(x / tenths, y / tenths);

    public float Turn => degrees / tenths;

    public Vector2 Scale => new(scaleX / thousandths, scaleY / thousandths);

    public float Opacity => opacity / thousandths;

    private const float tenths = 10;
    private const float thousandths = 1000;

    private readonly short part = checked((short)part);
    private readonly short x = Whole(position.X * tenths);
    private readonly short y = Whole(position.Y * tenths);
    private readonly short degrees = Whole(degrees * tenths);
    private readonly short scaleX = Whole(scale.X * thousandths);
    private readonly short scaleY = Whole(scale.Y * thousandths);
    private readonly short opacity = Whole(opacity * thousandths);

    private static short Whole(double number) => checked((short)Math.Round(number));
}
