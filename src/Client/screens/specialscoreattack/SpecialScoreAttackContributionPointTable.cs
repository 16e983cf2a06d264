using Orvane.UI;
using Orvane.Util;

/// <summary>The steps that all players climb together.</summary>
public sealed class SpecialScoreAttackContributionPointTable : TableViewController<SpecialScoreAttackContributionPointCellItemData>
{
    /// <param name="index">The step that is shown first.</param>
    public void Initialize(List<SpecialScoreAttackContributionPointCellItemData> items, int index)
    {
        Initialize(items, fixedPosition: true);
        SetPlayerPosition(index);
    }

    public void SetPlayerPosition(int index) => setFirstVerticalPosition(OffsetOf(index));

    /// <summary>Comes to rest on a step.</summary>
    public void SetPosition(int index)
    {
        float offset = Math.Clamp(OffsetOf(index), 0, Math.Max(0, CachedScrollRect.Content.Height - Node.Height));
        if (CachedScrollRect.Content.Position.Y != offset)
            setFirstVerticalPosition(offset);
    }

    /// <summary>How many steps are drawn now.</summary>
    public int CellsCount() => Cells.Count;

    /// <summary>The step whose middle lies between two heights on the stage; null when there is none.</summary>
    public SpecialScoreAttackContributionPointCellItemData? GetDrawCell(float upReferenceY, float downReferenceY)
    {
        TableViewCell<SpecialScoreAttackContributionPointCellItemData>? read = Cells.FirstOrDefault(cell =>
            cell.Node.Active && cell.WorldCenter.Y >= downReferenceY && cell.WorldCenter.Y <= upReferenceY
        );
        if (read != null)
            return tableData[read.DataIndex];
        // While it scrolls, the lines may lie between two of them.
        Utils.Log("表示するセルが存在しない");
        return null;
    }

    private float OffsetOf(int index) => (GetCellHeightAtIndex(index) + spacingHeight) * index;
}

public sealed class SpecialScoreAttackContributionPointCellItemData
{
    public int _pointNum;

    public Action<int>? _onClickCell;
}

public sealed class SpecialScoreAttackContributionPointCellItem : TableViewCell<SpecialScoreAttackContributionPointCellItemData>
{
    public override void UpdateContent(SpecialScoreAttackContributionPointCellItemData itemData)
    {
        data = itemData;
        _pointText.Text = $"{itemData._pointNum:#,0}pt";
    }

    public void OnClickCell() => data._onClickCell?.Invoke(data._pointNum);

    [Bound]
    private Label _pointText = null!;

    private SpecialScoreAttackContributionPointCellItemData data = null!;
}
