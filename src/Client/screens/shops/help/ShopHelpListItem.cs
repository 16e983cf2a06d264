using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shop;

public sealed class ShopHelpListItemData
{
    public required ShopHelpMasterVO shopHelpMasterVO;
    public required Action onClick;
}

/// <summary>Something that shops take: how many the player has, and the button that leads to where it is earned.</summary>
public sealed class ShopHelpListItem : TableViewCell<ShopHelpListItemData>
{
    public override void UpdateContent(ShopHelpListItemData itemData)
    {
        data = itemData;
        var help = itemData.shopHelpMasterVO;
        _itemIcon.ShowWhenLoaded(help.full_icon_path);
        _haveNumText.Text = help.have_num.ToString("N0");
        _itemNameText.Text = help.item_name;
        _itemDescriptionText.Text = help.description;
        _buttonLabelText.Text = help.button_name;
    }

    public void OnClick() => data.onClick();

    /// <summary>A picture that is still on its way is not waited for.</summary>
    public void DisposeLoadSubscription() => _itemIcon.ExpectNothing();

    [Bound]
    private Image _itemIcon = null!;

    [Bound]
    private Label _haveNumText = null!,
        _itemNameText = null!,
        _itemDescriptionText = null!,
        _buttonLabelText = null!;

    private ShopHelpListItemData data = null!;
}

public sealed class ShopHelpListScrollView : TableViewController<ShopHelpListItemData>;
