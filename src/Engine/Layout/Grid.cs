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

    /// <summary>Cells in a column; 0 for as many as are needed.</summary>
    [Bound]
    public int Rows
    {
        get => rows;
        set => Change(ref rows, value);
    }

    /// <summary>Where the first child stands.</summary>
    [Bound]
    public GridCorner Corner
    {
        get => corner;
        set => Change(ref corner, value);
    }

    /// <summary>Fills one column after the other instead of row by row.</summary>
    [Bound]
    public bool ByColumns
    {
        get => byColumns;
        set => Change(ref byColumns, value);
    }

    protected override Vector2 Arrange(List<Node> children, Vector2 room)
    {
        int count = children.Count;
        int inLine = byColumns
            ? CellsInLine(count, rows, columns, room.Y, cell.Y, rowSpacing)
            : CellsInLine(count, columns, rows, room.X, cell.X, Spacing);
        int lines = (count + inLine - 1) / inLine;
        int longest = Math.Min(inLine, count);
        var (across, down) = byColumns ? (lines, longest) : (longest, lines);
        var size = new Vector2(Length(across, cell.X, Spacing), Length(down, cell.Y, rowSpacing));
        float left = Fit.HasFlag(Fit.Width) ? 0 : (room.X - size.X) * Align.X;
        float top = Fit.HasFlag(Fit.Height) ? 0 : (room.Y - size.Y) * (1 - Align.Y);
        for (int i = 0; i < count; i++)
        {
            var (column, row) = byColumns ? (i / inLine, i % inLine) : (i % inLine, i / inLine);
            if (corner is GridCorner.UpperRight or GridCorner.LowerRight)
                column = across - 1 - column;
            if (corner is GridCorner.LowerLeft or GridCorner.LowerRight)
                row = down - 1 - row;
            children[i].Size = cell;
            Place(children[i], left + column * (cell.X + Spacing), top + row * (cell.Y + rowSpacing));
        }
        return size;
    }

    /// <summary>As many as are asked for, else as the other axis leaves, else as fit.</summary>
    private static int CellsInLine(int count, int asked, int lines, float room, float size, float gap) =>
        asked > 0 ? asked
        : lines > 0 ? Math.Max(1, (count + lines - 1) / lines)
        : Math.Max(1, (int)((room + gap) / (size + gap)));

    private static float Length(int count, float size, float gap) => count == 0 ? 0 : count * size + (count - 1) * gap;

    private Vector2 cell = new(64);
    private int columns;
    private int rows;
    private GridCorner corner;
    private bool byColumns;
    private float rowSpacing;
}

public enum GridCorner
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}
