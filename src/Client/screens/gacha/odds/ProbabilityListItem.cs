using Orvane.UI;
using Orvane.VO;

namespace Scenes.Gacha.Probability;

/// <summary>One thing that a draw can bring.</summary>
/// <param name="totalWeight">Its weight is its share of this; 0 where it has no odds, since the player chooses.</param>
/// <param name="isDispExchangeGiftNum">Fighters are shown as what a second one of them turns into.</param>
public sealed record ProbabilityListItemData(
    GachaItemMasterVO gachaItemMasaterVO,
    int totalWeight,
    Action<GachaItemMasterVO> onClick,
    Func<bool> isDispExchangeGiftNum
);

public sealed class ProbabilityScrollView : TableViewController<ProbabilityListItemData>;

public sealed class ProbabilityListItem : TableViewCell<ProbabilityListItemData>
{
    public override void UpdateContent(ProbabilityListItemData itemData)
    {
        data = itemData;
        var row = itemData.gachaItemMasaterVO;
        bool isGift = row.itemMaster.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && itemData.isDispExchangeGiftNum();
        _prize.Show(row.itemMaster, asThing: isGift);
        _exchangeGiftNumText.Text = $"個数：{row.quantity}";
        _exchangeGiftNumText.Node.Active = isGift;
        _probabilityText.Node.Active = _detailButtonGO.Active = !isGift;
        _probabilityText.Text = itemData.totalWeight == 0 ? "" : $"{(float)row.weight / itemData.totalWeight:0.000%}";
        _quantityText.Text = row.quantity > 1 ? $"×{row.quantity}" : "";
        _pickUpGO.Active = row is { quantity: <= 1, pickup: true };
    }

    public void OnClickDetailButton() => data.onClick(data.gachaItemMasaterVO);

    [Bound]
    private GachaPrize _prize = null!;

    [Bound]
    private Label _probabilityText = null!,
        _quantityText = null!,
        _exchangeGiftNumText = null!;

    [Bound]
    private Node _pickUpGO = null!,
        _detailButtonGO = null!;

    private ProbabilityListItemData data = null!;
}
