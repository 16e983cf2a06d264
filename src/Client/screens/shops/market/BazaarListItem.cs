using System.Globalization;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

public sealed class BazaarListItemData
{
    public required BazaarItem item;

    /// <summary>Asked whenever the row is drawn or tapped.</summary>
    public required Func<bool> isActive;

    public required Action onClick;
    public required Action onClickDetailButton;

    public ItemMasterVO itemMaster => item.itemMaster;

    public int exhibitNum => item.exhibitNum;
}

/// <summary>A crate on the market: a thing, how many are on offer, and how many the player could sell.</summary>
public sealed class BazaarListItem : TableViewCell<BazaarListItemData>
{
    public const int ITEM_ICON_SIZE = 64;

    public override void UpdateContent(BazaarListItemData itemData)
    {
        listItemData = itemData;
        var item = itemData.itemMaster;
        _itemBlack.Active = !itemData.isActive();
        _itemIcon.Initialize(item.code, ITEM_ICON_SIZE, 0);
        _itemNameText.Text = item.name;
        _weaponIconGO.Active = item.kind == (int)ItemMasterVO.ITEM_KIND.KEYRING;
        _exhibitNumText.Text = itemData.exhibitNum.ToString(CultureInfo.InvariantCulture);
        _haveNumText.Text = item.have_num_in_bazaar.ToString(CultureInfo.InvariantCulture);
    }

    public void OnClick()
    {
        if (listItemData.isActive())
            listItemData.onClick();
    }

    public void OnClickDetailButton()
    {
        if (listItemData.isActive())
            listItemData.onClickDetailButton();
    }

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _exhibitNumText = null!,
        _haveNumText = null!;

    /// <summary>Marks key rings.</summary>
    [Bound]
    private Node _weaponIconGO = null!;

    /// <summary>Lies over a row that leads nowhere now, its detail button too.</summary>
    [Bound]
    private Node _itemBlack = null!;

    private BazaarListItemData listItemData = null!;
}
