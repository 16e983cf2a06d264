/*
 * Reads a place's layers from its json file and paints them in the file's order, so later ones
 * cover earlier ones. The canvas is first clipped, then moved and scaled, so that layers count
 * from the middle of the target in Stage units, with y upwards. Repeats tells where the copies of
 * a drifting layer go.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>Shows a packed place the way the game does.</summary>
internal static class StageView
{
    /// <summary>Swing goes from -1 to 1; time in ms moves what moves by itself.</summary>
    public static void Draw(SKCanvas canvas, string path, SKRect target, float swing = 0, float time = 0)
    {
        canvas.Save();
        canvas.ClipRect(target, antialias: true);
        canvas.Translate(target.MidX, target.MidY);
        canvas.Scale(target.Width / Stage.Width, target.Height / Stage.Height);
        foreach (var layer in PlaceFile.Read(File.ReadAllBytes(path + ".json")).Layers)
        {
            using var picture = SKImage.FromEncodedData(path + layer.Picture);
            var shift = new Vector2(layer.Move * swing, 0);
            canvas.Save();
            // Ms is one whole swing there and back: a quarter of it gives a sine of 1, the full
            // Degrees. The pivot shifts along with the layer.
            if (layer.Sway is { } sway)
                canvas.RotateDegrees(sway.Degrees * MathF.Sin(time / sway.Ms * MathF.Tau), sway.Point.X + shift.X, -sway.Point.Y);
            foreach (var place in Repeats(layer, time).Select(way => layer.Place + shift + way))
                canvas.DrawImage(
                    picture,
                    SKRect.Create(place.X - layer.Size.X / 2, -place.Y - layer.Size.Y / 2, layer.Size.X, layer.Size.Y),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                );
            canvas.Restore();
        }
        canvas.Restore();
    }

    private static IEnumerable<Vector2> Repeats(PlaceLayer layer, float time)
    {
        var way = layer.Drift * time / 1000;
        // A drifting layer gets a second copy behind it to close the gap it leaves: drift 10,
        // width 300 and time 35000 give 350 % 300 = 50, so the copies lie at 50 and -250.
        float[] across = layer.Drift.X == 0 ? [0] : [0, -MathF.Sign(layer.Drift.X) * layer.Size.X];
        float[] up = layer.Drift.Y == 0 ? [0] : [0, -MathF.Sign(layer.Drift.Y) * layer.Size.Y];
        return across.SelectMany(_ => up, (x, y) => new Vector2(x + way.X % layer.Size.X, y + way.Y % layer.Size.Y));
    }
}
