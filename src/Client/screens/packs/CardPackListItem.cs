using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <param name="itemMasterVO">What is bought or opened.</param>
/// <param name="shopItemVO">The shop's offer; none for a pack that is to be opened.</param>
/// <param name="itemVO">The player's stack of it; none when he has none.</param>
/// <param name="UpdatePackList">Shows all packs again, as they are now.</param>
/// <param name="selectAction">Shows it in full.</param>
/// <param name="isSelected">Whether it is shown so now.</param>
public sealed record CardPackListItemData(
    ItemMasterVO itemMasterVO,
    ShopItemVO? shopItemVO,
    ItemVO? itemVO,
    Action UpdatePackList,
    Action<CardPackListItemData> selectAction,
    Func<CardPackListItemData, bool> isSelected
)
{
    public bool isBuyMode => shopItemVO is not null;

    /// <summary>What can be in it.</summary>
    public List<GachaItemMasterVO> Contents { get; } =
        MasterVO.Instance.gacha_item_masters.FindAll(row => row.gacha_code == itemMasterVO.kind_code);

    public List<MemoryMasterVO> Cards => field ??= Contents.ConvertAll(static row => row.MemoryMaster!);
}

/// <summary>A pack, how many of its cards the player has, and the way to buy or open it.</summary>
public sealed class CardPackListItem : TableViewCell<CardPackListItemData>
{
    public override void UpdateContent(CardPackListItemData itemData)
    {
        data = itemData;
        var (pack, offer) = (itemData.itemMasterVO, itemData.shopItemVO);
        _selectImage.Active = itemData.isSelected(itemData);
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

    public void OnClickListItem() => data.selectAction(data);

    public void OnClickOpenButton()
    {
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        dialog.OpenInitialize(data.itemVO!);
        DialogManager.Open(dialog);
    }

    public void OnClickBuyButton()
    {
        if (Currency is { } money && money.have_num < data.shopItemVO!.price)
        {
            ShortMessage.Show($"{money.name}が足りません");
            return;
        }
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        dialog.BuyInitialize(data.shopItemVO!, data.UpdatePackList);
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
    private ItemMasterVO? Currency => data.shopItemVO?.GetShopMasterVO?.CurrencyItem;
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
