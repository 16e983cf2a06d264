using SkiaSharp;

namespace Art;

/// <summary>Shows a packed place the way the game does.</summary>
internal static class StageView
{
    /// <summary>Swing goes from -1 to 1; time in ms moves what moves by itself.</summary>
    public static void Draw(SKCanvas canvas, string path, SKRect target, double swing = 0, double time = 0)
    {
        var stage = PackedStage.Read(File.ReadAllText(path + ".json"));
        canvas.Save();
        canvas.ClipRect(target, antialias: true);
        canvas.Translate(target.MidX, target.MidY);
        canvas.Scale(target.Width / stage.Width, target.Height / stage.Height);
        foreach (var layer in stage.Layers)
        {
            using var picture = SKImage.FromEncodedData(path + layer.Picture);
            double x = layer.X + layer.Move * swing;
            double y = layer.Y;
            canvas.Save();
            if (layer.Sway is { } sway)
            {
                double turn = sway.Degrees * Math.Sin(time / sway.Ms * Math.Tau);
                canvas.RotateDegrees((float)turn, (float)(sway.X + layer.Move * swing), (float)-sway.Y);
            }
            var shifts = layer.Drift is { } drift ? Repeats(layer, drift, time) : [(0, 0)];
            foreach (var (left, up) in shifts)
            {
                canvas.DrawImage(
                    picture,
                    SKRect.Create(
                        (float)(x + left - layer.Width / 2),
                        (float)(-y - up - layer.Height / 2),
                        (float)layer.Width,
                        (float)layer.Height
                    ),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                );
            }
            canvas.Restore();
        }
        canvas.Restore();
    }

    private static IEnumerable<(double X, double Y)> Repeats(PackedLayer layer, double[] drift, double time)
    {
        double x = drift[0] * time / 1000 % layer.Width;
        double y = drift[1] * time / 1000 % layer.Height;
        double[] across = drift[0] == 0 ? [0] : [0, -Math.Sign(drift[0]) * layer.Width];
        double[] up = drift[1] == 0 ? [0] : [0, -Math.Sign(drift[1]) * layer.Height];
        return across.SelectMany(_ => up, (left, rise) => (x + left, y + rise));
    }
}
