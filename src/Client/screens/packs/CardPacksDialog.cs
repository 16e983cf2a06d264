using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using static Orvane.VO.ItemMasterVO;

namespace Scenes.MemorialCard;

/// <summary>Packs of memory cards: those that the shop offers, or those that the player has and can open.</summary>
public sealed class CardPacksDialog : DialogBase
{
    /// <param name="shopItemVOs">What the shop offers.</param>
    /// <param name="pushBuyButton">Begin with these, not with the player's own packs.</param>
    /// <param name="isPackOpenComeback">The player returns from opening packs: whoever sent him there shows his new cards.</param>
    /// <param name="updateCardListAction">Shows new cards in the album that lies below.</param>
    public void Initialize(List<ShopItemVO> shopItemVOs, bool pushBuyButton, bool isPackOpenComeback, Action? updateCardListAction)
    {
        if (isPackOpenComeback)
            CardPacksDialog.updateCardListAction?.Invoke();
        else
            CardPacksDialog.updateCardListAction = updateCardListAction;
        offers = shopItemVOs;
        _changePackDialogToggle.IsOn = pushBuyButton;
        _changePackDialogToggle.Change.Add(ToggleAction);
        ToggleAction(pushBuyButton);
    }

    /// <param name="isOn">Show what the shop offers.</param>
    public void ToggleAction(bool isOn)
    {
        _titleText.Text = isOn ? "パック購入" : "パック開封";
        _toggleWord.Text = isOn ? "開封する" : "交換する";
        _noBuyPacksText.Active = isOn;
        _noOpenPacksText.Active = !isOn;
        var rows = isOn ? Offered() : Owned();
        _noPacksText.Active = rows.Count == 0;
        _thumbnailObject.Active = _cardPackListScrollView.Node.Active = rows.Count > 0;
        selected = rows.FirstOrDefault();
        _cardPackListScrollView.Initialize(rows, fixedPosition: true);
        if (selected is not null)
            ListItemSelectAction(selected);
    }

    public void OnClickInfoButton()
    {
        var dialog = Dialogs.New<PackInfoDialog>();
        dialog.Initialize(selected!.Contents);
        DialogManager.Open(dialog);
    }

    protected override void OnDestroyed()
    {
        packPicture?.Dispose();
        base.OnDestroyed();
    }

    [Bound]
    private Label _titleText = null!,
        _toggleWord = null!,
        _typeCountText = null!,
        _remainingText = null!;

    [Bound]
    private Node _noPacksText = null!,
        _noBuyPacksText = null!,
        _noOpenPacksText = null!,
        _remainingDays = null!,
        _thumbnailObject = null!;

    [Bound]
    private CardPackListScrollView _cardPackListScrollView = null!;

    [Bound]
    private Toggle _changePackDialogToggle = null!;

    [Bound]
    private Image _selectPackImage = null!;

    /// <summary>Outlives the dialog: the player opens his packs elsewhere and comes back to a new one.</summary>
    private static Action? updateCardListAction;

    private List<ShopItemVO> offers = [];
    private CardPackListItemData? selected;

    private IDisposable? packPicture;

    /// <summary>One row for each offer: two may sell the same pack at different prices.</summary>
    private List<CardPackListItemData> Offered() =>
        offers
            .FindAll(static offer => offer.isPuchaseAvailable)
            .ConvertAll(offer => Row(MasterVO.Instance.ItemMasterDic[offer.item_code], offer));

    private List<CardPackListItemData> Owned() =>
        App
            .core.items.FindAll(static stack =>
                stack is { num: > 0, master.kind: (int)ITEM_KIND.MEMORIAL_NOMAL_PACK or (int)ITEM_KIND.MEMORIAL_SPECIAL_PACK }
            )
            .ConvertAll(stack => Row(stack.master!, null));

    private CardPackListItemData Row(ItemMasterVO pack, ShopItemVO? offer) =>
        new(pack, offer, App.core.items.Find(stack => stack.item_code == pack.code), ShowAgain, Select, row => row == selected);

    private void ShowAgain()
    {
        if (this != null)
            ToggleAction(_changePackDialogToggle.IsOn);
    }

    private void Select(CardPackListItemData row)
    {
        selected = row;
        _cardPackListScrollView.UpdateCells();
        ListItemSelectAction(row);
    }

    private void ListItemSelectAction(CardPackListItemData row)
    {
        _remainingDays.Active = !string.IsNullOrEmpty(row.shopItemVO?.end_at);
        if (_remainingDays.Active)
            _remainingText.Text = Utils.GetRemainingText(row.shopItemVO!.endAt);
        _typeCountText.Text = $"全{row.Cards.Count}種";
        packPicture?.Dispose();
        packPicture = row.itemMasterVO.GetCardPackTexture(picture => _selectPackImage.Picture = picture);
    }
}
