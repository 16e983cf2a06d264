using SkiaSharp;

namespace Engine;

/// <summary>Multiplies the pictures and texts of its object with colours that run from edge to edge.</summary>
public sealed class Gradient : Component
{
    [Bound]
    public Colour Top { get; set; } = Colour.White;

    [Bound]
    public Colour Bottom { get; set; } = Colour.White;

    [Bound]
    public Colour Left { get; set; } = Colour.White;

    [Bound]
    public Colour Right { get; set; } = Colour.White;

    protected internal override void OnEnabled() => Stage.TreeChanged();

    protected internal override void OnDisabled() => Stage.TreeChanged();

    /// <summary>Over what has been drawn on a layer of its own. The graphic keeps its opacity: only the colours count.</summary>
    internal void Tint(SKCanvas canvas, SKRect area)
    {
        Tint(canvas, area, Top, Bottom, new(area.Left, area.Bottom));
        Tint(canvas, area, Left, Right, new(area.Right, area.Top));
    }

    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Modulate };

    private void Tint(SKCanvas canvas, SKRect area, Colour from, Colour to, SKPoint end)
    {
        if (from == to && from == Colour.White)
            return;
        using var shader = SKShader.CreateLinearGradient(
            new(area.Left, area.Top),
            end,
            [from.WithOpacity(1).ToSkia(), to.WithOpacity(1).ToSkia()],
            SKShaderTileMode.Clamp
        );
        paint.Shader = shader;
        canvas.DrawPaint(paint);
        paint.Shader = null;
    }
}
