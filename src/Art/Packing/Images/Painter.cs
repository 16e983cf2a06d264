/*
 * Renders SVG text through Svg.Skia into premultiplied RGBA bitmaps, which the caller then owns. A
 * whole picture is painted at its own size. A piece may lie anywhere around its origin, so it is
 * looked for in a small rendering first, then painted at full scale in that region only, and
 * finally cut to the pixels that are not clear. The sprite remembers where the origin went.
 */
using Engine;
using SkiaSharp;
using Svg.Skia;

namespace Art;

/// <summary>A drawing as pixels, cut to what is visible. The origin of the drawing lies at (OriginX, OriginY), perhaps outside.</summary>
internal sealed record Sprite(SKBitmap Bitmap, double OriginX, double OriginY);

/// <summary>Turns drawings into pixels.</summary>
internal static class Painter
{
    public const double PixelsPerUnit = PictureFile.PixelsPerUnit;

    private const int Reach = 720; // no piece of any drawing lies further from its origin
    private const float Glance = 0.25f; // a small first picture tells where the visible part lies

    /// <summary>A picture with a fixed size in units.</summary>
    public static SKBitmap Picture(string svg, double pixelsPerUnit)
    {
        using var drawing = Load(svg);
        var size = drawing.Picture!.CullRect;
        return Paint(
            drawing.Picture,
            (int)Math.Ceiling(size.Width * pixelsPerUnit),
            (int)Math.Ceiling(size.Height * pixelsPerUnit),
            (float)pixelsPerUnit,
            0,
            0
        );
    }

    /// <summary>A piece around its origin.</summary>
    public static Sprite Piece(string body, double pixelsPerUnit)
    {
        // The origin moves to the middle of a square of 1440 units, so that parts with negative
        // coordinates are drawn too.
        using var drawing = Load(Document(Reach * 2, Reach * 2, $"<g transform=\"translate({Reach},{Reach})\">{body}</g>"));
        var box = Visible(drawing.Picture!, Glance, new SKRectI(0, 0, Reach * 2, Reach * 2));
        // Nothing visible still yields a bitmap of one pixel, so users of the sprite need no
        // special case.
        if (box.IsEmpty)
            return new(new SKBitmap(1, 1), 0, 0);
        float scale = (float)pixelsPerUnit;
        // Rounded down to whole pixels, so the shift adds no blur of its own; the extra pixel in
        // width and height makes up for what rounding takes from the far edges.
        int left = (int)Math.Floor(box.Left * scale);
        int top = (int)Math.Floor(box.Top * scale);
        using var rough = Paint(
            drawing.Picture!,
            (int)Math.Ceiling(box.Width * scale) + 1,
            (int)Math.Ceiling(box.Height * scale) + 1,
            scale,
            -left,
            -top
        );
        var exact = Visible(rough);
        var cut = new SKBitmap(new SKImageInfo(exact.Width, exact.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(cut))
        {
            canvas.DrawBitmap(rough, -exact.Left, -exact.Top, SKSamplingOptions.Default);
        }
        // The origin in the full rendering, less both cuts: at 2 pixels per unit, with left 1400
        // and 5 more clear columns, it lies at 1440 - 1400 - 5 = 35.
        return new(cut, Reach * scale - left - exact.Left, Reach * scale - top - exact.Top);
    }

    /// <summary>
    /// The faces must be set before the text is parsed, which is when they are looked up. The
    /// picture belongs to the returned object and must be used before that is disposed.
    /// </summary>
    private static SKSvg Load(string svg)
    {
        var drawing = new SKSvg();
        drawing.Settings.TypefaceProviders = [Fonts.Instance];
        if (drawing.FromSvg(svg) == null)
            throw new InvalidDataException("A drawing cannot be read: " + svg[..Math.Min(200, svg.Length)]);
        return drawing;
    }

    /// <summary>
    /// x and y are pixels, not units, because the shift is set before the scale. Sides are at least
    /// 1, as nothing can be painted on an empty bitmap.
    /// </summary>
    private static SKBitmap Paint(SKPicture picture, int width, int height, float scale, float x, float y)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    private static SKRectI Visible(SKPicture picture, float scale, SKRectI area)
    {
        using var glance = Paint(picture, (int)(area.Width * scale), (int)(area.Height * scale), scale, 0, 0);
        var box = Visible(glance);
        if (box.IsEmpty)
            return box;
        // Back to units, with one small pixel to spare on each side for faint edges: at a quarter,
        // columns 176 to 180 become 700 to 724. The scale must be one over a whole number.
        int unit = (int)(1 / scale);
        return new((box.Left - 1) * unit, (box.Top - 1) * unit, (box.Right + 1) * unit, (box.Bottom + 1) * unit);
    }

    /// <summary>The smallest box around all pixels that are not quite clear.</summary>
    public static SKRectI Visible(SKBitmap bitmap)
    {
        // Expects four bytes a pixel with alpha last; rows may be padded.
        var pixels = bitmap.GetPixelSpan();
        int left = bitmap.Width;
        int right = 0;
        int top = -1;
        int bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width * 4);
            int first = 0;
            while (first < bitmap.Width && row[first * 4 + 3] == 0)
                first++;
            if (first == bitmap.Width)
                continue;
            // Needs no check of its bounds, since this row is known to hold a visible pixel.
            int last = bitmap.Width - 1;
            while (row[last * 4 + 3] == 0)
                last--;
            top = top < 0 ? y : top;
            bottom = y + 1;
            left = Math.Min(left, first);
            right = Math.Max(right, last + 1);
        }
        // Right and bottom lie one past the last visible pixel, so their differences are width and
        // height.
        return top < 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }
}
