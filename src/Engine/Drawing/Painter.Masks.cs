using SkiaSharp;

namespace Engine;

// What a mask cuts with its rectangle is clipped. What it cuts with a picture is drawn on a layer of its own, of which the picture then leaves
// only its own shape.
public sealed partial class Painter
{
    private readonly SKPaint shapingPaint = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>What was saved on the canvas when the running mask was entered.</summary>
    private int masked;

    private void EnterMask()
    {
        canvas.Save();
        Enter(mask);
        masked = canvas.SaveCount;
    }

    private void Enter(Mask? entered)
    {
        if (entered is null)
            return;
        Enter(entered.Outer);
        SetLocalMatrix(entered.Node.World);
        entered.Clip(canvas);
        if (entered.Picture is not null)
            canvas.SaveLayer();
    }

    private void LeaveMask()
    {
        for (; mask is not null; mask = mask.Outer)
        {
            if (mask.Picture is not { } picture)
                continue;
            SetLocalMatrix(mask.Node.World);
            shapingPaint.ColorFilter = mask.Range < 0 ? null : tints.Along(mask.Range, Colour.White);
            canvas.DrawImage(picture.Image, picture.Source, mask.Area, smooth, shapingPaint);
            canvas.Restore();
        }
        canvas.RestoreToCount(untouched + 1);
    }
}
