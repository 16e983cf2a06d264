namespace Engine;

/// <summary>
/// Tells a click of its own from the rest of a double one. Whoever clicks on in one place means one click, and what lay there at the first, not what has
/// opened or come to light since.
/// </summary>
internal sealed class ClickSeries
{
    /// <summary>Whether the next touch is meant for what lies there. Otherwise it is only when it turns out to be a drag, or is held.</summary>
    /// <param name="clicked">What hears clicks there; <paramref name="pressed"/> hears touches.</param>
    /// <param name="isNear">It came in the place of the last one.</param>
    /// <param name="at">When it came, however long it waited for its frame.</param>
    public bool IsMeant(Node? clicked, Node? pressed, bool isNear, double at)
    {
        bool goesOn = isNear && at - lastAt < Pointer.DoubleClick && at - heardAt < (isCounting ? longestCounting : longestHammering);
        lastAt = at;
        var hears = clicked ?? pressed;
        if (goesOn && (!ReferenceEquals(hears, heard) || !CountsEachClick(clicked)))
            return false;
        (heard, heardAt, isCounting) = (hears, at, clicked?.Get<Button>() is { EachClick: true });
        return true;
    }

    /// <summary>The touch was a stroke: one may follow the other as quickly as it likes.</summary>
    public void End() => (heardAt, isCounting) = (double.NegativeInfinity, false);

    /// <summary>Whoever clicks on for so many seconds is heard again.</summary>
    private const double longestHammering = 0.8;

    /// <summary>Whoever has counted or turned pages goes past the end for longer.</summary>
    private const double longestCounting = 2;

    private double lastAt = double.NegativeInfinity;

    /// <summary>Who heard the last click that was meant, and when.</summary>
    private Node? heard;
    private double heardAt = double.NegativeInfinity;

    /// <summary>It was a button of which each click counts.</summary>
    private bool isCounting;

    /// <summary>Whatever hears touches alone takes one for a click.</summary>
    private static bool CountsEachClick(Node? node)
    {
        for (int i = 0; node is not null && i < node.Components.Count; i++)
            if (node.Components[i] is IClickable { EachClick: false })
                return false;
        return node is not null;
    }
}
