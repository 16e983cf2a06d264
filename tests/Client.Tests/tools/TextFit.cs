using System.Numerics;
using Engine;

namespace Client.Tests.tools;

/// <summary>Finds texts that reach beyond the panel on which they stand or have no room for all their lines, and those that nobody can read.</summary>
internal static class TextFit
{
    /// <summary>Hidden texts count, too: they will be shown in the same place.</summary>
    public static IEnumerable<string> FindOverflows(Stage stage)
    {
        foreach (var label in stage.Root.GetAllBelow<Label>(hiddenToo: true))
        {
            if (label.Text.Length == 0 || !IsSeen(label.Node))
                continue;
            var panel = PanelOf(label.Node);
            // What is hidden may get its size only when it is shown.
            if (panel != null && panel.Width > 0 && !Fits(label, panel))
                yield return $"{label.Node} '{label.Text}' reaches beyond '{panel.Name}'";
        }
    }

    /// <summary>Texts with more lines than there is room for, hidden ones too.</summary>
    public static IEnumerable<string> FindTooManyLines(Stage stage)
    {
        foreach (var label in stage.Root.GetAllBelow<Label>(hiddenToo: true))
        {
            float room = label.Node.Rect.Height;
            if (label.LineCount > 1 && room > 0 && label.TextArea.Height > room + allowed)
                yield return $"{label.Node} '{label.Text}' takes {label.TextArea.Height:0} where there is room for {room:0}";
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
            if (image != null && image.Enabled)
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
