using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// Catches the taps of somebody who taps on in one place, as long as each follows the last one quickly: he means what lay there before,
/// not what the first tap has opened or brought to light.
/// </summary>
public sealed class FurtherTaps : Component
{
    /// <param name="layer">Lies over what is not to hear them.</param>
    /// <param name="longest">After so many seconds he is heard all the same.</param>
    /// <param name="pause">Whoever waits so many seconds has seen what is there now.</param>
    public static void Catch(Node layer, double longest, double pause = 0.6)
    {
        layer.ClearChildren();
        var (pointer, clock) = (layer.Stage.Pointer, layer.Stage.Clock);
        if (clock.Real - pointer.PressedAt >= pause)
            return;
        float side = 2 * pointer.DragThreshold;
        var area = new Node("FurtherTaps", layer)
        {
            Position = layer.FromStage(pointer.PressPosition),
            Width = side,
            Height = side,
        };
        area.Add<TapArea>();
        var taps = area.Add<FurtherTaps>();
        (taps.place, taps.end, taps.pause) = (pointer.PressPosition, clock.Real + longest, pause);
    }

    protected override void OnUpdate()
    {
        var pointer = Stage.Pointer;
        bool goesOn =
            Vector2.Distance(place, pointer.PressPosition) < pointer.DragThreshold
            && Stage.Clock.Real < Math.Min(pointer.PressedAt + pause, end);
        if (!goesOn || IsOverGift)
            Node.Destroy();
    }

    /// <summary>Asked in each frame: a list may still be filling itself, and a window opening. One that closes hears nothing any more.</summary>
    private bool IsOverGift
    {
        get
        {
            var below = Stage.ObjectsAt(place).Find(node => node != Node);
            return below != null && below.InteractiveInTree && below.GetAbove<OnlyGives>() != null;
        }
    }

    private Vector2 place;
    private double end,
        pause;
}
