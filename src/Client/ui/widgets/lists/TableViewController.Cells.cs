namespace Orvane.UI;

// Where the records lie, and which of them have a cell. A line is a row of a list or grid, or a column of a list that runs to the right.
public abstract partial class TableViewController<T>
{
    /// <summary>A grid keeps the next row ready, since it comes into view many cells at a time.</summary>
    private const float gridReserve = 100;

    /// <summary>Each line's distance from the content's beginning, and at the end the one where the next would begin.</summary>
    private readonly List<float> lineStarts = [0];

    /// <summary>A row that fails leaves the others, and the window that they are in, alone.</summary>
    private Action<TableViewCell<T>>? fill;

    private int CellsInLine => isGrid ? Math.Max(1, constraintCount) : 1;

    private float Spacing => IsDown ? spacingHeight : spacingWidth;

    private void Measure()
    {
        int lines = (tableData.Count + CellsInLine - 1) / CellsInLine;
        var (before, after) = IsDown ? (padding.Z, padding.W) : (padding.X, padding.Y);
        lineStarts.Clear();
        lineStarts.Add(before);
        for (int line = 0; line < lines; line++)
            lineStarts.Add(lineStarts[line] + (IsDown ? CellHeightAtIndex(line) : CellWidthAtIndex(line)) + Spacing);
        float length = lineStarts[^1] - (lines > 0 ? Spacing : 0) + after;
        if (IsDown)
            Content.Height = length;
        else
            Content.Width = length;
    }

    /// <summary>Sees to it that every record in view has a cell.</summary>
    private void Cover(bool refresh)
    {
        var (from, to) = RangeInView();
        int first = FirstLineBehind(from) * CellsInLine;
        if (refresh || Cells.First is not { } shown || Math.Abs(first - shown.Value.DataIndex) >= Cells.Count)
            BindAll(first);
        else
            Turn(first);
        for (int next = first + Cells.Count; next < tableData.Count && lineStarts[next / CellsInLine] <= to; next++)
            CreateCell(next);
    }

    /// <summary>The part of the content that is to be covered, as distances from its beginning.</summary>
    private (float From, float To) RangeInView()
    {
        var size = Node.Size;
        return IsDown
            ? (Content.Position.Y - visibleRectPadding.Z, Content.Position.Y + size.Y + visibleRectPadding.W + (isGrid ? gridReserve : 0))
            : (-Content.Position.X - visibleRectPadding.X, -Content.Position.X + size.X + visibleRectPadding.Y);
    }

    /// <summary>The first line that does not end before that distance.</summary>
    private int FirstLineBehind(float distance)
    {
        int place = lineStarts.BinarySearch(distance);
        int line = place >= 0 ? place : ~place - 1;
        if (line >= 0 && line + 1 < lineStarts.Count && lineStarts[line + 1] - Spacing < distance)
            line++;
        return Math.Clamp(line, 0, Math.Max(0, lineStarts.Count - 2));
    }

    private void BindAll(int first)
    {
        for (var cell = Cells.First; cell is not null; cell = cell.Next)
            Bind(cell.Value, first++);
    }

    /// <summary>Takes cells from one end to the other until they begin at a record.</summary>
    private void Turn(int first)
    {
        while (Cells.First!.Value.DataIndex < first)
        {
            var moved = Cells.First;
            int next = Cells.Last!.Value.DataIndex + 1;
            Cells.RemoveFirst();
            Cells.AddLast(moved);
            Bind(moved.Value, next);
        }
        while (Cells.First!.Value.DataIndex > first)
        {
            var moved = Cells.Last!;
            int next = Cells.First.Value.DataIndex - 1;
            Cells.RemoveLast();
            Cells.AddFirst(moved);
            Bind(moved.Value, next);
        }
    }

    private void CreateCell(int index)
    {
        var copy = cellBase.Copy(cellBase.Parent);
        var (min, max) = copy.Anchors;
        copy.Anchors = (isGrid, IsDown) switch
        {
            (true, _) => (new(0, 1), new(0, 1)),
            (_, true) => (min with { Y = 1 }, max with { Y = 1 }),
            _ => (min with { X = 0 }, max with { X = 0 }),
        };
        var cell = copy.Get<TableViewCell<T>>()!;
        Cells.AddLast(cell);
        Bind(cell, index);
    }

    private void Bind(TableViewCell<T> cell, int index)
    {
        cell.DataIndex = index;
        bool isRecord = index >= 0 && index < tableData.Count;
        cell.Node.Active = isRecord;
        if (!isRecord)
            return;
        int failures = Stage.Failures;
        Stage.Guard(cell, fill ??= cell => cell.UpdateContent(tableData[cell.DataIndex]));
        // Half filled, it would still tell of the record before.
        if (Stage.Failures > failures)
            cell.Node.Active = false;
        cell.Node.Size = new(CellWidthAtIndex(index), CellHeightAtIndex(index));
        Place(cell, index);
    }

    private void Place(TableViewCell<T> cell, int index)
    {
        float start = lineStarts[index / CellsInLine];
        if (isGrid)
            cell.Left = new(padding.X + index % CellsInLine * (CellWidthAtIndex(0) + spacingWidth), 0);
        if (IsDown)
            cell.Top = new(cell.Node.Position.X, -start);
        else
            cell.Left = new(start, cell.Node.Position.Y);
    }
}
