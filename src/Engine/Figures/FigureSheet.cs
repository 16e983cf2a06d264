using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The parts of a figure and the clips that move them. All figures of one kind share it.</summary>
public sealed class FigureSheet
{
    public string Name { get; }

    /// <summary>From the feet to the crown, in units.</summary>
    public float Height { get; private init; }

    public IEnumerable<string> Clips => clips.Keys;

    public bool Has(string clip) => clips.ContainsKey(clip);

    internal IReadOnlyList<FigurePart> Parts { get; private init; } = [];

    /// <summary>All parts share it; a figure without any has none.</summary>
    internal WholeImage? Image => Parts is [{ Picture.Pixels: WholeImage image }, ..] ? image : null;

    internal FigureClip? Find(string clip) => clips.GetValueOrDefault(clip);

    /// <summary>A sheet without clips, for a figure that is missing: whoever plays one still hears its end.</summary>
    internal static FigureSheet Placeholder(string path)
    {
        var plate = Engine.Placeholder.For(path);
        return new(path, new Dictionary<string, FigureClip>()) { Height = 64, Parts = [new("missing", plate, new(0.5f, 0))] };
    }

    internal static FigureSheet Read(string name, Stream stream, WholeImage image)
    {
        var file = FigureFile.Read(stream);
        foreach (var clip in file.Clips.Values)
            Check(clip, file.Parts.Length);
        return new(name, file.Clips) { Height = file.Height, Parts = Array.ConvertAll(file.Parts, part => Cut(part, image)) };
    }

    private readonly IReadOnlyDictionary<string, FigureClip> clips;

    private FigureSheet(string name, IReadOnlyDictionary<string, FigureClip> clips)
    {
        Name = name;
        this.clips = clips;
    }

    /// <summary>Better no figure than one that fails whenever it is to move.</summary>
    private static void Check(FigureClip clip, int parts)
    {
        foreach (var frame in clip.Frames)
        foreach (var pose in frame.Parts)
            if ((uint)pose.Part >= parts)
                throw new InvalidDataException($"a clip moves part {pose.Part}, of which there is none");
    }

    private static FigurePart Cut(FigureCut part, WholeImage image)
    {
        var area = SKRectI.Create(part.Left, part.Top, part.Width, part.Height);
        return new(part.Name, new Picture(part.Name, image, area), new(part.Pivot.X / part.Width, 1 - part.Pivot.Y / part.Height));
    }
}

/// <param name="Pivot">The point around which the part turns, as a share of its size.</param>
internal sealed record FigurePart(string Name, Picture Picture, Vector2 Pivot);
