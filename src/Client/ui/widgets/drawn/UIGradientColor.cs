/*
 * Passes its four edge colours to a Gradient on the same node, which is added when first needed.
 * Enabling applies them and disabling switches the gradient off; colours changed in between need a
 * call to Refresh.
 */
namespace Orvane.UI;

/// <summary>Multiplies the picture or text on its object with colours that run from edge to edge.</summary>
public sealed class UIGradientColor : Component
{
    public enum DIRECTION
    {
        Vertical = 0,
        Horizontal = 1,
        Both = 2,
    }

    [Bound]
    public DIRECTION direction = DIRECTION.Both;

    [Bound]
    public Colour colorTop = Colour.White;

    [Bound]
    public Colour colorBottom = Colour.Black;

    [Bound]
    public Colour colorLeft = new(1, 0, 0);

    [Bound]
    public Colour colorRight = new(0, 0, 1);

    /// <summary>Shows what has been set since.</summary>
    public void Refresh()
    {
        var gradient = Node.GetOrAdd<Gradient>();
        bool isVertical = direction is DIRECTION.Vertical or DIRECTION.Both;
        bool isHorizontal = direction is DIRECTION.Horizontal or DIRECTION.Both;
        // White leaves a product unchanged, so an unused axis has no effect: Vertical with the
        // default colours gives white above, black below and white at both sides.
        gradient.Top = isVertical ? colorTop : Colour.White;
        gradient.Bottom = isVertical ? colorBottom : Colour.White;
        gradient.Left = isHorizontal ? colorLeft : Colour.White;
        gradient.Right = isHorizontal ? colorRight : Colour.White;
        // Refreshing a disabled component stores the colours but keeps the gradient off.
        gradient.Enabled = Enabled;
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDisabled()
    {
        var gradient = Get<Gradient>();
        if (gradient != null)
            gradient.Enabled = false;
    }
}
