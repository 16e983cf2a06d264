using Orvane.UI;

namespace Scenes.Common;

/// <summary>What so many points give, whatever record tells it: each list derives a row for its own.</summary>
/// <param name="totalPoint">From here on it is given.</param>
/// <param name="repeatPoint">Above 0 for the reward that comes again with every so many points more.</param>
/// <param name="points">How far the player has come.</param>
public abstract class PointRewardListItemData(long totalPoint, long repeatPoint, IEnumerable<(string Item, int Amount)> items, long points)
{
    /// <summary>What comes again is never all received.</summary>
    public readonly bool received = repeatPoint == 0 && points >= totalPoint;

    public long TotalPoint { get; } = totalPoint;

    public long RepeatPoint { get; } = repeatPoint;

    public IEnumerable<(string Item, int Amount)> Items { get; } = items;
}

/// <summary>One row of such a list; <c>parts/rewards/PointReward</c> is how it looks.</summary>
public abstract class PointRewardListItem<T> : TableViewCell<T>
    where T : PointRewardListItemData
{
    public override void UpdateContent(T itemData)
    {
        bool repeats = itemData.RepeatPoint != 0;
        _orLaterPointGO.Active = repeats;
        _arrivalPointGO.Active = !repeats;
        _orLaterPointText.Text = $"{itemData.RepeatPoint:#,0}";
        _arrivalPointText.Text = $"{itemData.TotalPoint:#,0}";
        _rewards.Fill(itemData.Items);
        _blackCoverGO.Active = itemData.received;
    }

    [Bound]
    private Node _orLaterPointGO = null!,
        _arrivalPointGO = null!,
        _blackCoverGO = null!;

    [Bound]
    private Label _orLaterPointText = null!,
        _arrivalPointText = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}

public abstract class PointRewardScrollView<T> : TableViewController<T>
    where T : PointRewardListItemData
{
    /// <summary>The smallest first, those that come again last, and the newest of those that the player has at the top.</summary>
    public void Fill(IEnumerable<T> rewards)
    {
        Initialize([.. rewards.OrderBy(static row => row.RepeatPoint).ThenBy(static row => row.TotalPoint)], fixedPosition: true);
        SetPlayerPosition(tableData.Count(static row => row.received));
    }

    /// <summary>As a ladder: the smallest at its foot, where the list opens, and on top those that come again.</summary>
    public void FillAsLadder(IEnumerable<T> rewards)
    {
        Initialize([.. rewards.OrderByDescending(static row => row.RepeatPoint).ThenByDescending(static row => row.TotalPoint)]);
        FixContentToEnd();
    }

    /// <summary>Shows the list from one row on; 1 is the first.</summary>
    public void SetPlayerPosition(int row) => setFirstVerticalPosition(Math.Max(0, (GetCellHeightAtIndex(0) + spacingHeight) * (row - 1)));

    /// <summary>Shows the rows again where the list stands.</summary>
    public void SetUpdateContents() => UpdateContents();
}
