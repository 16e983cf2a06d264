/*
 * Holds the numbers, positions, texts and files of a test scene, so that whoever draws it gets the
 * same picture from the same index and frame. The constructor draws a leaf and an atlas of figure
 * parts and writes them, with a figure description, to a temporary folder; the two images also
 * stay in memory. The static methods are pure arithmetic. Dispose deletes the folder, so files
 * must be loaded before that.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Benchmarks;

/// <summary>What both sides of the frame benchmark draw, with the files that our layer loads.</summary>
internal sealed class ReferenceScene : IDisposable
{
    public const int Pictures = 200;
    public const int Labels = 80;
    public const int ChangingLabels = 10;
    public const int Masks = 10;
    public const int Figures = 16;
    public const int FigureParts = 12;
    public const int PartSide = 40;

    public string Folder { get; } = Directory.CreateTempSubdirectory("frame-").FullName;

    public SKImage Picture { get; }

    public SKImage FigureAtlas { get; }

    public ReferenceScene()
    {
        Picture = Save("leaf.png", Draw(64, 64, static canvas => Blob(canvas, 32, 32, 28, SKColors.SeaGreen)));
        FigureAtlas = Save("figure.png", Draw(PartSide * FigureParts, PartSide, DrawParts));
        File.WriteAllBytes(Path.Combine(Folder, "figure.figure"), DescribeFigure().Write());
    }

    /// <summary>
    /// Twenty to a row: index 21 is at column 1, row 1, which gives (-484, 230).
    /// </summary>
    public static Vector2 PicturePlace(int index) => new(-540 + index % 20 * 56, 290 - index / 20 * 60);

    public static float PictureTurn(int index, int frame) => index * 7 + frame * 3;

    /// <summary>
    /// Eight to a row, which must stay equal to Labels / Masks, because StagedScene hangs one mask
    /// on each row.
    /// </summary>
    public static Vector2 LabelPlace(int index) => new(-460 + index % 8 * 130, 280 - index / 8 * 58);

    /// <summary>
    /// The first ten texts differ in every frame: index 3 in frame 2 shows 77. The others ignore
    /// the frame.
    /// </summary>
    public static string LabelText(int index, int frame) =>
        index < ChangingLabels ? $"残り{frame * 37 + index}秒で閉館" : $"夜ふかし図書館 {index}号室";

    public static Vector2 FigurePlace(int index) => new(-500 + index % 8 * 140, -60 - index / 8 * 120);

    /// <summary>
    /// Share runs from 0 to 1 and moves a part by up to 6: part 4 goes from (0, 18) to (0, 24).
    /// </summary>
    public static Vector2 PartPlace(int part, float share) => new(part % 3 * 20 - 20, part / 3 * 18 + 6 * share);

    public static float PartTurn(int part, float share) => part * 5 + 20 * share;

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    private SKImage Save(string name, SKImage image)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(Folder, name), data.ToArray());
        return image;
    }

    private static SKImage Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    private static void DrawParts(SKCanvas canvas)
    {
        // Each circle has radius 17 in a cell of 40, which leaves a gap of 3 to the cell's edge.
        // DescribeFigure cuts at the same multiples of PartSide.
        for (int i = 0; i < FigureParts; i++)
            Blob(canvas, PartSide * i + PartSide / 2, PartSide / 2, PartSide / 2 - 3, SKColor.FromHsl(i * 30, 60, 50));
    }

    private static void Blob(SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    private static FigureFile DescribeFigure()
    {
        var parts = Enumerable.Range(0, FigureParts);
        var cuts = parts.Select(static i => new FigureCut($"p{i}", PartSide * i, 0, PartSide, PartSide, new(PartSide / 2)));
        // Shares 0, 1, 0 at 0, 0.5 and 1 second: the last pose equals the first, so the clip
        // repeats without a jump.
        var frames = new[] { 0, 1, 0 }.Select(
            (share, i) =>
                new FigureFrame(
                    i * 0.5f,
                    [.. parts.Select(part => new FigurePose(part, PartPlace(part, share), PartTurn(part, share), Vector2.One, 1))]
                )
        );
        return new(80, [.. cuts], new Dictionary<string, FigureClip> { ["wait"] = new(1, true, null, 0, [.. frames]) });
    }
}
