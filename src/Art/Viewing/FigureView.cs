/*
 * Loads a figure's description and picture once, then draws moments of its clips until it is
 * disposed. Draw asks Mixed for the poses at a time; Mixed pairs the two frames around it and lets
 * Mix blend the parts they share. Each part is then cut from the one picture and painted in the
 * order of the earlier frame. Poses count y upwards and the canvas downwards, so Draw negates both
 * y and the turn.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Art;

/// <summary>Shows a packed figure the way the game does: parts from one picture, mixed between two frames.</summary>
internal sealed class FigureView : IDisposable
{
    private readonly SKImage picture;

    public FigureFile Figure { get; }

    public FigureView(string path)
    {
        using (var description = File.OpenRead(path + ".figure"))
        {
            Figure = FigureFile.Read(description);
        }
        string file = File.Exists(path + ".webp") ? path + ".webp" : path + ".png";
        picture = SKImage.FromEncodedData(file) ?? throw new InvalidDataException($"{file} is no picture.");
    }

    /// <summary>Draws a moment of a clip, the figure with its origin at (x, y) of the canvas.</summary>
    public void Draw(SKCanvas canvas, string clip, double seconds, float x, float y, float scale)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var place in Mixed(Figure.Clips[clip], (float)seconds))
        {
            var part = Figure.Parts[place.Part];
            canvas.Save();
            // The canvas applies these steps to the part in reverse: its pivot goes to the origin,
            // then it is scaled, turned and moved into place. In another order it would not turn
            // about its pivot.
            canvas.Translate(x + place.Position.X * scale, y - place.Position.Y * scale);
            canvas.RotateDegrees(-place.Turn);
            float pixel = scale / (float)Painter.PixelsPerUnit;
            canvas.Scale(place.Scale.X * pixel, place.Scale.Y * pixel);
            canvas.Translate(-part.Pivot.X, -part.Pivot.Y);
            paint.Color = SKColors.White.WithAlpha((byte)Math.Round(place.Opacity * 255));
            canvas.DrawImage(
                picture,
                SKRect.Create(part.Left, part.Top, part.Width, part.Height),
                SKRect.Create(0, 0, part.Width, part.Height),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
                paint
            );
            canvas.Restore();
        }
    }

    public void Dispose() => picture.Dispose();

    /// <summary>Parts that the next frame lacks stay where they are.</summary>
    private static IEnumerable<FigurePose> Mixed(FigureClip clip, float time)
    {
        // Finds the first frame later than the time. 0 means before the clip and -1 at or past its
        // end; both hold the nearest frame, so a caller who wants a loop wraps the time himself.
        int next = Array.FindIndex(clip.Frames, frame => frame.Time > time);
        if (next <= 0)
            return clip.Frames[next < 0 ? ^1 : 0].Parts;
        var (from, to) = (clip.Frames[next - 1], clip.Frames[next]);
        // The frame before is never later than the time, so the divisor is above zero: frames at
        // 0.2 and 0.6 give 0.3 a share of 0.25.
        float share = (time - from.Time) / (to.Time - from.Time);
        var later = to.Parts.ToDictionary(place => place.Part);
        return from.Parts.Select(place => later.TryGetValue(place.Part, out var goal) ? Mix(place, goal, share) : place);
    }

    /// <summary>
    /// Turn is blended as a plain number: halfway from 350 to 10 degrees is 180, not 0.
    /// </summary>
    private static FigurePose Mix(FigurePose a, FigurePose b, float share) =>
        new(
            a.Part,
            Vector2.Lerp(a.Position, b.Position, share),
            float.Lerp(a.Turn, b.Turn, share),
            Vector2.Lerp(a.Scale, b.Scale, share),
            float.Lerp(a.Opacity, b.Opacity, share)
        );
}
