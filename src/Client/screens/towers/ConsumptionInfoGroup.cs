/*
 * Shows the price of an entry beside the player's stock of the same item, with that item's icon
 * next to both numbers. The stock can be renewed alone through ShowHeld.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>What the entry takes, beside what the player has of it.</summary>
public sealed class ConsumptionInfoGroup : Component
{
    public void SetConsumptionInfo(string required_item_code, int useCount)
    {
        // A code that the item table does not know counts as 0 held.
        ShowHeld(MasterVO.Instance.ItemMasterDic.GetValueOrDefault(required_item_code)?.have_num ?? 0);
        _useCountText.Text = $"{useCount}";
        foreach (var holder in new[] { _itemCountHolder, _useCountHolder })
        {
            // Emptied first, so that a repeated call does not pile up icons.
            holder.ClearChildren();
            App.prefabs.itemIcon.Create<ItemIcon>(holder).Initialize(required_item_code, iconSize, 0);
        }
    }

    public void ShowHeld(int count) => _itemCountText.Text = $"{count:N0}";

    private const float iconSize = 46;

    [Bound]
    private Label _itemCountText = null!,
        _useCountText = null!;

    [Bound]
    private Node _itemCountHolder = null!,
        _useCountHolder = null!;
}
