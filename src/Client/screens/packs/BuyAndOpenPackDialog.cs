/*
 * Lets the player pick an amount of one pack, then buys or opens that many. The caller runs either
 * OpenInitialize or BuyInitialize before showing the dialog; both go through Initialize, which
 * sets the pack and decides which button is visible. Buying books the count on the offer, runs the
 * caller's callback and opens a BuyCompletionDialog. Opening puts the cards into the album, asks
 * for the achievements and ends in PackOpenScreen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>How many packs the player wants to buy, or to open at once.</summary>
public sealed class BuyAndOpenPackDialog : DialogBase
{
    /// <param name="itemVO">The packs that he has.</param>
    public void OpenInitialize(ItemVO itemVO)
    {
        Initialize(itemVO.master!, isOpenMode: true);
        // The stack and PacksAtOnce both cap the amount, the smaller one winning; an empty stack
        // gives 0, which disables the button below.
        _amount.Initialize(Math.Min(itemVO.num, GameLimits.PacksAtOnce));
        _openButton.Interactable = _amount.Most > 0;
    }

    /// <param name="buyCallBack">Runs when he has them.</param>
    public void BuyInitialize(ShopItemVO shopItemVO, Action? buyCallBack)
    {
        (this.shopItemVO, useCallBack) = (shopItemVO, buyCallBack);
        Initialize(MasterVO.Instance.ItemMasterDic[shopItemVO.item_code], isOpenMode: false);
        var shop = shopItemVO.GetShopMasterVO!;
        int possible = PriceTag.Times(shop.CurrencyItem?.have_num ?? 0, shopItemVO.price);
        _price.Initialize(shop.currency_item_code, shopItemVO.price, standIn: packItemMasterVO);
        // A limited offer is also capped by what remains of it: with money for 7 and 3 remaining,
        // the most is 3. A missing currency item counts as a balance of 0.
        _amount.Initialize(shopItemVO.isUnlimitedCount ? possible : Math.Min(possible, shopItemVO.GetRemains), _price.Show);
        _buyButton.Interactable = _amount.Most > 0;
    }

    public void OnClickCancelButton() => Close();

    public void OnClickBuyButton()
    {
        // Read once, so that the count booked on the offer in the reply is the one that was sent.
        int count = _amount.Amount;
        App.proxy.shopProxy.Buy(shopItemVO, count, shopItemVO.GetShopMasterVO!.currency_item_code, () =>
        {
            shopItemVO.buy_count += count;
            useCallBack?.Invoke();
            App.core.badgeVO?.Update(BadgeVO.Kinds.HaveMemorialPack);
            // The reply can arrive when this dialog is already gone; the completion dialog opens
            // either way.
            if (this != null)
                Close();
            var dialog = Dialogs.New<BuyCompletionDialog>();
            dialog.Initialize(packItemMasterVO);
            DialogManager.Open(dialog);
        });
    }

    public void OnClickOppenButton()
    {
        var pack = packItemMasterVO;
        App.proxy.memorialCardProxy.PackOpen(pack, _amount.Amount, cards => PackOpenCallBackAction(pack.code, cards));
    }

    /// <summary>The cards are the player's from here on. What they mean for his goals is asked first, but it holds nothing up.</summary>
    private static void PackOpenCallBackAction(string openPackCode, Dictionary<string, List<string>> openPackData)
    {
        App.core.badgeVO?.Update(BadgeVO.Kinds.HaveMemorialPack);
        // Take adds copies to the album, so it runs once here and not in Present, which several
        // paths can reach.
        var cards = PackOpenCardData.Take(openPackData);
        // Nothing more is answered to a visit whose day is over: the next question leads to the title.
        if (App.loader.HasNextDayBegun)
            Present();
        else
            App.proxy.achievementProxy.LoadAchievements(Present, nonModalHide: true, request =>
            {
                // Success reaches Present through the first argument; this handler shows the cards
                // when the request was refused.
                if (AppLoader.HasRefused(request))
                    Present();
            });

        void Present()
        {
            App.core.badgeVO?.Update(BadgeVO.Kinds.MemorialAchivement);
            var screen = Dialogs.New<PackOpenScreen>(ScreenManager.instance.infrontHeaderParent);
            screen.Initialize(openPackCode, openPackData, cards);
            DialogManager.CloseAll();
        }
    }

    [Bound]
    private Label _dialogNameText = null!,
        _behaviorCountTitleText = null!,
        _itemNameText = null!,
        _itemCountText = null!,
        _itemDescriptionText = null!;

    [Bound]
    private Image _packImage = null!;

    [Bound]
    private AmountPicker _amount = null!;

    [Bound]
    private PriceTag _price = null!;

    [Bound]
    private Button _buyButton = null!,
        _openButton = null!;

    private ItemMasterVO packItemMasterVO = null!;
    /// <summary>
    /// Set by BuyInitialize alone; in open mode it stays null, and the buy button that needs it is
    /// hidden.
    /// </summary>
    private ShopItemVO shopItemVO = null!;
    private Action? useCallBack;

    private void Initialize(ItemMasterVO pack, bool isOpenMode)
    {
        packItemMasterVO = pack;
        _dialogNameText.Text = isOpenMode ? "開封確認" : "交換確認";
        _behaviorCountTitleText.Text = isOpenMode ? "開封数" : "交換数";
        _itemNameText.Text = pack.name;
        _itemCountText.Text = $"所持 {pack.have_num:N0}";
        _itemDescriptionText.Text = pack.description;
        _packImage.ShowWhenLoaded(pack.card_pack_image_path);
        _price.Node.Active = _buyButton.Node.Active = !isOpenMode;
        _openButton.Node.Active = isOpenMode;
    }
}
