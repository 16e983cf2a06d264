namespace Engine;

/// <summary>Something that is drawn, and that taps can hit.</summary>
public abstract class Graphic : Component
{
    /// <summary>What the picture's or text's own colours are multiplied with.</summary>
    [Bound]
    public virtual Colour Colour
    {
        get;
        set
        {
            field = value;
            IsColoured = true;
        }
    } = Colour.White;

    /// <summary>Whether the graphic was given a colour; until then it is white.</summary>
    internal bool IsColoured { get; private set; }

    internal override void CopyTo(Component copy, CopyMap map)
    {
        base.CopyTo(copy, map);
        ((Graphic)copy).IsColoured = IsColoured;
    }

    /// <summary>Whether a tap stops here. One that does not is no obstacle for what lies below.</summary>
    [Bound]
    public bool Tappable { get; set; } = true;

    /// <summary>Draws in the object's rectangle. Called each frame: it must not allocate.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Within one object pictures lie under texts.</summary>
    internal virtual int Rank => 0;

    protected internal override void OnEnabled() => Stage.TreeChanged();

    protected internal override void OnDisabled() => Stage.TreeChanged();
}
