using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Puts graphics on a canvas with as few calls as it can: neighbours from one image leave together, and paints, filters and
/// buffers are kept, so that a frame allocates nothing.
/// </summary>
public sealed partial class Painter
{
    internal Painter(AssetStore assets) => (this.assets, pixels) = (assets, assets.Pixels);

    /// <summary>Draws a part of an image in the current object's space, y downwards, the origin at the object's pivot.</summary>
    internal void Sprite(SKImage image, SKRect part, in Transform2 place, Colour colour)
    {
        var whole = node.World.Then(place);
        if (!whole.HasArea)
            return;
        float side = Math.Max(part.Width, part.Height);
        var inBatch = whole.Inside(stretch);
        if (!ReferenceEquals(image, batch) || inBatch.Bend * side > mostOff)
        {
            Flush();
            batch = image;
            stretch = whole.Bend * side > mostOff ? whole.Stretch : Transform2.Identity;
            inBatch = whole.Inside(stretch);
        }
        if (count == parts.Length)
            Grow();
        parts[count] = part;
        places[count] = new(inBatch.A, inBatch.B, inBatch.X, inBatch.Y);
        colours[count++] = colour.ToSkia(opacity);
    }

    internal void Draw(Image graphic)
    {
        if (graphic.IsEmpty)
            return;
        var size = node.RawSize;
        var area = SKRect.Create(-node.Pivot.X * size.X, (node.Pivot.Y - 1) * size.Y, size.X, size.Y);
        var picture = graphic.Picture;
        if (isLooking)
        {
            Look(graphic, picture, size);
            return;
        }
        if (picture is not null && !pixels.IsReady(picture.Pixels))
            return;
        if (picture is null)
        {
            Rectangle(Filled(area, graphic, 0), graphic.Colour);
            return;
        }
        area.Inflate(picture.Outset, picture.Outset);
        if (graphic.KeepShape || graphic.IsWhole && picture.Slices is { Fixed: true })
            area = Centred(area, picture, natural: !graphic.KeepShape);

        if (graphic.IsSpecial)
            DrawSpecial(graphic, picture, area);
        else if (picture.Slices is { Fixed: false })
            Stretched(picture, area, graphic.Colour);
        else
            Whole(picture, area, graphic.Colour);
    }

    internal void Text(TextLayout text, Vector2 at, Colour colour)
    {
        if (isLooking)
        {
            Look(text, at, colour, 0);
            return;
        }
        Flush();
        SetLocalMatrix(node.World);
        foreach (var run in text.Runs)
        {
            textPaint.Color = (run.Colour is { } own ? own with { A = own.A * colour.A } : colour).ToSkia(opacity);
            canvas.DrawText(run.Blob, at.X, at.Y, textPaint);
        }
    }

    /// <summary>The edge that lies under a text.</summary>
    internal void TextEdge(TextLayout text, Vector2 at, Colour colour, float width)
    {
        if (isLooking)
        {
            Look(text, at, colour, width);
            return;
        }
        Flush();
        SetLocalMatrix(node.World);
        edgePaint.StrokeWidth = width * 2;
        edgePaint.Color = colour.ToSkia(opacity);
        foreach (var run in text.Runs)
            canvas.DrawText(run.Blob, at.X, at.Y, edgePaint);
    }

    internal void Begin(SKCanvas target, in SKMatrix stageToCanvas)
    {
        canvas = target;
        toCanvas = stageToCanvas;
        untouched = canvas.Save();
        // In a window of other proportions what lies beside the design area stays dark, since no screen reaches it.
        canvas.ClipRect(toCanvas.MapRect(design));
        mask = null;
        EnterMask();
    }

    internal void Take(in DrawList.Entry entry, float worldOpacity)
    {
        node = entry.Graphic.Node;
        // What comes in with a swing is for a moment more than there.
        opacity = Math.Min(worldOpacity, 1);
        if (isLooking)
        {
            Look(entry.Mask);
            return;
        }
        if (ReferenceEquals(mask, entry.Mask))
            return;
        Flush();
        LeaveMask();
        mask = entry.Mask;
        EnterMask();
    }

    /// <summary>What is drawn from now on lies on a layer of its own, to be tinted as a whole.</summary>
    internal void BeginTint(Gradient gradient)
    {
        if (isLooking)
        {
            Look(gradient);
            return;
        }
        Flush();
        canvas.SaveLayer();
    }

    internal void EndTint(Gradient gradient)
    {
        if (isLooking)
            return;
        Flush();
        SetLocalMatrix(node.World);
        gradient.Tint(canvas, TintedArea());
        canvas.Restore();
    }

    /// <summary>A text may be larger than its object, which may have no size at all: there the colours run over the letters, from the pivot at least.</summary>
    private SKRect TintedArea()
    {
        var label = node.Get<Label>();
        if (label != null)
        {
            // Its area counts upwards.
            var letters = label.TextArea;
            return new(
                Math.Min(0, letters.Left),
                Math.Min(0, -letters.Bottom - letters.Height),
                Math.Max(0, letters.Left + letters.Width),
                Math.Max(0, -letters.Bottom)
            );
        }
        var size = node.RawSize;
        return SKRect.Create(-node.Pivot.X * size.X, (node.Pivot.Y - 1) * size.Y, size.X, size.Y);
    }

    /// <summary>Forgets what a failed drawing left behind.</summary>
    internal void Abandon()
    {
        if (isLooking)
            return;
        count = 0;
        batch = null;
        isSolid = isExact = false;
        mostOff = unseen;
        plainPaint.ColorFilter = null;
        canvas.RestoreToCount(masked);
    }

    internal void End()
    {
        Flush();
        LeaveMask();
        canvas.RestoreToCount(untouched);
    }

    /// <summary>Where margins lie, for pixels of their picture.</summary>
    private static readonly Transform2 unstretched = new(1 / Picture.PixelsPerUnit, 0, 0, 1 / Picture.PixelsPerUnit, 0, 0);

    private static readonly SKSamplingOptions plain = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKPaint plainPaint = new();
    private readonly SKPaint fillPaint = new();
    private readonly SKPaint textPaint = new() { IsAntialias = true };
    private readonly SKPaint edgePaint = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
    };
    private readonly AssetStore assets;
    private readonly PixelMemory pixels;
    private readonly Tints tints = new();
    private readonly Sectors sectors = new();
    private readonly List<SpriteSet?> exact = [];

    private SKCanvas canvas = null!;
    private SKMatrix toCanvas;
    private int untouched;
    private Mask? mask;
    private Node node = null!;
    private float opacity;

    /// <summary>What is drawn now hides all that lies below: no blending.</summary>
    private bool isSolid;

    /// <summary>The picture has the size in which it is shown.</summary>
    private bool isExact;

    private SKImage? batch;

    /// <summary>
    /// One call can turn and scale its pictures, but not stretch them. What breathes is stretched as a whole, or nearly so: this is done
    /// once for all of its parts.
    /// </summary>
    private Transform2 stretch = Transform2.Identity;

    /// <summary>Units by which a picture may be off its true shape.</summary>
    private const float unseen = 0.6f;

    /// <summary>Between neighbours that belong together, even a hair would be seen.</summary>
    private const float watertight = 0.005f;
    private float mostOff = unseen;
    private int count;
    private SKRect[] parts = new SKRect[64];
    private SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[64];
    private SKColor[] colours = new SKColor[64];

    private void SetLocalMatrix(in Transform2 local) => canvas.SetMatrix(toCanvas.PreConcat(local.ToMatrix()));

    private void Rectangle(SKRect area, Colour colour)
    {
        Flush();
        SetLocalMatrix(node.World);
        // Upright plates end on whole pixels, so that neighbours meet without a seam.
        fillPaint.IsAntialias = node.World.B != 0;
        fillPaint.Color = colour.ToSkia(opacity);
        canvas.DrawRect(area, fillPaint);
    }

    private void Whole(Picture picture, SKRect area, Colour colour)
    {
        var part = picture.Part;
        float across = area.Width / part.Width;
        float down = area.Height / part.Height;
        var place = new Transform2(across, 0, 0, down, area.Left, area.Top);
        if (picture.Cover is { } cover)
            Blocks(picture, cover, place, colour);
        else if (picture.Pixels is WholeImage image)
            Part(image.Shrunk.For(ShareOf(place)) ?? pixels.Enlarged(image), part, place, colour);
        else
            Small(picture, place, colour);
    }

    /// <summary>Pixels of the canvas for each of a picture.</summary>
    private float ShareOf(Transform2 place) => toCanvas.ScaleX * MathF.Sqrt(MathF.Abs(node.World.Then(place).Area));

    /// <summary>A picture from its page.</summary>
    private void Small(Picture picture, in Transform2 place, Colour colour)
    {
        ComeCloser(picture, place);
        float scale = 1 / picture.Pixels.Share;
        Sprite(picture.Image, picture.Source, place.Then(new(scale, 0, 0, scale, 0, 0)), colour);
    }

    /// <summary>Whoever is shown larger than he lies on his page comes as a whole.</summary>
    /// <param name="place">Where the picture lies, for its own pixels.</param>
    private void ComeCloser(Picture picture, in Transform2 place)
    {
        float share = picture.Pixels.Share;
        if (share == 1 || Shrunk.IsFine(share, ShareOf(place)))
            return;
        assets.Enlarge(picture.Original);
        picture.Wake();
    }

    /// <summary>A part of a picture, from the smaller one.</summary>
    /// <param name="place">Where the part lies, for pixels of the whole picture.</param>
    private void Part(Shrunk.Made small, SKRectI part, Transform2 place, Colour colour)
    {
        float scale = small.Share;
        Sprite(small.Image, Picture.Scaled(part, scale), place.Then(new(1 / scale, 0, 0, 1 / scale, 0, 0)), colour);
    }

    /// <summary>A large picture, without what is empty in it and without blending where it is solid.</summary>
    private void Blocks(Picture picture, Cover cover, Transform2 inner, Colour colour)
    {
        var image = (WholeImage)picture.Pixels;
        float share = ShareOf(inner);
        var shrunk = image.Shrunk.At(share) ?? pixels.Enlarged(image);
        Flush();
        isExact = Shrunk.IsExact(shrunk, share);
        mostOff = watertight;
        isSolid = opacity * colour.A >= 1;
        foreach (var block in cover.Solid)
            Block(block);
        Flush();
        isSolid = false;
        foreach (var block in cover.Translucent)
            Block(block);
        Flush();
        isExact = false;
        mostOff = unseen;

        void Block(SKRectI block) => Part(shrunk, block, inner.Then(new(1, 0, 0, 1, block.Left, block.Top)), colour);
    }

    private void Stretched(Picture picture, SKRect area, Colour colour)
    {
        Flush();
        ComeCloser(picture, unstretched);
        float scale = Picture.PixelsPerUnit * picture.Pixels.Share;
        SetLocalMatrix(node.World.Then(new(1 / scale, 0, 0, 1 / scale, 0, 0)));
        plainPaint.Color = SKColors.White.WithAlpha((byte)(opacity * colour.A * 255 + 0.5f));
        plainPaint.ColorFilter = tints.For(colour);
        var target = new SKRect(area.Left * scale, area.Top * scale, area.Right * scale, area.Bottom * scale);
        canvas.DrawImageLattice(picture.Image, picture.Lattice, target, SKFilterMode.Linear, plainPaint);
        plainPaint.ColorFilter = null;
    }

    /// <summary>The share is one of the object's own rectangle: what a picture draws beyond its edge counts for nothing.</summary>
    private static SKRect Filled(SKRect area, Image graphic, float outset)
    {
        float fill = Math.Clamp(graphic.Fill, 0, 1);
        float across = outset + (area.Width - 2 * outset) * fill;
        float up = outset + (area.Height - 2 * outset) * fill;
        return graphic.FillFrom switch
        {
            FillFrom.Right => new(area.Right - across, area.Top, area.Right, area.Bottom),
            FillFrom.Bottom => new(area.Left, area.Bottom - up, area.Right, area.Bottom),
            FillFrom.Top => new(area.Left, area.Top, area.Right, area.Top + up),
            _ => new(area.Left, area.Top, area.Left + across, area.Bottom),
        };
    }

    private static SKRect Centred(SKRect area, Picture picture, bool natural)
    {
        float width = picture.Part.Width / Picture.PixelsPerUnit;
        float height = picture.Part.Height / Picture.PixelsPerUnit;
        float scale = natural ? 1 : Math.Min(area.Width / width, area.Height / height);
        return SKRect.Create(area.MidX - width * scale / 2, area.MidY - height * scale / 2, width * scale, height * scale);
    }

    private void Flush()
    {
        if (count == 0)
            return;
        while (exact.Count <= count)
            exact.Add(null);
        // The call takes whole arrays, so there is one set for each length that has occurred.
        var set = exact[count] ??= new(new SKRect[count], new SKRotationScaleMatrix[count], new SKColor[count]);
        Array.Copy(parts, set.Parts, count);
        Array.Copy(places, set.Places, count);
        Array.Copy(colours, set.Colours, count);
        SetLocalMatrix(stretch);
        DrawSprites(batch!, set.Parts, set.Places, set.Colours);
        count = 0;
        batch = null;
    }

    private void DrawSprites(SKImage image, SKRect[] parts, SKRotationScaleMatrix[] places, SKColor[] colours)
    {
        plainPaint.Color = SKColors.White;
        plainPaint.BlendMode = isSolid ? SKBlendMode.Src : SKBlendMode.SrcOver;
        canvas.DrawAtlas(image, parts, places, colours, SKBlendMode.Modulate, isExact ? plain : smooth, plainPaint);
        plainPaint.BlendMode = SKBlendMode.SrcOver;
    }

    private void Grow()
    {
        Array.Resize(ref parts, count * 2);
        Array.Resize(ref places, count * 2);
        Array.Resize(ref colours, count * 2);
    }

    /// <summary>Arrays of exactly as many sprites as one call draws.</summary>
    private sealed record SpriteSet(SKRect[] Parts, SKRotationScaleMatrix[] Places, SKColor[] Colours);
}
