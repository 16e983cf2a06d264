/*
 * Turns the layers of a stage into picture files and one JSON file that says where each picture
 * goes. The constructor draws the layers once, and Description and Paint both read that same
 * array. Paint rasterises a layer with Visible, or with Endless when it drifts, encodes the bitmap
 * and has Describe turn pixels into units. Drawings count y downwards from a corner; the result
 * counts y upwards from the middle.
 */
using System.Numerics;
using System.Text;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>Paints the layers of a place, each cut to what is visible.</summary>
internal sealed class StagePacker
{
    private const int FullWidth = Stage.Width + Stage.Margin * 2;
    private readonly StageLayer[] layers;

    public StagePacker(Stage stage) => layers = [.. stage.Draw(FullWidth)];

    public string Description => string.Concat(layers.Select(layer => layer.ToString()));

    public IEnumerable<(string Extension, byte[] Content)> Paint()
    {
        var files = new List<(string, byte[])>();
        var packed = new List<PlaceLayer>();
        for (int i = 0; i < layers.Length; i++)
        {
            var layer = layers[i];
            var sprite = layer.Drift == null ? Visible(layer) : Endless(layer);
            var (extension, content) = layer.Soft ? Encoder.Smallest(sprite.Bitmap) : Encoder.SmallestOfFew(sprite.Bitmap);
            // The index keeps two layers with the same name from sharing a file.
            string name = $"_{i}_{layer.Name}{extension}";
            files.Add((name, content));
            packed.Add(Describe(layer, sprite, name));
            // Only now, because Describe still reads the bitmap's size.
            sprite.Bitmap.Dispose();
        }
        // Last, because it lists the pictures' names, and their extensions are known only after
        // encoding.
        files.Add((".json", Encoding.UTF8.GetBytes(new PlaceFile(packed).Write())));
        return files;
    }

    /// <summary>The origin of every layer lies in the middle of the stage.</summary>
    private static Sprite Visible(StageLayer layer) =>
        Painter.Piece(Middle(Clip($"M0,0 H{FullWidth} V{Stage.Height} H0Z", layer.Drawing)), Painter.PixelsPerUnit);

    /// <summary>What leaves a drifting layer on one side comes back on the other.</summary>
    private static Sprite Endless(StageLayer layer)
    {
        var (x, y) = layer.Drift!.Value;
        // A shape at FullWidth + 10 shows up again at 10 in the copy moved by -FullWidth. Drift
        // along both axes needs all nine copies, for the corners.
        int[] across = x == 0 ? [0] : [-FullWidth, 0, FullWidth];
        int[] down = y == 0 ? [0] : [-Stage.Height, 0, Stage.Height];
        string drawing = string.Concat(
            across.SelectMany(_ => down, (left, top) => $"<g transform=\"translate({left},{top})\">{layer.Drawing}</g>")
        );
        var bitmap = Painter.Picture(Document(FullWidth, Stage.Height, drawing), Painter.PixelsPerUnit);
        return y == 0 ? Band(bitmap) : new(bitmap, bitmap.Width / 2.0, bitmap.Height / 2.0);
    }

    /// <summary>What only drifts sideways needs no empty rows above and below: they would cost time in every frame.</summary>
    private static Sprite Band(SKBitmap full)
    {
        using (full)
        {
            var visible = Painter.Visible(full);
            var band = new SKBitmap(new SKImageInfo(full.Width, visible.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(band);
            canvas.DrawBitmap(full, 0, -visible.Top, SKSamplingOptions.Default);
            // The origin remains the full picture's middle and may lie outside the band: 1000
            // rows, the first visible one at 600, give -100. The width stays whole because it is
            // the length of the repeat.
            return new(band, full.Width / 2.0, full.Height / 2.0 - visible.Top);
        }
    }

    private static string Middle(string drawing) => $"<g transform=\"translate({-FullWidth / 2},{-Stage.Height / 2})\">{drawing}</g>";

    private static PlaceLayer Describe(StageLayer layer, Sprite sprite, string picture)
    {
        const double unit = Painter.PixelsPerUnit;
        double width = sprite.Bitmap.Width / unit;
        double height = sprite.Bitmap.Height / unit;
        // The picture's middle as seen from the origin: 200 units wide with the origin 150 from
        // the left gives -50; 100 high with the origin 80 from the top gives 30, upwards.
        return new(
            layer.Name,
            picture,
            Pair(width / 2 - sprite.OriginX / unit, sprite.OriginY / unit - height / 2),
            Pair(width, height),
            (float)layer.Move,
            layer.Drift is { } drift ? Pair(drift.X, -drift.Y) : default,
            layer.Hook is { } hook ? new(Pair(hook.X - FullWidth / 2, Stage.Height / 2 - hook.Y), 3, 3200) : null,
            layer.Flicker ? new(0.8f, 1900) : null,
            layer.Flare is { } flare ? new(0.93f, 620, (float)(Stage.Height / 2 - flare.Y)) : null
        );
    }

    private static Vector2 Pair(double x, double y) => new((float)x, (float)y);
}
