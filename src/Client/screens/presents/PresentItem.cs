/*
 * Draws one row of the present list, for those still waiting and those already taken alike. The
 * scroll view hands each cell a PresentItemData, which pairs the present with the callback for
 * taking it, so the cell needs no knowledge of the dialog.
 */
using System.Globalization;
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

public sealed record PresentItemData(PresentVO presentVO, Action<PresentVO> onReceive);

public sealed class PresentBoxScrollView : TableViewController<PresentItemData>;

/// <summary>One present: what it is, who sent it and why, and how long it waits or when it was taken.</summary>
public sealed class PresentItem : TableViewCell<PresentItemData>
{
    public override void UpdateContent(PresentItemData itemData)
    {
        // Kept for OnReceive, which must act on the present that the cell shows now.
        data = itemData;
        var present = itemData.presentVO;
        // A present without an item in the master data goes by the name that came with it.
        _nameText.Text = present.itemMasterVO?.name ?? present.attach_name;
        _amountText.Text = "×" + present.attach_num.ToString(CultureInfo.InvariantCulture).ToFullWidth();
        _subjectText.Text = present.subject;
        _expiredAtText.Text = present.time_limit_words;
        _acceptContainer.Active = present.CanReceive;
        _receivedContainer.Active = !present.CanReceive;
        // Written only for presents already taken; for the others the label's container has just
        // been switched off.
        if (!present.CanReceive)
            _receivedAtText.Text = present.receivedAt.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);
        _itemIconComponent.Initialize(present.attach_code, _itemIconContainer.Width, itemNum: 0);
    }

    public void OnReceive() => data.onReceive(data.presentVO);

    [Bound]
    private Label _nameText = null!,
        _amountText = null!,
        _subjectText = null!,
        _expiredAtText = null!,
        _receivedAtText = null!;

    [Bound]
    private Node _itemIconContainer = null!,
        _acceptContainer = null!,
        _receivedContainer = null!;

    [Bound]
    private ItemIcon _itemIconComponent = null!;

    private PresentItemData data = null!;
}
