using System.Numerics;
using SkiaSharp;

namespace Engine;

public sealed partial class Stage
{
    /// <summary>The drawing layers from back to front. Objects name theirs; what names none, or an unknown one, lies in "Default".</summary>
    public IList<string> Layers => drawList.Layers;

    /// <summary>Draws everything that is shown. The design area fills the canvas as far as its proportions allow.</summary>
    public void Draw(SKCanvas canvas, float width, float height)
    {
        if (!hasLooked)
            LookAtAll();
        hasLooked = false;
        float scale = Math.Min(width / DesignSize.X, height / DesignSize.Y);
        painter.Begin(canvas, new SKMatrix(scale, 0, width / 2, 0, scale, height / 2, 0, 0, 1));
        DrawAll();
        painter.End();
        Assets.Pixels.Tidy();
    }

    /// <summary>Whether anything would look different from the last time that this was asked: otherwise it need not be drawn again.</summary>
    public bool LooksChanged()
    {
        ulong before = looks;
        looks = LookAtAll();
        return hasLooked = looks != before;
    }

    private ulong looks;
    private bool hasLooked;

    private ulong LookAtAll()
    {
        LayOut();
        CollectIfChanged();
        painter.BeginLook();
        DrawAll();
        return painter.EndLook();
    }

    private void DrawAll()
    {
        foreach (ref readonly var entry in drawList.Entries)
        {
            float opacity = entry.Graphic.Node.WorldOpacity;
            if (opacity <= 0)
                continue;
            painter.Take(entry, opacity);
            Draw(entry.Graphic);
        }
    }

    private void Draw(Graphic graphic)
    {
        try
        {
            graphic.Draw(painter);
        }
        catch (Exception failure)
        {
            painter.Abandon();
            ReportOnce(graphic, failure);
        }
    }

    internal TextLayouts Texts { get; } = new();

    private readonly DrawList drawList = new();
    private readonly Painter painter;
    private bool isTreeChanged = true;

    internal void TreeChanged() => isTreeChanged = true;

    /// <summary>The topmost tappable thing at a point: what was drawn last is asked first.</summary>
    internal Node? HitTest(Vector2 point)
    {
        LayOut();
        CollectIfChanged();
        var entries = drawList.Entries;
        for (int i = entries.Length - 1; i >= 0; i--)
            if (IsHit(entries[i], point))
                return entries[i].Graphic.Node;
        return null;
    }

    /// <summary>All tappable objects at a point, the topmost first: where something can be dropped.</summary>
    public List<Node> ObjectsAt(Vector2 point)
    {
        LayOut();
        CollectIfChanged();
        var found = new List<Node>();
        var entries = drawList.Entries;
        for (int i = entries.Length - 1; i >= 0; i--)
            if (IsHit(entries[i], point) && !found.Contains(entries[i].Graphic.Node))
                found.Add(entries[i].Graphic.Node);
        return found;
    }

    private static bool IsHit(in DrawList.Entry entry, Vector2 point)
    {
        var node = entry.Graphic.Node;
        return entry.Graphic.Tappable && node.Covers(point) && IsInside(entry.Mask, point) && CatchesTaps(node);
    }

    private static bool IsInside(Mask? mask, Vector2 point)
    {
        for (; mask is not null; mask = mask.Outer)
            if (!mask.Node.Covers(point))
                return false;
        return true;
    }

    private static bool CatchesTaps(Node? node)
    {
        for (; node is not null; node = node.Parent)
            if (!node.CatchesTaps)
                return false;
        return true;
    }

    private void CollectIfChanged()
    {
        if (!isTreeChanged)
            return;
        isTreeChanged = false;
        drawList.Collect(Root);
    }
}
