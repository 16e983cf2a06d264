using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>Fills a list with a line for each value that is not zero, or with the special effects of a weapon.</summary>
public sealed partial class StatusListItemCreater : Component
{
    /// <summary>The lines made since the last <see cref="Clear"/>.</summary>
    public List<StatusListItem> statusListItems { get; } = [];

    /// <param name="statusVO">Nothing leaves the list empty.</param>
    /// <param name="limit">How many lines there is room for; 0 for all.</param>
    public void Create(StatusVO? statusVO, int limit = 0)
    {
        Clear();
        if (statusVO is null)
            return;
        var statuses = new List<StatusVO.KIND>();
        var resistances = new List<StatusVO.ATTR_REGIST_KIND>();
        Collect(statusVO, limit, statuses, resistances);
        foreach (var kind in statuses.OrderBy(kind => Array.IndexOf(displayOrder, kind)))
            AddLine().SetStatus(kind, statusVO.GetStatus(kind), 0);
        foreach (var kind in resistances)
            AddLine().SetAttrRegist(kind, statusVO.GetAttrRegistStatus(kind), 0);
    }

    /// <summary>The values after a change, with badges for what changes.</summary>
    public void CreateWithDiff(StatusVO? statusVO, StatusVO? diffStatusVO, int limit = 0)
    {
        Clear();
        if (statusVO is null || diffStatusVO is null)
            return;
        foreach (var kind in Enum.GetValues<StatusVO.KIND>())
        {
            int difference = diffStatusVO.GetStatus(kind);
            int value = statusVO.GetStatus(kind) + difference;
            if (value == 0 && difference == 0)
                continue;
            AddLine().SetStatus(kind, value, difference);
            if (statusListItems.Count == limit)
                return;
        }
        foreach (var kind in Enum.GetValues<StatusVO.ATTR_REGIST_KIND>())
        {
            int difference = diffStatusVO.GetAttrRegistStatus(kind);
            int value = statusVO.GetAttrRegistStatus(kind) + difference;
            if (value == 0 && difference == 0)
                continue;
            AddLine().SetAttrRegist(kind, value, difference);
            if (statusListItems.Count == limit)
                return;
        }
    }

    /// <summary>Lines of plain text.</summary>
    public void InsertDiscription(IEnumerable<string> labels)
    {
        Clear();
        foreach (string label in labels)
            AddLine().SetLabel(label);
    }

    public void Clear()
    {
        _listItemParent.ClearChildren();
        statusListItems.Clear();
    }

    /// <summary>Lets the lines fill the list's width.</summary>
    /// <param name="columns">How many stand side by side; 0 for as many as before.</param>
    public void SetGridLayoutGroup(int columns = 0)
    {
        if (!_listItemParent.Has<Grid>(out var grid) || Math.Max(columns, grid.Columns) == 0)
            return;
        if (columns > 0)
            grid.Columns = columns;
        grid.Cell = grid.Cell with { X = (_listItemParent.Width - grid.Spacing * (grid.Columns - 1)) / grid.Columns };
    }

    /// <summary>Critical hits stand before double ones, and counters before what is withstood.</summary>
    private static readonly StatusVO.KIND[] displayOrder =
    [
        StatusVO.KIND.HP,
        StatusVO.KIND.MP,
        StatusVO.KIND.OFFENCE,
        StatusVO.KIND.DEFENCE,
        StatusVO.KIND.PHYSICAL_OFFENCE,
        StatusVO.KIND.MAGICAL_OFFENCE,
        StatusVO.KIND.PHYSICAL_DEFENCE,
        StatusVO.KIND.MAGICAL_DEFENCE,
        StatusVO.KIND.MIND,
        StatusVO.KIND.AGI,
        StatusVO.KIND.CRT,
        StatusVO.KIND.DOUBLE_RATIO,
        StatusVO.KIND.COUNTER_RATIO,
        StatusVO.KIND.POISON_REGIST,
        StatusVO.KIND.STUN_REGIST,
        StatusVO.KIND.SILENCE_RESISTANCE_RATIO,
        StatusVO.KIND.HATE_INC_RATIO,
        StatusVO.KIND.HATE_DEC_RATIO,
        StatusVO.KIND.ATB_ADJUST_RATIO,
    ];

    [Bound]
    private Node _listItemParent = null!;

    /// <summary>A line of its own, where the usual one does not fit.</summary>
    [Bound(Optional = true)]
    private Template? _statusLine;

    private StatusListItem AddLine()
    {
        var line = _statusLine is null ? Dialogs.New<StatusListItem>(_listItemParent) : _statusLine.Create<StatusListItem>(_listItemParent);
        statusListItems.Add(line);
        return line;
    }

    /// <summary>Against the limit count the values that are there, and every resistance that is looked at.</summary>
    private static void Collect(StatusVO status, int limit, List<StatusVO.KIND> statuses, List<StatusVO.ATTR_REGIST_KIND> resistances)
    {
        int count = 0;
        foreach (var kind in Enum.GetValues<StatusVO.KIND>())
        {
            if (status.GetStatus(kind) == 0)
                continue;
            statuses.Add(kind);
            if (++count == limit)
                return;
        }
        foreach (var kind in Enum.GetValues<StatusVO.ATTR_REGIST_KIND>())
        {
            if (status.GetAttrRegistStatus(kind) != 0)
                resistances.Add(kind);
            if (++count == limit)
                return;
        }
    }
}
