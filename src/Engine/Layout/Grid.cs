using System.Numerics;

namespace Engine;

/// <summary>Children in rows of cells of one size, as many in a row as fit or as are asked for.</summary>
public sealed class Grid : LayoutGroup
{
    [Bound]
    public Vector2 Cell
    {
        get => cell;
        set => Change(ref cell, value);
    }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    [Bound]
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    /// <summary>The distance between rows; the one between columns is <see cref="LayoutGroup.Spacing"/>.</summary>
    [Bound]
    public float RowSpacing
    {
        get => rowSpacing;
        set => Change(ref rowSpacing, value);
    }

    protected override Vector2 Arrange(List<Node> children, Vector2 room)
    {
        int across = columns > 0 ? columns : Math.Max(1, (int)((room.X + Spacing) / (cell.X + Spacing)));
        int rows = (children.Count + across - 1) / across;
        int widest = Math.Min(across, children.Count);
        var size = new Vector2(Length(widest, cell.X, Spacing), Length(rows, cell.Y, rowSpacing));
        float left = Fit.HasFlag(Fit.Width) ? 0 : (room.X - size.X) * Align.X;
        float top = Fit.HasFlag(Fit.Height) ? 0 : (room.Y - size.Y) * (1 - Align.Y);
        for (int i = 0; i < children.Count; i++)
        {
            children[i].Size = cell;
            Place(children[i], left + i % across * (cell.X + Spacing), top + i / across * (cell.Y + rowSpacing));
        }
        return size;
    }

    private static float Length(int count, float size, float gap) => count == 0 ? 0 : count * size + (count - 1) * gap;

    private Vector2 cell = new(64);
    private int columns;
    private float rowSpacing;
}
