using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Common;

public sealed class CommonPtRewardListItemData
{
    /// <summary>For the player's own points.</summary>
    public EventSectionRewardMasterVO? eventRewardMaster;

    /// <summary>For those of the alliance.</summary>
    public EventSectionRewardMasterVO? eventClanRewardMaster;

    public bool received;
}

/// <summary>What so many points give, once or again and again.</summary>
public sealed class CommonPtRewardListItem : TableViewCell<CommonPtRewardListItemData>
{
    public override void UpdateContent(CommonPtRewardListItemData itemData)
    {
        var reward = itemData.eventRewardMaster is { items: not null } own ? own : itemData.eventClanRewardMaster!;
        bool repeats = reward.repeat_point != 0;
        _orLaterPointGO.Active = repeats;
        _arrivalPointGO.Active = !repeats;
        _orLaterPointText.Text = reward.repeat_point.NumberWithDelimiter();
        _arrivalPointText.Text = reward.total_point.NumberWithDelimiter();
        _rewards.Fill(reward.items.Select(item => (item.item_code, item.amount)));
        _blackCoverGO.Active = itemData.received;
    }

    [Bound(Below = true)]
    private Node _orLaterPointGO = null!,
        _arrivalPointGO = null!,
        _blackCoverGO = null!;

    [Bound(Below = true)]
    private Label _orLaterPointText = null!,
        _arrivalPointText = null!;

    [Bound(Below = true)]
    private RewardStrip _rewards = null!;
}

public sealed class CommonPtRewardScrollView : TableViewController<CommonPtRewardListItemData>
{
    /// <summary>Shows the list from one row on; 1 is the first.</summary>
    public void SetPlayerPosition(int row) => setFirstVerticalPosition(Math.Max(0, (GetCellHeightAtIndex(0) + spacingHeight) * (row - 1)));

    /// <summary>Shows the rows again where the list stands.</summary>
    public void SetUpdateContents() => UpdateContents();
}
