using System.Numerics;

namespace Scenes.World;

/// <summary>Points from the edge of the view to areas that the player has moved out of it and that ask for him.</summary>
public sealed class WorldOutDisplayCursor : Component
{
    public Node mapRT => _mapRt;

    /// <summary>Begins anew with the areas of another map.</summary>
    public void Initialize(List<WorldAreaSymbol> symbols)
    {
        foreach (var cursor in cursorDic.Values)
            cursor.Destroy();
        cursorDic.Clear();
        foreach (var symbol in symbols)
        {
            cursorDic[symbol] = _cursorRootGO.Copy(_cursourParent);
            UpdateCursorIcon(symbol);
        }
    }

    /// <summary>Takes over the marks that the area has now.</summary>
    public void UpdateCursorIcon(WorldAreaSymbol symbol)
    {
        var marks = cursorDic[symbol].Find("Marks", hiddenToo: true)!;
        marks.ClearChildren();
        foreach (var mark in symbol.GetMentionIconGOList())
        {
            var copy = mark.Copy(marks);
            copy.Anchors = (new(0.5f), new(0.5f));
            copy.Pivot = new(0.5f);
            copy.Position = Vector2.Zero;
            copy.ClearChildren();
        }
        cursorDic[symbol].Active = false;
    }

    public void Show() => _cursourParent.Active = true;

    public void Hide() => _cursourParent.Active = false;

    protected override void OnUpdate()
    {
        if (!_cursourParent.Active)
            return;
        foreach (var (symbol, cursor) in cursorDic)
            if (symbol != null)
                Place(symbol, cursor);
    }

    // The part of the view in which a pointer may stand.
    private static readonly Vector2 lowest = new(0.05f, 0.15f);
    private static readonly Vector2 highest = new(0.95f, 0.8f);

    [Bound]
    private Node _cursourParent = null!;

    [Bound]
    private Node _cursorRootGO = null!;

    [Bound]
    private Node _mapRt = null!;

    private readonly Dictionary<WorldAreaSymbol, Node> cursorDic = [];

    private void Place(WorldAreaSymbol symbol, Node cursor)
    {
        var view = _cursourParent.Rect;
        var size = new Vector2(view.Width, view.Height);
        var corner = new Vector2(view.Left, view.Bottom);
        var place = _cursourParent.FromStage(symbol.Node.StagePosition);
        var share = (place - corner) / size;
        bool isSeen = share is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
        cursor.Active = !isSeen && symbol.HasMarks;
        if (!cursor.Active)
            return;
        cursor.LocalPosition = corner + Vector2.Clamp(share, lowest, highest) * size;
        var way = place - cursor.LocalPosition;
        cursor.Find("Arrow")!.Turn = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
    }
}
