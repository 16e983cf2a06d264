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
        card = canvas.Context;
        float scale = Math.Min(width / DesignSize.X, height / DesignSize.Y);
        painter.Begin(canvas, new SKMatrix(scale, 0, width / 2, 0, scale, height / 2, 0, 0, 1));
        DrawAll();
        painter.End();
        Assets.Pixels.Tidy();
    }

    /// <summary>
    /// What is on the stage now as a picture. A routine that waits for the end of the frame gets the finished one.
    /// </summary>
    /// <param name="sharpness">Pixels for each unit. A backdrop that is blurred anyway needs few.</param>
    /// <param name="blur">Units by which everything runs into each other.</param>
    public Picture TakePicture(float sharpness = Picture.PixelsPerUnit, float blur = 0)
    {
        var size = new SKImageInfo(
            (int)(DesignSize.X * sharpness),
            (int)(DesignSize.Y * sharpness),
            SKColorType.Rgba8888,
            SKAlphaType.Premul
        );
        using var taken = new SKBitmap(size);
        // Drawn on the graphics card, where most pictures lie alone: to fetch the result takes far less time than to fetch each of them.
        using (var surface = card is null ? SKSurface.Create(size) : SKSurface.Create(card, true, size))
        {
            surface.Canvas.Clear(SKColors.Black);
            Draw(surface.Canvas, size.Width, size.Height);
            surface.ReadPixels(size, taken.GetPixels(), taken.RowBytes, 0, 0);
        }
        return new Picture("frame", FrostedGlass.Blurred(taken, blur * sharpness));
    }

    /// <summary>
    /// Whether anything looks so different from the last time that this was true that it should be drawn again. Slow movement counts when it
    /// has come far enough to be seen, and when it has come to rest.
    /// </summary>
    public bool LooksChanged()
    {
        var before = looks;
        looks = LookAtAll();
        hasLooked =
            looks != drawn
            && (
                looks.Things != drawn.Things
                || looks == before
                || painter.Motion.IsSeen(Assets.UsualShare * Picture.PixelsPerUnit, Clock.Real - drawnAt)
            );
        if (!hasLooked)
            return false;
        (drawn, drawnAt) = (looks, Clock.Real);
        painter.Motion.Draw();
        return true;
    }

    /// <inheritdoc cref="Painter.FirstPictures"/>
    internal IEnumerable<Action<SKCanvas, SKImage>> FirstPictures => painter.FirstPictures;

    /// <inheritdoc cref="Painter.FirstShapes"/>
    internal IEnumerable<Action<SKCanvas>> FirstShapes => painter.FirstShapes;

    /// <summary>On which the stage was drawn last; null where there is none.</summary>
    private GRRecordingContext? card;

    private Looks looks;

    /// <summary>What was drawn last, and the second in which it was.</summary>
    private Looks drawn;
    private double drawnAt;
    private bool hasLooked;

    private Looks LookAtAll()
    {
        LayOut();
        CollectIfChanged();
        Assets.SettleNewcomers();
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
            if (entry.Gradient is not null)
                painter.BeginTint(entry.Gradient);
            Draw(entry.Graphic);
            if (entry.Gradient is not null)
                painter.EndTint(entry.Gradient);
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

    /// <summary>Small controls answer as if they were this wide and high: a finger or a hurried mouse needs it.</summary>
    private const float leastTapSize = 36;

    /// <summary>
    /// The topmost tappable thing at a point: what was drawn last is asked first. Beside a small control it is still that control, unless
    /// another one lies there. Nothing lies beside the view: no backdrop covers what waits there for its turn.
    /// </summary>
    public Node? HitTest(Vector2 point)
    {
        if (!Root.Covers(point))
            return null;
        LayOut();
        CollectIfChanged();
        var entries = drawList.Entries;
        Node? near = null;
        float nearest = float.MaxValue;
        for (int i = entries.Length - 1; i >= 0; i--)
        {
            var node = entries[i].Graphic.Node;
            if (IsHit(entries[i], point))
                return near == null || node.GetAbove<Control>() != null ? node : near;
            if (IsBeside(entries[i], point) && Vector2.DistanceSquared(node.StagePosition, point) is var distance && distance < nearest)
                (near, nearest) = (node, distance);
        }
        return near;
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

    private static bool IsBeside(in DrawList.Entry entry, Vector2 point)
    {
        var node = entry.Graphic.Node;
        return entry.Graphic.Tappable
            && node.Get<Control>() is { Answers: true }
            && node.IsNear(point, leastTapSize)
            && IsInside(entry.Mask, point)
            && CatchesTaps(node);
    }

    private static bool IsInside(Mask? mask, Vector2 point)
    {
        for (; mask is not null; mask = mask.Outer)
            if (!mask.LetsThrough(point))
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
