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
    /// <param name="since">When it came.</param>
    /// <param name="now">When it is heard, if it is.</param>
    public bool IsMeant(Node? clicked, Node? pressed, bool isNear, double since, double now)
    {
        inRow = isNear && since - lastAt < Pointer.DoubleClick ? inRow + 1 : 1;
        lastAt = Math.Max(since, now - Pointer.UsualFrame);
        var hears = clicked ?? pressed;
        bool isSame = ReferenceEquals(hears, heard);
        if (clicked?.Get<Button>() is { } button && IsDoubted(button, isNear, since))
        {
            // The rest of a double click that began too early comes too early as well. Whoever clicks on after that means the button.
            tooEarlyUntil = Math.Min(now, SeenFrom(button)) + Pointer.DoubleClick;
            return false;
        }
        if (inRow > 1 && !isSame)
        {
            if (since - heardAt < (isCounting ? longestCounting : longestHammering))
                return false;
            inRow = 1;
        }
        if (inRow is 2 or 3 && !CountsEachClick(clicked))
            return false;
        isCounting = inRow > 4 || clicked?.Get<Button>() is { EachClick: true };
        (heard, heardAt, tooEarlyUntil) = (hears, now, now);
        return true;
    }

    /// <summary>Whether a click on it would be taken for a further one on something else that lay there. One backdrop after the other is the same.</summary>
    public bool IsDoubted(Button button, bool isNear, double now) =>
        (button.Final || button.Backdrop)
        && isNear
        && !ReferenceEquals(button.Node, heard)
        && !(button.Backdrop && heard?.Get<Button>() is { Backdrop: true })
        && now < Math.Max(SeenFrom(button), tooEarlyUntil);

    /// <summary>The touch was a stroke: one may follow the other as quickly as it likes.</summary>
    public void End() => (inRow, lastAt) = (0, double.NegativeInfinity);

    /// <summary>Whoever clicks on for so many seconds means what lies there now.</summary>
    private const double longestHammering = 0.8;

    /// <summary>Whoever has counted or turned pages goes past the end for longer.</summary>
    private const double longestCounting = 2;

    /// <summary>How many have followed each other. The second and the third belong to the first; whoever clicks on after that means each.</summary>
    private int inRow;
    private double lastAt = double.NegativeInfinity;

    /// <summary>Who heard the last click that was meant, and when.</summary>
    private Node? heard;
    private double heardAt = double.NegativeInfinity;

    /// <summary>Until then a click may be the rest of a double one that began too early.</summary>
    private double tooEarlyUntil = double.NegativeInfinity;

    /// <summary>With that click he counted, or turned pages.</summary>
    private bool isCounting;

    /// <summary>What the last click has taken away may have covered it.</summary>
    private double SeenFrom(Button button) => Math.Max(heardAt, button.ShownAt) + Pointer.TimeToSee;

    /// <summary>Whatever hears touches alone takes one for a click.</summary>
    private static bool CountsEachClick(Node? node)
    {
        for (int i = 0; node is not null && i < node.Components.Count; i++)
            if (node.Components[i] is IClickable { EachClick: false })
                return false;
        return node is not null;
    }
}
