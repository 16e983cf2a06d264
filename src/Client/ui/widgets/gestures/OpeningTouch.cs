using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// The touch that has opened a window. A tap beside the window answers nothing, so nobody is in a hurry for it: for a whole second one in the place
/// of that touch still means what lay there before, and does not shut the window again.
/// </summary>
public sealed class OpeningTouch
{
    /// <summary>To be made as the window opens.</summary>
    /// <param name="patience">For how many seconds.</param>
    public OpeningTouch(Stage stage, double patience = usualPatience)
    {
        pointer = stage.Pointer;
        place = pointer.PressPosition;
        openedAt = stage.Clock.Real;
        this.patience = openedAt - pointer.PressedAt > latestAnswer ? 0 : patience;
    }

    /// <summary>The touch of this moment only goes on with it.</summary>
    public bool GoesOn => pointer.PressedAt - openedAt < patience && Vector2.Distance(place, pointer.PressPosition) < pointer.DragThreshold;

    private const double usualPatience = 1;

    /// <summary>What comes so many seconds after the last touch has opened by itself.</summary>
    private const double latestAnswer = 3;

    private readonly Pointer pointer;
    private readonly Vector2 place;
    private readonly double openedAt;
    private readonly double patience;
}
