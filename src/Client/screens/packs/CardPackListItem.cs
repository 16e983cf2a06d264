using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <param name="Pack">What is bought or opened.</param>
/// <param name="Offer">The shop's; none for a pack that the player has.</param>
/// <param name="Owned">The player's stack of it; none when he has none.</param>
/// <param name="UpdatePackList">Shows all packs again, as they are now.</param>
/// <param name="Select">Shows it in full.</param>
/// <param name="IsSelected">Whether it is shown so now.</param>
public sealed record CardPackListItemData(
    ItemMasterVO Pack,
    ShopItemVO? Offer,
    ItemVO? Owned,
    Action UpdatePackList,
    Action<CardPackListItemData> Select,
    Func<CardPackListItemData, bool> IsSelected
)
{
    /// <summary>What can be in it.</summary>
    public List<GachaItemMasterVO> Contents { get; } =
        MasterVO.Instance.gacha_item_masters.FindAll(row => row.gacha_code == Pack.kind_code);

    public List<MemoryMasterVO> Cards => field ??= Contents.ConvertAll(static row => row.MemoryMaster!);
}

/// <summary>A pack, how many of its cards the player has, and the way to buy or open it.</summary>
public sealed class CardPackListItem : TableViewCell<CardPackListItemData>
{
    public override void UpdateContent(CardPackListItemData itemData)
    {
        data = itemData;
        var (pack, offer) = (itemData.Pack, itemData.Offer);
        _selectImage.Active = itemData.IsSelected(itemData);
        _nameText.Text = pack.name;
        _packHaveCountText.Text = $"{pack.have_num}";
        _remains.Active = offer is { isUnlimitedCount: false };
        _remainsText.Text = $"{offer?.GetRemains}";
        _buyButton.Active = _packPrice.Active = offer is not null;
        _openButton.Active = offer is null;
        icon?.Dispose();
        icon = pack.GetCardPackTexture(picture => _packIcon.Picture = picture);
        var owned = App.core.playerVO.memorial_cards?.FindAll(card => itemData.Cards.Exists(row => row.code == card.memorial_card_code))
            ?? [];
        foreach (var rarity in Enum.GetValues<MemoryMasterVO.RARITY>())
            _rarities[(int)rarity].SetText(itemData.Cards, owned, rarity.ToString());
        if (offer is null)
            return;
        _value.Text = offer.price.NumberWithDelimiter();
        currency?.Dispose();
        currency = Currency?.GetItemIcon(picture => _currencyIcon.Picture = picture);
    }

    public void OnClickListItem() => data.Select(data);

    public void OnClickOpenButton()
    {
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        dialog.OpenInitialize(data.Owned!);
        DialogManager.Open(dialog);
    }

    public void OnClickBuyButton()
    {
        if (Currency is { } money && money.have_num < data.Offer!.price)
        {
            ShortMessage.Show($"{money.name}が足りません");
            return;
        }
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        dialog.BuyInitialize(data.Offer!, data.UpdatePackList);
        DialogManager.Open(dialog);
    }

    protected override void OnDestroyed()
    {
        icon?.Dispose();
        currency?.Dispose();
    }

    [Bound]
    private Label _nameText = null!,
        _packHaveCountText = null!,
        _remainsText = null!,
        _value = null!;

    [Bound]
    private Node _selectImage = null!,
        _remains = null!,
        _packPrice = null!,
        _buyButton = null!,
        _openButton = null!;

    [Bound]
    private Image _packIcon = null!,
        _currencyIcon = null!;

    /// <summary>One for each rarity.</summary>
    [Bound]
    private List<PackHaveCardText> _rarities = [];

    private CardPackListItemData data = null!;
    private IDisposable? icon;
    private IDisposable? currency;

    /// <summary>What the offer's shop takes; none where no row tells of it.</summary>
    private ItemMasterVO? Currency => data.Offer?.GetShopMasterVO?.CurrencyItem;
}

public sealed class CardPackListScrollView : TableViewController<CardPackListItemData>
{
    /// <summary>Shows the list from one row on; 1 is the first.</summary>
    public void SetPlayerPosition(int index) => setFirstVerticalPosition(Math.Max(0, GetCellHeightAtIndex(0) * (index - 1)));
}

/// <summary>How many cards of one rarity the player has of a pack, how many are complete, and how many there are.</summary>
public sealed class PackHaveCardText : Component
{
    public void SetText(List<MemoryMasterVO> cards, List<MemorialCardVO> owned, string rarity)
    {
        var own = owned.FindAll(card => card.rarity == rarity);
        _haveCountText.Text = $"{own.Count:00}";
        _haveBBCountText.Text = $"{own.Count(static card => card.IsBurstBreak):00}";
        _maxCardText.Text = $"/{cards.Count(card => card.rarity == rarity):00}";
    }

    [Bound]
    private Label _haveCountText = null!,
        _haveBBCountText = null!,
        _maxCardText = null!;
}
