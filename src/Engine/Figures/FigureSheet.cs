using System.IO.Compression;
using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Engine;

/// <summary>The parts of a figure and the clips that move them. All figures of one kind share it.</summary>
public sealed class FigureSheet
{
    public string Name { get; }

    /// <summary>From the feet to the crown, in units.</summary>
    public float Height { get; private init; }

    public IReadOnlyCollection<string> Clips => clips.Keys;

    public bool Has(string clip) => clips.ContainsKey(clip);

    internal IReadOnlyList<FigurePart> Parts { get; private init; } = [];

    /// <summary>All parts share it; a figure without any has none.</summary>
    internal WholeImage? Image => Parts is [{ Picture.Pixels: WholeImage image }, ..] ? image : null;

    internal FigureClip? Find(string clip) => clips.GetValueOrDefault(clip);

    /// <summary>A sheet without clips, for a figure that is missing: whoever plays one still hears its end.</summary>
    internal static FigureSheet Placeholder(string path)
    {
        var plate = Engine.Placeholder.For(path);
        return new(path) { Height = 64, Parts = [new("missing", plate, new(0.5f, 0))] };
    }

    internal static FigureSheet Read(string name, byte[] json, WholeImage image)
    {
        using var document = JsonDocument.Parse(IsSqueezed(json) ? Unsqueeze(json) : json);
        var root = document.RootElement;
        var sheet = new FigureSheet(name)
        {
            Height = root.GetProperty("height").GetSingle(),
            Parts = root.GetProperty("parts").EnumerateArray().Select(part => ReadPart(part, image)).ToList(),
        };
        foreach (var clip in root.GetProperty("clips").EnumerateObject())
            sheet.clips[clip.Name] = sheet.Checked(ReadClip(clip.Value));
        return sheet;
    }

    private readonly Dictionary<string, FigureClip> clips = [];

    /// <summary>Packed files are compressed: figures are mostly numbers, which shrink to a sixth.</summary>
    private static bool IsSqueezed(byte[] file) => file is [0x1F, 0x8B, ..];

    private static byte[] Unsqueeze(byte[] file)
    {
        using var unsqueezed = new MemoryStream();
        using (var reader = new GZipStream(new MemoryStream(file), CompressionMode.Decompress))
            reader.CopyTo(unsqueezed);
        return unsqueezed.ToArray();
    }

    private FigureSheet(string name) => Name = name;

    /// <summary>Better no figure than one that fails whenever it is to move.</summary>
    private FigureClip Checked(FigureClip clip)
    {
        foreach (var frame in clip.Frames)
        foreach (var pose in frame.Parts)
            if ((uint)pose.Part >= Parts.Count)
                throw new InvalidDataException($"a clip moves part {pose.Part}, of which there is none");
        return clip;
    }

    private static FigurePart ReadPart(JsonElement part, WholeImage image)
    {
        string name = part.GetProperty("name").GetString()!;
        var rect = part.GetProperty("rect");
        var pivot = part.GetProperty("pivot");
        int width = rect[2].GetInt32();
        int height = rect[3].GetInt32();
        var area = SKRectI.Create(rect[0].GetInt32(), rect[1].GetInt32(), width, height);
        return new(name, new Picture(name, image, area), new(pivot[0].GetSingle() / width, 1 - pivot[1].GetSingle() / height));
    }

    private static FigureClip ReadClip(JsonElement clip) =>
        new(
            clip.GetProperty("length").GetSingle() / 1000,
            clip.TryGetProperty("loop", out var loop) && loop.GetBoolean(),
            clip.TryGetProperty("effect", out var effect) && effect.ValueKind == JsonValueKind.Number ? effect.GetSingle() / 1000 : null,
            clip.TryGetProperty("stride", out var stride) && stride.ValueKind == JsonValueKind.Number ? stride.GetSingle() : 0,
            clip.GetProperty("frames").EnumerateArray().Select(ReadFrame).ToArray()
        );

    private static FigureFrame ReadFrame(JsonElement frame) =>
        new(
            frame.GetProperty("t").GetSingle() / 1000,
            frame
                .GetProperty("parts")
                .EnumerateArray()
                .Select(part => new FigurePose(
                    part[0].GetInt32(),
                    new Vector2(part[1].GetSingle(), part[2].GetSingle()),
                    part[3].GetSingle(),
                    new Vector2(part[4].GetSingle(), part[5].GetSingle()),
                    part[6].GetSingle()
                ))
                .ToArray()
        );
}

/// <param name="Pivot">The point around which the part turns, as a share of its size.</param>
internal sealed record FigurePart(string Name, Picture Picture, Vector2 Pivot);

/// <param name="Effect">The moment in which a blow or a spell lands.</param>
/// <param name="Stride">How far the ground moves by in one round.</param>
internal sealed record FigureClip(float Length, bool Loop, float? Effect, float Stride, FigureFrame[] Frames);

internal sealed record FigureFrame(float Time, FigurePose[] Parts);

/// <summary>Where one part stands at one moment.</summary>
internal readonly record struct FigurePose(int Part, Vector2 Position, float Turn, Vector2 Scale, float Opacity);
