using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Shows one counter of the shop after the other, and opens what a tap on goods leads to.</summary>
public sealed partial class ShopManager : Component
{
    /// <param name="defaultShopCode">The counter to begin with. Whoever is here for the first time begins with the first one.</param>
    public void Initialize(string? defaultShopCode)
    {
        bool isLesson = CheckTutorial();
        string? wanted = isLesson || string.IsNullOrEmpty(defaultShopCode) ? null : defaultShopCode;
        if ((wanted ?? MasterVO.Instance.shop_masters.Find(static shop => shop.IsAvailable(App.Now))?.code) is { } code)
            OpenShop(code);
        else
            SceneLoader.Instance.HideHTTPConnectionModal();
        _shopEntrance.Active = true;
        _shopEntranceManager.Initialize(OpenShop, () => shopScreen != null, wanted);
    }

    /// <summary>An exchange has no counter of its own: the first of its tabs that is open now stands for it.</summary>
    public void OpenShop(string code)
    {
        var shops = MasterVO.Instance.shop_masters;
        var shop = shops.Find(row => row.code == code);
        if (shop is { kind: (int)ShopMasterVO.SHOP_KIND.EXCHANGE })
            shop = shops.Find(static row => row.kind == (int)ShopMasterVO.SHOP_KIND.EXCHANGE_SUB && row.IsAvailable(App.Now));
        if (shopScreen != null)
            shopScreen.Node.Destroy();
        shopScreen = null;
        _shopEntranceManager.selectExchangeTabCallback = null;
        if (shop is null)
        {
            SceneLoader.Instance.HideHTTPConnectionModal();
            return;
        }
        // The counter's pictures are large: they are read while the goods are on their way.
        Stage.Assets.PrepareTemplate(Dialogs.TemplateOf<ShopScreen>().Name);
        App.proxy.shopProxy.Load(shop.code, goods => Stage.Assets.LoadTemplate(Dialogs.TemplateOf<ShopScreen>().Name, template =>
            {
                if (this == null)
                    return;
                shopScreen = template.Create<ShopScreen>(_shopScreenParent);
                shopScreen.Initialize(shop, goods, (item, bought) => Buy(shop, item, bought), OpenDetailDialog);
                SceneLoader.Instance.HideHTTPConnectionModal();
                if (ShopMasterVO.IsExchangeShop(shop.kind))
                    _shopEntranceManager.selectExchangeTabCallback = ChangeExchangeTab;
            }));
    }

    public void ChangeExchangeTab(string code) => OpenShop(code);

    /// <param name="callback">Gets how many were bought.</param>
    public void OpenBuyItemDialog(ShopItemVO goods, string currencyCode, Action<int> callback)
    {
        var currency = MasterVO.Instance.ItemMasterDic[currencyCode];
        if (currency.have_num < goods.price)
        {
            if (currencyCode == ItemMasterVO.POWER_ITEM_CODE)
                SceneLoader.Instance.globalMenu.ViewPowerBuyDialog();
            else
                ShortMessage.Show($"{currency.name}が足りません");
            return;
        }
        var dialog = Dialogs.New<BuyItemDialog>();
        dialog.Initialize(goods, currencyCode, AfterBuy, AfterUnit);
        OpenBeside(goods, dialog);

        void AfterBuy(int count)
        {
            RefreshPurse();
            callback(count);
            if (!goods.isUnit)
                OpenPurchasedDialog(goods);
        }

        void AfterUnit()
        {
            if (this != null && shopScreen != null)
                shopScreen.updateListItems();
        }
    }

    /// <param name="callback">Gets how often it was exchanged.</param>
    public void OpenBuyItemExchangeDialog(ShopItemVO goods, Action<int> callback)
    {
        var dialog = Dialogs.New<BuyItemExchangeDialog>();
        dialog.Initialize(goods, count =>
        {
            RefreshPurse();
            callback(count);
        });
        OpenBeside(goods, dialog);
    }

    public void OpenDetailDialog(string itemCode) => ItemDetails.Open(itemCode);

    public void OpenPurchasedDialog(ShopItemVO goods)
    {
        var dialog = Dialogs.New<PurchasedDialog>();
        dialog.Initialize(goods, null);
        DialogManager.Open(dialog);
    }

    public void OnClickShopHelpButton()
    {
        var dialog = Dialogs.New<ShopHelpDialog>();
        dialog.Initialize(RefreshPurse, () => OpenBazaarScreen(isBuy: false), isTradeShop: false);
        DialogManager.Open(dialog);
    }

    /// <summary>The market has a screen of its own, in place of the shop.</summary>
    public void OpenBazaarScreen(bool isBuy)
    {
        if (ShopEntranceManager.TellsBazaarIsClosed())
            return;
        _shopEntrance.Active = false;
        market = Dialogs.New<BazaarScreen>(Node);
        market.Initialize(isBuy, OpenDetailDialog, CloseBazzar, RefreshPurse);
    }

    public void CloseBazzar() => _shopEntrance.Active = true;

    /// <summary>The player has more or less to spend than before, here or on the market.</summary>
    public void RefreshPurse()
    {
        if (this == null)
            return;
        _shopEntranceManager.RefleshCurrencyHaveNum();
        if (shopScreen != null)
            shopScreen.updateListItems();
        if (market != null)
            market.RefreshPurse();
    }

    /// <summary>The entrance with the goods beside it.</summary>
    [Bound]
    private Node _shopEntrance = null!;

    [Bound]
    private Node _shopScreenParent = null!;

    [Bound]
    private ShopEntranceManager _shopEntranceManager = null!;

    private ShopScreen? shopScreen;
    private BazaarScreen? market;

    private void Buy(ShopMasterVO shop, ShopItemVO goods, Action<int> bought)
    {
        if (ShopMasterVO.IsExchangeShop(shop.kind))
            OpenBuyItemExchangeDialog(goods, bought);
        else
            OpenBuyItemDialog(goods, shop.currency_item_code, bought);
    }

    /// <summary>The goods that it is about stay in sight.</summary>
    private void OpenBeside(ShopItemVO goods, DialogBase dialog)
    {
        Mark(goods);
        dialog.onBeforeClose += () => Mark(null);
        DialogManager.Open(dialog);
    }

    private void Mark(ShopItemVO? goods)
    {
        if (this != null && shopScreen != null)
            shopScreen.Mark(goods);
    }
}
