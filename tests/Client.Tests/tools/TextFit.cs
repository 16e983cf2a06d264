using System.Numerics;
using Engine;

namespace Client.Tests.tools;

/// <summary>Finds texts that reach beyond the panel on which they stand, and those that nobody can read.</summary>
internal static class TextFit
{
    public static IEnumerable<string> FindOverflows(Stage stage)
    {
        foreach (var label in stage.Root.GetAllBelow<Label>())
        {
            if (!label.IsRunning || label.Text.Length == 0 || !IsSeen(label.Node))
                continue;
            var panel = PanelOf(label.Node);
            if (panel != null && !Fits(label, panel))
                yield return $"{label.Node} '{label.Text}' reaches beyond '{panel.Name}'";
        }
    }

    /// <summary>Letters that a scaled part has made smaller than the smallest size that there is.</summary>
    public static IEnumerable<string> FindTooSmall(Stage stage)
    {
        float smallest = stage.Styles.LetterSizes.Min() - rounding;
        foreach (var label in stage.Root.GetAllBelow<Label>())
        {
            if (!label.IsRunning || string.IsNullOrWhiteSpace(label.Text) || !IsSeen(label.Node))
                continue;
            float size = label.Size * (label.Node.ToStage(Vector2.UnitY) - label.Node.ToStage(Vector2.Zero)).Length();
            if (size > folded && size < smallest)
                yield return $"{label.Node} '{label.Text}' is only {size:0.##} high";
        }
    }

    /// <summary>Scales are written with two digits.</summary>
    private const float rounding = 0.15f;

    /// <summary>A part that has been scaled away shows nothing.</summary>
    private const float folded = 1;

    /// <summary>Letters have some air round them.</summary>
    private const float allowed = 3;

    private static bool IsSeen(Node node)
    {
        for (var above = node; above != null; above = above.Parent)
            if (above.Opacity <= 0)
                return false;
        return true;
    }

    /// <summary>The nearest picture above it. What a mask cuts off may be as long as it likes.</summary>
    private static Node? PanelOf(Node node)
    {
        for (var above = node.Parent; above != null; above = above.Parent)
        {
            if (above.Get<Mask>() != null)
                return null;
            var image = above.Get<Image>();
            if (image != null && image.IsRunning)
                return above;
        }
        return null;
    }

    private static bool Fits(Label label, Node panel)
    {
        var text = label.TextArea;
        var area = panel.Rect;
        // What hangs below a round button may be broader than it.
        var middle = panel.FromStage(label.Node.ToStage(new(0, (text.Top + text.Bottom) / 2)));
        if (middle.Y < Math.Min(area.Top, area.Bottom))
            return true;
        return IsInside(new(text.Left, text.Bottom)) && IsInside(new(text.Right, text.Top));

        bool IsInside(Vector2 corner)
        {
            var seen = panel.FromStage(label.Node.ToStage(corner));
            return seen.X >= area.Left - allowed && seen.X <= area.Right + allowed;
        }
    }
}
