namespace Scenes.Shared.BuildingList;

// The order of the pieces, and the two buttons that change it.
public partial class BuildingWindow<T>
{
    /// <summary>The orders between which the button changes; none leaves it without effect.</summary>
    protected virtual SORT_TYPE[] sortTypeList => [];

    public void OnClickSortButton()
    {
        if (sortTypeList.Length == 0)
            return;
        sortType = sortTypeList[(Array.IndexOf(sortTypeList, sortType) + 1) % sortTypeList.Length];
        UpdateSortLabel();
        UpdateDatas();
    }

    public void OnClickAscending()
    {
        isSortAscending = !isSortAscending;
        UpdateSortLabel();
        UpdateDatas();
    }

    protected static readonly Dictionary<SORT_TYPE, string> SortTypeToLabel = new()
    {
        [SORT_TYPE.ID] = "入手順",
        [SORT_TYPE.COST] = "Cost順",
        [SORT_TYPE.PRICE] = "価格順",
    };

    /// <summary>The order to begin with.</summary>
    protected void SortBy(SORT_TYPE type) => sortType = type;

    /// <summary>What matters more than the order that the player has chosen.</summary>
    protected abstract IOrderedEnumerable<T> FirstSort(IEnumerable<T> rows);

    [Bound]
    private Label _sortLabelText = null!;

    [Bound]
    private Node _ascendingGO = null!,
        _decendingGO = null!;

    private SORT_TYPE sortType = SORT_TYPE.ID;
    private bool isSortAscending;

    private void UpdateSortLabel()
    {
        _sortLabelText.Text = SortTypeToLabel.GetValueOrDefault(sortType, "");
        _ascendingGO.Active = isSortAscending;
        _decendingGO.Active = !isSortAscending;
    }

    /// <summary>Themes keep their places: only the pieces of the open one are sorted.</summary>
    private List<T> Sort(List<T> rows)
    {
        int first = isThemeMode ? rows.FindIndex(row => row.themeCode == themeCode) + 1 : 0;
        var pieces = rows.Skip(first).TakeWhile(static row => row.themeCode.Length == 0).ToList();
        return [.. rows.Take(first), .. SortPieces(pieces), .. rows.Skip(first + pieces.Count)];
    }

    private IEnumerable<T> SortPieces(List<T> pieces)
    {
        Func<T, int>? key = sortType switch
        {
            SORT_TYPE.ID => static row => row.itemId,
            SORT_TYPE.COST => static row => row.itemMaster.gardenObjectMaster!.cost,
            SORT_TYPE.PRICE => static row => row.itemMaster.gardenObjectMaster!.price,
            _ => null,
        };
        return key is null ? pieces
            : isSortAscending ? FirstSort(pieces).ThenBy(key)
            : FirstSort(pieces).ThenByDescending(key);
    }
}
