using System.Numerics;

namespace Orvane.Core.Tutorial;

// Where something is to be dragged, the hand rests on it and presses, and arrows show the way, again and again.
public sealed partial class TutorialModalManager
{
    /// <summary>The direction from one point to another, in degrees.</summary>
    public static float GetAim(Vector2 p1, Vector2 p2) => float.RadiansToDegrees(MathF.Atan2(p2.Y - p1.Y, p2.X - p1.X));

    /// <summary>Round the finger's tip while the hand presses.</summary>
    [Bound]
    private Node _press = null!;

    /// <summary>The first arrow lies there, and is copied for those that follow.</summary>
    [Bound]
    private Node _arrows = null!;

    private const float restSeconds = 1;
    private const float pressSeconds = 0.5f;
    private const float arrowSeconds = 0.3f;
    private const float betweenArrows = 40;

    /// <summary>How far the arrows stay away from the lights.</summary>
    private const float besideControl = 30,
        besideDragEnd = 10;

    /// <summary>How long a hand that glides takes from the control to where it is dragged.</summary>
    private const float dragSeconds = 1.6f;

    private double dragHintBegan;

    private void HideDragHint() => _press.Active = _arrows.Active = false;

    /// <returns>Where the hand is now.</returns>
    private Vector2 ShowDragHint(Vector2 start)
    {
        var end = CalcFocusCenter(dragTarget!);
        float elapsed = (float)(Stage.Clock.Real - dragHintBegan);
        float length = Vector2.Distance(start, end);
        float toFirst = targetRadius + besideControl;
        float span = length - toFirst - RoundLight(dragTarget!, dragRadius).X - besideDragEnd;
        // Where the lights meet there is no room for arrows.
        if (span < 0)
        {
            HideDragHint();
            return Vector2.Lerp(start, end, Math.Min(1, elapsed % (dragSeconds + 1) / dragSeconds));
        }
        float share = span / betweenArrows + 1;
        int count = (int)share;
        // The last one stays as long as the others.
        float sincePress = elapsed % (restSeconds + pressSeconds + arrowSeconds * (count + 1)) - restSeconds;
        _press.Active = sincePress >= 0;
        _arrows.Active = true;
        while (_arrows.ChildCount < count)
            _arrows[0].Copy(_arrows);
        var way = (end - start) / length;
        for (int i = 0; i < _arrows.ChildCount; i++)
        {
            _arrows[i].Active = i < count && sincePress >= pressSeconds + arrowSeconds * (i + 1);
            _arrows[i].StagePosition = start + way * (toFirst + span * (i + 1) / share);
            _arrows[i].Turn = GetAim(start, end);
        }
        return start;
    }
}
