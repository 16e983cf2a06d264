/*
 * Shows a reward item through an ItemIcon and remembers its code in SetData, so that a tap can
 * open the item's details.
 */
using Orvane.Core;
using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Scenes.Common;

/// <summary>One thing of a reward. A tap tells more about it.</summary>
public sealed class CommonRewardItemIcon : Component
{
    /// <summary>
    /// Created on first use and kept, so repeated SetData calls fill the same icon.
    /// </summary>
    public ItemIcon itemIcon => x_itemIcon == null ? x_itemIcon = App.prefabs.itemIcon.Create<ItemIcon>(Node) : x_itemIcon;

    public void SetData(string itemCode, int count)
    {
        itemIcon.Initialize(itemCode, itemIconSize, count);
        // 9999 is drawn at 1.3, 10000 at 1.
        itemIcon.SetNumTextScale(count < maxChangeScaleNum ? 1.3f : 1);
        shown = itemCode;
    }

    public void OnClickItem(string itemCode) => DialogManager.OpenItemDetailDialog(itemCode);

    private const float itemIconSize = 64;

    /// <summary>Longer numbers need their room.</summary>
    private const int maxChangeScaleNum = 10000;

    private ItemIcon? x_itemIcon;
    private string shown = "";

    private void OnClick()
    {
        // Empty until SetData has run; a tap does nothing then.
        if (shown.Length > 0)
            OnClickItem(shown);
    }
}
