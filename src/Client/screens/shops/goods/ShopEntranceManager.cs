using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>The signs of all counters that are open now, and the way to the market.</summary>
public sealed partial class ShopEntranceManager : Component
{
    /// <summary>Gets the code of another tab of an exchange; null while its goods are still coming.</summary>
    public Action<string>? selectExchangeTabCallback { get; set; }

    /// <summary>Tells so while the player may not deal on the market yet.</summary>
    public static bool TellsBazaarIsClosed()
    {
        if (TutorialDatas.HasHad(TutorialDatas.KIND.BAZAAR))
            return false;
        ShortMessage.Show($"バザーはプレイヤーLv{App.core.gameInfoVO.market_useable_rank}になると解放されます");
        return true;
    }

    /// <param name="onClickRow">Opens the counter with that code.</param>
    /// <param name="hasGoods">Whether a counter stands there: its goods may have been refused.</param>
    /// <param name="shopCode">The counter that is open already, when it is not the first one.</param>
    public void Initialize(Action<string> onClickRow, Func<bool> hasGoods, string? shopCode)
    {
        (this.onClickRow, this.hasGoods, firstShop) = (onClickRow, hasGoods, shopCode);
        CreateRows(shopCode);
        OpenMarket();
        _lockIcon.Active = !TutorialDatas.HasHad(TutorialDatas.KIND.BAZAAR);
        RefleshCurrencyHaveNum();
        currentAnimator = _normalAnimator;
        currentCoroutine = StartRoutine(OpenFirstPanel());
    }

    public void SetExchangeTabCallback(Action<string>? callback) => selectExchangeTabCallback = callback;

    /// <summary>What the player has to pay with on the market.</summary>
    public void RefleshCurrencyHaveNum()
    {
        var items = MasterVO.Instance.ItemMasterDic;
        foreach (var label in _moneyTexts)
            label.Text = items[MarketItemVO.BAZAAR_MANA_CODE].have_num.ToString("N0");
        foreach (var label in _coinTexts)
            label.Text = items[MarketItemVO.BAZAAR_COIN_CODE].have_num.ToString("N0");
    }

    /// <summary>The market opens to whoever comes with the rank for it.</summary>
    private static void OpenMarket()
    {
        var player = App.core.playerVO;
        if (player.rank >= App.core.gameInfoVO.market_useable_rank && !TutorialDatas.HasHad(TutorialDatas.KIND.BAZAAR))
            App.proxy.tutorialProxy.Show((int)TutorialDatas.KIND.BAZAAR);
    }

    [Bound]
    private Node _normalContent = null!,
        _eventContent = null!,
        _exchangeTabBar = null!,
        _lockIcon = null!;

    [Bound]
    private ShopExchangeTabList _exchangeTabList = null!;

    /// <summary>On the buying and on the selling side.</summary>
    [Bound]
    private List<Label> _moneyTexts = [],
        _coinTexts = [];

    private readonly List<ShopEntranceListItem> rows = [];
    private Action<string> onClickRow = null!;
    private Func<bool> hasGoods = null!;
    private int lastSelectTabNumber;
    private string? firstShop;

    private void CreateRows(string? shopCode)
    {
        rows.Clear();
        _normalContent.ClearChildren();
        _eventContent.ClearChildren();
        lastSelectTabNumber = 0;
        var now = App.Now;
        foreach (
            var shop in MasterVO.Instance.shop_masters.Where(shop =>
                shop.IsAvailable(now) && shop.kind is not ((int)ShopMasterVO.SHOP_KIND.MEMORIAL or (int)ShopMasterVO.SHOP_KIND.EXCHANGE_SUB)
            )
        )
        {
            int place = rows.Count;
            if (shop.code == EntranceOf(shopCode))
                lastSelectTabNumber = place;
            rows.Add(CreateRow(_normalContent, shop, () => Choose(place)));
            if (shop.kind == (int)ShopMasterVO.SHOP_KIND.EVENT)
                rows[place].Twin = CreateRow(_eventContent, shop, rows[place].OnClick);
        }
    }

    private static ShopEntranceListItem CreateRow(Node content, ShopMasterVO shop, Action onClick)
    {
        var row = Dialogs.New<ShopEntranceListItem>(content);
        row.Initialize(shop, onClick);
        return row;
    }

    /// <summary>The tabs of an exchange lie behind one sign.</summary>
    private static string? EntranceOf(string? shopCode)
    {
        var shops = MasterVO.Instance.shop_masters;
        return shops.Find(shop => shop.code == shopCode) is { kind: (int)ShopMasterVO.SHOP_KIND.EXCHANGE_SUB }
            ? shops.Find(static shop => shop.kind == (int)ShopMasterVO.SHOP_KIND.EXCHANGE && shop.IsAvailable(App.Now))?.code
            : shopCode;
    }

    /// <summary>The tapped sign has come forward already.</summary>
    private void Choose(int place)
    {
        if (place == lastSelectTabNumber && hasGoods())
            return;
        onClickRow(rows[place].GetCode);
        if (place != lastSelectTabNumber)
            rows[lastSelectTabNumber].UnselectTab();
        lastSelectTabNumber = place;
        // An exchange that is asked for again opens at its first counter, too.
        InitExchangeTab(rows[place].GetCode, null);
    }

    /// <param name="selected">The tab that is open already; the first one when there is none.</param>
    private void InitExchangeTab(string shopCode, string? selected)
    {
        var shop = MasterVO.Instance.ShopMasterDic.Find(shopCode);
        _exchangeTabBar.Active = shop is not null && ShopMasterVO.IsExchangeShop(shop.kind);
        if (_exchangeTabBar.Active)
            _exchangeTabList.Initialized(selected, code => selectExchangeTabCallback?.Invoke(code));
    }
}
