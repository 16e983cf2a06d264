using Orvane.UI;
using Orvane.VO;

namespace Scenes.Gacha.Probability;

/// <summary>One thing that a draw can bring.</summary>
/// <param name="totalWeight">Its weight is its share of this; 0 where it has no odds, since the player chooses.</param>
public sealed record ProbabilityListItemData(GachaItemMasterVO gachaItemMasaterVO, int totalWeight, Action<GachaItemMasterVO> onClick);

public sealed class ProbabilityScrollView : TableViewController<ProbabilityListItemData>;

public sealed class ProbabilityListItem : TableViewCell<ProbabilityListItemData>
{
    public override void UpdateContent(ProbabilityListItemData itemData)
    {
        data = itemData;
        var row = itemData.gachaItemMasaterVO;
        _prize.Show(row.itemMaster);
        _probabilityText.Text = itemData.totalWeight == 0 ? "" : $"{(float)row.weight / itemData.totalWeight:0.000%}";
        _quantityText.Text = row.quantity > 1 ? $"×{row.quantity}" : "";
        _pickUpGO.Active = row is { quantity: <= 1, pickup: true };
    }

    public void OnClickDetailButton() => data.onClick(data.gachaItemMasaterVO);

    [Bound]
    private GachaPrize _prize = null!;

    [Bound]
    private Label _probabilityText = null!,
        _quantityText = null!;

    [Bound]
    private Node _pickUpGO = null!;

    private ProbabilityListItemData data = null!;
}
