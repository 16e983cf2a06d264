using System.Numerics;

namespace Engine;

// Before it draws, the painter looks at what there is to draw: an unchanged frame need not be drawn again.
public sealed partial class Painter
{
    /// <summary>From now on drawing calls only leave their mark.</summary>
    internal void BeginLook()
    {
        isLooking = true;
        seen = where = default;
        Motion.Begin();
    }

    internal Looks EndLook()
    {
        isLooking = false;
        return new(seen.Value, where.Value);
    }

    /// <summary>How far things have moved, in the order in which they are drawn.</summary>
    internal Motion Motion { get; } = new();

    private bool isLooking;

    /// <summary>Fingerprint of what is drawn, apart from its place.</summary>
    private Fingerprint seen;

    /// <summary>Fingerprint of where things are drawn, and how opaque.</summary>
    private Fingerprint where;

    private void Look(Gradient gradient)
    {
        seen.Add(gradient.Top);
        seen.Add(gradient.Bottom);
        seen.Add(gradient.Left);
        seen.Add(gradient.Right);
    }

    private void LookAtPlace(Colour colour) => LookAtPlace(node.World, node.RawSize, node.Pivot, colour);

    /// <param name="pivot">The point of what is drawn, from 0 to 1, that lies at that place.</param>
    private void LookAtPlace(in Transform2 place, Vector2 size, Vector2 pivot, Colour colour)
    {
        where.Add(place);
        where.Add(opacity);
        where.Add(colour);
        var corner = new Vector2(-pivot.X, pivot.Y - 1) * size;
        Motion.Add(place.Apply(corner), place.Apply(corner + size), colour, opacity);
    }

    private void Look(Mask? mask)
    {
        for (; mask is not null; mask = mask.Outer)
        {
            seen.Add(mask.Node.World);
            seen.Add(mask.Node.RawSize);
            seen.Add(mask.Corner);
            if (mask.Picture is null)
                continue;
            Show(mask.Picture);
            seen.Add(mask.Range);
        }
    }

    /// <summary>Pictures that were let go come back here, before the first of them is drawn: a page is filled once and not once for each.</summary>
    private void Look(Image graphic, Picture? picture, Vector2 size)
    {
        if (picture is not null && pixels.TryWake(picture))
            Show(picture);
        else if (picture is not null)
            seen.Add((int)pixels.Drawings);
        LookAtPlace(graphic.Colour);
        seen.Add(size);
        seen.Add(graphic.KeepShape ? 1 : 0);
        if (!graphic.IsSpecial)
            return;
        seen.Add(graphic.Light);
        seen.Add(graphic.Fill, (int)graphic.FillFrom);
        seen.Add(graphic.Shine, (int)graphic.Look * 10 + (int)graphic.Blending);
        seen.Add(graphic.Part.Left, graphic.Part.Bottom);
        seen.Add(graphic.Part.Width, graphic.Part.Height);
    }

    private void Show(Picture picture)
    {
        picture.Wake();
        pixels.Shown(picture.Pixels);
        seen.Add(picture);
        seen.Add(picture.Pixels.Changes);
        seen.Add(picture.Pixels.Share);
        // A finer one comes after some more drawings, also where nothing else moves.
        if (picture.Pixels is WholeImage { IsCoarse: true })
            seen.Add((int)pixels.Drawings);
    }

    private void Look(TextLayout text, Vector2 at, Colour colour, float edge)
    {
        LookAtPlace(colour);
        seen.Add(text);
        seen.Add(at);
        seen.Add(edge);
    }
}
