using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// Catches the taps of somebody who taps on in one place, as long as each follows the last one quickly: he means what lay there before,
/// not what the first tap has opened or brought to light.
/// </summary>
public sealed class FurtherTaps : Component
{
    /// <param name="above">Lies over what is not to hear them.</param>
    public static void Catch(Node above)
    {
        var pointer = above.Stage.Pointer;
        if (above.Stage.Clock.Real - pointer.PressedAt >= Pointer.DoubleTouch)
            return;
        float side = 2 * pointer.DragThreshold;
        var area = new Node("FurtherTaps", above)
        {
            Position = above.FromStage(pointer.PressPosition),
            Width = side,
            Height = side,
        };
        area.Add<TapArea>();
        area.Add<FurtherTaps>();
    }

    protected override void OnCreated() => (place, end) = (Stage.Pointer.PressPosition, Stage.Clock.Real + longest);

    protected override void OnUpdate()
    {
        var pointer = Stage.Pointer;
        bool goesOn =
            Vector2.Distance(place, pointer.PressPosition) < pointer.DragThreshold
            && Stage.Clock.Real < Math.Min(pointer.PressedAt + Pointer.DoubleTouch, end);
        if (!goesOn)
            Node.Destroy();
    }

    /// <summary>Whoever hammers on for more seconds gets his answer.</summary>
    private const double longest = 1;

    private Vector2 place;
    private double end;
}
