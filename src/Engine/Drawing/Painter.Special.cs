using SkiaSharp;

namespace Engine;

// Pictures that are partly filled, cut out, coloured anew or lit: rare enough to be drawn one by one.
public sealed partial class Painter
{
    private readonly SKPaint shinePaint = new() { Color = SKColors.White.WithAlpha(150) };

    /// <summary>A slanting band that leaves of what is there only what lies under it; its middle is 0 and its edges are -1 and 1.</summary>
    private readonly SKPaint bandPaint = new()
    {
        BlendMode = SKBlendMode.DstIn,
        Shader = SKShader.CreateLinearGradient(
            new(-1, 0),
            new(1, 0),
            [SKColors.Transparent, SKColors.White, SKColors.Transparent],
            SKShaderTileMode.Clamp
        ),
    };

    private void DrawSpecial(Image graphic, Picture picture, SKRect area)
    {
        Flush();
        int before = canvas.Save();
        SetLocalMatrix(node.World);
        if (graphic is { Fill: < 1, FillFrom: FillFrom.Clock })
            sectors.Clip(canvas, area, graphic.Fill);
        else if (graphic.Fill < 1)
            canvas.ClipRect(Filled(area, graphic, picture.Outset), SKClipOperation.Intersect, antialias: true);
        plainPaint.ColorFilter = tints.For(graphic.Colour, graphic.Light, graphic.Look);
        plainPaint.Color = SKColors.White.WithAlpha((byte)(opacity * graphic.Colour.A * 255 + 0.5f));
        Blend(graphic.Blending);
        Put(graphic, picture, area, plainPaint);
        plainPaint.BlendMode = SKBlendMode.SrcOver;
        plainPaint.ColorFilter = null;
        if (graphic.HasShine)
            DrawShine(graphic, picture, area);
        canvas.RestoreToCount(before);
    }

    private void Blend(Blending blending)
    {
        if (blending == Blending.Subtract)
            plainPaint.Blender = tints.Subtracting;
        else
            plainPaint.BlendMode = blending switch
            {
                Blending.Add => SKBlendMode.Plus,
                Blending.Multiply => SKBlendMode.Multiply,
                _ => SKBlendMode.SrcOver,
            };
    }

    private void Put(Image graphic, Picture picture, SKRect area, SKPaint paint)
    {
        if (!graphic.IsWhole)
        {
            PutPart(picture, area, graphic.Part, paint);
        }
        else if (picture.Slices is { Fixed: false })
        {
            ComeCloser(picture, unstretched);
            float scale = Picture.PixelsPerUnit * picture.Pixels.Share;
            canvas.Scale(1 / scale);
            var target = new SKRect(area.Left * scale, area.Top * scale, area.Right * scale, area.Bottom * scale);
            canvas.DrawImageLattice(picture.Image, picture.Lattice, target, SKFilterMode.Linear, paint);
            canvas.Scale(scale);
        }
        else
        {
            var (image, part) = ShownOf(picture, area);
            // A small picture has an image of its own until it finds its page, and must not need other programs of the graphics card there than here.
            bool isSmall = Math.Max(part.Width, part.Height) <= Atlas.LargestSide;
            canvas.DrawImage(image, part, area, isSmall ? plain : smooth, paint);
        }
    }

    /// <summary>The image that serves for that size, and the picture's place on it: whoever lights up for a moment needs no other than before.</summary>
    private (SKImage Image, SKRect Part) ShownOf(Picture picture, SKRect area)
    {
        var part = picture.Part;
        var place = new Transform2(area.Width / part.Width, 0, 0, area.Height / part.Height, 0, 0);
        if (picture.Pixels is WholeImage image)
        {
            var made = image.Shrunk.For(ShareOf(place)) ?? pixels.Enlarged(image);
            return (made.Image, Picture.Scaled(part, made.Share));
        }
        ComeCloser(picture, place);
        return (picture.Image, picture.Source);
    }

    /// <summary>Fills an area with a part of the picture; beyond its edges follows the picture again.</summary>
    private void PutPart(Picture picture, SKRect area, Area part, SKPaint paint)
    {
        if (part.Width == 0 || part.Height == 0)
            return;
        int before = canvas.Save();
        canvas.Scale(MathF.Sign(part.Width), MathF.Sign(part.Height), area.MidX, area.MidY);
        float left = Math.Min(part.Left, part.Right);
        float right = Math.Max(part.Left, part.Right);
        // Parts count upwards, pixels downwards.
        float top = 1 - Math.Max(part.Bottom, part.Top);
        float bottom = 1 - Math.Min(part.Bottom, part.Top);
        ComeCloser(
            picture,
            new(area.Width / (right - left) / picture.Part.Width, 0, 0, area.Height / (bottom - top) / picture.Part.Height, 0, 0)
        );
        var whole = picture.Source;
        for (float row = MathF.Floor(top); row < bottom; row++)
        for (float column = MathF.Floor(left); column < right; column++)
        {
            var seen = new SKRect(Math.Max(left, column), Math.Max(top, row), Math.Min(right, column + 1), Math.Min(bottom, row + 1));
            var source = new SKRect(
                whole.Left + (seen.Left - column) * whole.Width,
                whole.Top + (seen.Top - row) * whole.Height,
                whole.Left + (seen.Right - column) * whole.Width,
                whole.Top + (seen.Bottom - row) * whole.Height
            );
            float across = area.Width / (right - left);
            float down = area.Height / (bottom - top);
            var target = new SKRect(
                area.Left + (seen.Left - left) * across,
                area.Top + (seen.Top - top) * down,
                area.Left + (seen.Right - left) * across,
                area.Top + (seen.Bottom - top) * down
            );
            canvas.DrawImage(picture.Image, source, target, smooth, paint);
        }
        canvas.RestoreToCount(before);
    }

    /// <summary>The picture once more, all white, and of that only what lies under the band.</summary>
    private void DrawShine(Image graphic, Picture picture, SKRect area)
    {
        const float slant = -0.35f;
        canvas.SaveLayer(area, shinePaint);
        plainPaint.ColorFilter = tints.White;
        Put(graphic, picture, area, plainPaint);
        plainPaint.ColorFilter = null;
        canvas.Translate(area.Left + area.Width * graphic.Shine, area.MidY);
        canvas.Skew(slant, 0);
        canvas.Scale(Math.Max(area.Width * 0.2f, area.Height * 0.4f), 1);
        canvas.DrawPaint(bandPaint);
        canvas.Restore();
    }
}
