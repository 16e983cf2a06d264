using Orvane.UI;
using Orvane.VO;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha;

/// <summary>One thing that a draw has brought.</summary>
public sealed record GachaHistoryListItemData(ItemMasterVO itemMaster, int count);

public sealed class GachaHistoryScrollView : TableViewController<GachaHistoryListItemData>;

public sealed class GachaHistoryListItem : TableViewCell<GachaHistoryListItemData>
{
    public override void UpdateContent(GachaHistoryListItemData itemData)
    {
        item = itemData.itemMaster;
        // Of fighters and weapons counts how rare they are, of all else how many came.
        bool isRare = item.kind is (int)ITEM_KIND.SOUL or (int)ITEM_KIND.WEAPON;
        _prize.Show(item, tellsRarity: isRare);
        _countText.Text = isRare && itemData.count == 1 ? "" : $"× {itemData.count}";
    }

    public void OnClickDetailButton() => GachaDetails.OnClickDetailInProbability(item, explainsSkill: false);

    [Bound]
    private GachaPrize _prize = null!;

    [Bound]
    private Label _countText = null!;

    private ItemMasterVO item = null!;
}
