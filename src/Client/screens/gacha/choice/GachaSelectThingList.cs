using Orvane.UI;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>A weapon or a book on offer.</summary>
/// <param name="Picks">All that the player has picked, in order.</param>
public sealed record GachaSelectThing(ItemMasterVO Item, List<ItemMasterVO> Picks, Action<ItemMasterVO> Tapped);

/// <summary>Weapons and books on offer. Nobody sorts so few.</summary>
public sealed class GachaSelectThingList : TableViewController<GachaSelectThing>;

public sealed class GachaSelectThingItem : TableViewCell<GachaSelectThing>
{
    public override void UpdateContent(GachaSelectThing itemData)
    {
        data = itemData;
        _prize.Show(itemData.Item);
        _description.Text = itemData.Item.activeAbilityMaster?.description ?? itemData.Item.description;
        int place = itemData.Picks.IndexOf(itemData.Item) + 1;
        _selectIcon.Active = place > 0;
        _countText.Text = $"{place}";
    }

    public void OnClick() => data.Tapped(data.Item);

    public void OnLongClick() => GachaDetails.OpenOffer(data.Item);

    [Bound]
    private GachaPrize _prize = null!;

    [Bound]
    private Label _description = null!,
        _countText = null!;

    [Bound]
    private Node _selectIcon = null!;

    private GachaSelectThing data = null!;
}
