/*
 * Draws one frame of the reference scene straight onto a Skia canvas. Draw puts the origin in the
 * middle of a 1136 by 640 area and paints pictures, labels and figures in that order, so later
 * ones cover earlier ones. The scene's y axis points up and the canvas's down, which is why
 * heights and angles are negated on the way. Place arrays and texts are kept between frames and
 * overwritten or extended while drawing, so one instance must not draw two frames at once.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Benchmarks;

/// <summary>The reference scene as a loop that knows exactly what it draws: one call for the pictures, one a figure, kept texts.</summary>
internal sealed class BareScene(ReferenceScene scene)
{
    public void Draw(SKCanvas canvas, int frame)
    {
        canvas.Clear(SKColors.Black);
        canvas.Save();
        canvas.Translate(568, 320);
        DrawPictures(canvas, frame);
        DrawLabels(canvas, frame);
        DrawFigures(canvas, frame);
        canvas.Restore();
        canvas.Flush();
    }

    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKPaint paint = new();
    private readonly SKPaint textPaint = new() { IsAntialias = true, Color = SKColors.White };
    /// <summary>
    /// DrawAtlas wants one source rectangle for each place, so the same 64 pixel square is repeated
    /// for all pictures.
    /// </summary>
    private readonly SKRect[] picturePart = Enumerable.Repeat(new SKRect(0, 0, 64, 64), ReferenceScene.Pictures).ToArray();
    private readonly SKRotationScaleMatrix[] picturePlaces = new SKRotationScaleMatrix[ReferenceScene.Pictures];
    private readonly SKRect[] figureParts = Enumerable
        .Range(0, ReferenceScene.FigureParts)
        .Select(i => SKRect.Create(i * ReferenceScene.PartSide, 0, ReferenceScene.PartSide, ReferenceScene.PartSide))
        .ToArray();
    private readonly SKRotationScaleMatrix[] partPlaces = new SKRotationScaleMatrix[ReferenceScene.FigureParts];
    private readonly SKFont font = new(SKTypeface.FromFile(Path.Combine(FontShelf.Shared.Folder, "Mplus1-Medium.otf")), 14)
    {
        Subpixel = true,
    };
    /// <summary>
    /// Keyed by the text itself. Entries are never removed, so it grows with each new text that a
    /// frame brings.
    /// </summary>
    private readonly Dictionary<string, (SKTextBlob Blob, float Width, float Height)> texts = [];

    private void DrawPictures(SKCanvas canvas, int frame)
    {
        for (int i = 0; i < picturePlaces.Length; i++)
            picturePlaces[i] = Place(ReferenceScene.PicturePlace(i), ReferenceScene.PictureTurn(i, frame), 32);
        canvas.DrawAtlas(scene.Picture, picturePart, picturePlaces, null, SKBlendMode.Modulate, smooth, paint);
    }

    private void DrawLabels(SKCanvas canvas, int frame)
    {
        // Labels has to be a multiple of Masks, as the division drops a remainder and those labels
        // would not be drawn.
        const int inRow = ReferenceScene.Labels / ReferenceScene.Masks;
        for (int row = 0; row < ReferenceScene.Masks; row++)
        {
            canvas.Save();
            // The strip reaches 12 units above and below the row's first label. Clips only ever
            // narrow, so each row needs its own Save and Restore.
            canvas.ClipRect(SKRect.Create(-550, -ReferenceScene.LabelPlace(row * inRow).Y - 12, 1100, 24), SKClipOperation.Intersect, true);
            for (int i = row * inRow; i < (row + 1) * inRow; i++)
            {
                var (blob, width, height) = Text(ReferenceScene.LabelText(i, frame));
                var place = ReferenceScene.LabelPlace(i);
                canvas.DrawText(blob, place.X - width / 2, -place.Y - height / 2, textPaint);
            }
            canvas.Restore();
        }
    }

    private void DrawFigures(SKCanvas canvas, int frame)
    {
        // Swings from 0 to 1 and back in 60 frames: frame 0 gives 0, frame 15 gives 0.5, frame 30
        // gives 1 and frame 45 gives 0.5 again.
        float share = 1 - MathF.Abs(frame % 60 / 30f - 1);
        for (int figure = 0; figure < ReferenceScene.Figures; figure++)
        {
            for (int i = 0; i < partPlaces.Length; i++)
                partPlaces[i] = Place(
                    ReferenceScene.FigurePlace(figure) + ReferenceScene.PartPlace(i, share),
                    ReferenceScene.PartTurn(i, share),
                    ReferenceScene.PartSide / 2
                );
            // The places hold one figure at a time, so it is drawn before the loop fills them for
            // the next.
            canvas.DrawAtlas(scene.FigureAtlas, figureParts, partPlaces, null, SKBlendMode.Modulate, smooth, paint);
        }
    }

    /// <summary>A sprite of that side in units around a point; its picture has two pixels for each unit.</summary>
    private static SKRotationScaleMatrix Place(Vector2 at, float degrees, float side)
    {
        // The matrix turns around the picture's top left corner, so the offset moves its centre to
        // the point. With side 32 and no turn, 64 pixels shrink to 32 units and the corner lies 16
        // left of and above the point.
        var (sin, cos) = MathF.SinCos(-degrees * (MathF.PI / 180));
        return new(cos / 2, sin / 2, at.X - (cos - sin) * side / 2, -at.Y - (sin + cos) * side / 2);
    }

    private (SKTextBlob, float, float) Text(string text)
    {
        if (texts.TryGetValue(text, out var known))
            return known;
        // Skia's ascent is negative, so the baseline moves down by it and the blob's origin
        // becomes the top of the line, as the centring of labels expects.
        return texts[text] = (SKTextBlob.Create(text, font, new(0, -font.Metrics.Ascent))!, font.MeasureText(text), font.Spacing);
    }
}
