using System.Numerics;

namespace Engine;

// Before it draws, the painter looks at what there is to draw: an unchanged frame need not be drawn again.
public sealed partial class Painter
{
    /// <summary>From now on drawing calls only leave their mark.</summary>
    internal void BeginLook()
    {
        isLooking = true;
        seen = default;
    }

    internal ulong EndLook()
    {
        isLooking = false;
        return seen.Value;
    }

    private bool isLooking;
    private Fingerprint seen;

    private void Look(Gradient gradient)
    {
        seen.Add(gradient.Top);
        seen.Add(gradient.Bottom);
        seen.Add(gradient.Left);
        seen.Add(gradient.Right);
    }

    private void LookAtPlace()
    {
        seen.Add(node.World);
        seen.Add(opacity);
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
        if (picture is not null)
            Show(picture);
        LookAtPlace();
        seen.Add(size);
        seen.Add(graphic.Colour);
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
    }

    private void Look(TextLayout text, Vector2 at, Colour colour, float edge)
    {
        LookAtPlace();
        seen.Add(text);
        seen.Add(at);
        seen.Add(colour);
        seen.Add(edge);
    }
}
