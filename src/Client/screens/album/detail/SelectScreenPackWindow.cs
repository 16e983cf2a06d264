/*
 * Tells in which packs of today a card may be found, and lets the player go to the shop for those
 * sold there. Initialize follows the card through the master tables to its packs and fills the
 * table, or shows a text when there are none. SetNumber adds the card's number and decides whether
 * there is a way back.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MemorialCard;

public sealed record SelectScreenPackListItemData(ItemMasterVO itemMasterVO, AvailablePackMasterVO availablePackMasterVO, Action buyPack);

public sealed class SelectScreenPackListScrollView : TableViewController<SelectScreenPackListItemData>;

/// <summary>The packs of today that may hold a card; those that the shop sells come first.</summary>
public sealed class SelectScreenPackWindow : Component
{
    /// <param name="buyPack">Leads to the shop's packs.</param>
    public void Initialize(MemoryMasterVO card, Action buyPack)
    {
        var rows = MasterVO.Instance;
        // Three steps lead from card to pack: items whose kind code is the card's code give gacha
        // codes, and the currency item of each such gacha is the pack. Gachas g1 and g2 that both
        // cost pack p1 give p1 once.
        var gachas = rows
            .gacha_item_masters.Where(row => row.itemMaster.kind_code == card.code)
            .Select(static row => row.gacha_code)
            .ToHashSet();
        var packs = rows.gacha_masters.Where(row => gachas.Contains(row.code)).Select(static row => row.currency_item_code).ToHashSet();
        // True comes before false in descending order, and DistinctBy keeps the first row of each
        // pack. A pack offered both in the shop and elsewhere therefore keeps its shop row, and
        // with it the buy button.
        var available = rows
            .available_pack_masters.Where(row => row.IsOpen && packs.Contains(row.pack_code) && row.itemMasterVO is not null)
            .OrderByDescending(static row => row.FromShop)
            .DistinctBy(static row => row.pack_code)
            .Select(row => new SelectScreenPackListItemData(row.itemMasterVO!, row, buyPack))
            .ToList();
        _nonPackText.Active = available.Count == 0;
        _selectScreenPackListScrollView.Node.Active = available.Count > 0;
        _selectScreenPackListScrollView.Initialize(available, fixedPosition: true);
    }

    /// <param name="isOwned">There is a picture to go back to.</param>
    public void SetNumber(string? number, bool isOwned)
    {
        _missingNumberText.Text = "No." + number;
        _backButton.Active = isOwned;
    }

    [Bound]
    private SelectScreenPackListScrollView _selectScreenPackListScrollView = null!;

    [Bound]
    private Node _nonPackText = null!,
        _backButton = null!;

    [Bound]
    private Label _missingNumberText = null!;
}

public sealed class SelectScreenPackListItem : TableViewCell<SelectScreenPackListItemData>
{
    public override void UpdateContent(SelectScreenPackListItemData itemData)
    {
        data = itemData;
        _nameText.Text = itemData.itemMasterVO.name;
        _buyButton.Active = itemData.availablePackMasterVO.FromShop;
        _packImage.DrawWhenLoaded(itemData.itemMasterVO.card_pack_image_path);
    }

    /// <summary>
    /// The action takes no argument, so the shop is not told which pack's row was tapped.
    /// </summary>
    public void OnClickBuyButton() => data.buyPack();

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _buyButton = null!;

    [Bound]
    private Image _packImage = null!;

    private SelectScreenPackListItemData data = null!;
}
