using SkiaSharp;

namespace Art;

/// Shows a packed figure the way the game does: parts from one picture, mixed between two frames.
sealed class FigureView : IDisposable
{
    readonly SKImage picture;

    public PackedFigure Figure { get; }

    public FigureView(string path)
    {
        Figure = PackedFigure.Read(File.ReadAllBytes(path + PackedFigure.Extension));
        string file = File.Exists(path + ".webp") ? path + ".webp" : path + ".png";
        picture = SKImage.FromEncodedData(file) ?? throw new InvalidDataException($"{file} is no picture.");
    }

    /// Draws the figure with its origin at (x, y) of the canvas.
    public void Draw(SKCanvas canvas, string clip, double time, float x, float y, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var place in Mixed(Figure.Clips[clip], time))
        {
            var part = Figure.Parts[place.Part];
            canvas.Save();
            canvas.Translate(x + (float)place.X * scale, y - (float)place.Y * scale);
            canvas.RotateDegrees(-(float)place.Degrees);
            float pixel = scale / (float)Painter.PixelsPerUnit;
            canvas.Scale((float)place.ScaleX * pixel, (float)place.ScaleY * pixel);
            canvas.Translate(-(float)part.Pivot[0], -(float)part.Pivot[1]);
            paint.Color = SKColors.White.WithAlpha((byte)Math.Round(place.Opacity * 255));
            canvas.DrawImage(
                picture,
                SKRect.Create(part.Rect[0], part.Rect[1], part.Rect[2], part.Rect[3]),
                SKRect.Create(0, 0, part.Rect[2], part.Rect[3]),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
                paint
            );
            canvas.Restore();
        }
    }

    public void Dispose() => picture.Dispose();

    /// Parts that the next frame lacks stay where they are.
    static IEnumerable<PackedPlace> Mixed(PackedClip clip, double time)
    {
        int next = Array.FindIndex(clip.Frames, frame => frame.Time > time);
        if (next <= 0)
        {
            return clip.Frames[next < 0 ? ^1 : 0].Parts;
        }
        var (from, to) = (clip.Frames[next - 1], clip.Frames[next]);
        double share = (time - from.Time) / (to.Time - from.Time);
        var later = to.Parts.ToDictionary(place => place.Part);
        return from.Parts.Select(place => later.TryGetValue(place.Part, out var goal) ? Mix(place, goal, share) : place);
    }

    static PackedPlace Mix(PackedPlace a, PackedPlace b, double share)
    {
        double Between(double from, double to) => from + (to - from) * share;
        return new(
            a.Part,
            Between(a.X, b.X),
            Between(a.Y, b.Y),
            Between(a.Degrees, b.Degrees),
            Between(a.ScaleX, b.ScaleX),
            Between(a.ScaleY, b.ScaleY),
            Between(a.Opacity, b.Opacity)
        );
    }
}
