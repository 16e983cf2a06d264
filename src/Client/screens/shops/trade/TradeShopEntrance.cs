/*
 * Lists the units on offer and shows how much the player holds of the item they cost. Init builds
 * the list and selects one entry; UpdateData and RefreshPurse keep the entries and only refresh
 * them, the first with new trade counts, the second with those each entry already has. The purse
 * follows the first available offer.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;

namespace Scenes.TradeShop;

/// <summary>All who can be traded for now, and the petals that the player has.</summary>
public sealed class TradeShopEntrance : Component
{
    /// <param name="unitCode">Who is shown first; empty for the first of them.</param>
    public void Init(List<UnitTradeVO> counts, string unitCode)
    {
        var offers = UnitTradeMasterVO.Availables;
        // Nothing is sold, and nothing is paid with.
        _unit.Node.Active = _purse.Active = offers.Count > 0;
        InitItemCount(offers.FirstOrDefault());
        _content.ClearChildren();
        // Has to go together with the children of _content, or later refreshes would still reach
        // entries of the old list.
        listItems.Clear();
        foreach (var offer in offers)
            listItems.Add(CreateItem(offer, CountOf(counts, offer)));
        // An empty code matches the first entry at once. A code that is not on offer finds none,
        // and then nothing is selected.
        var first = listItems.Find(item => unitCode.Length == 0 || item.unit_code == unitCode);
        if (first != null)
            first.Select(null);
    }

    /// <summary>
    /// Adds and removes no entries: an offer that has since become available appears only after
    /// another Init.
    /// </summary>
    public void UpdateData(List<UnitTradeVO> counts)
    {
        InitItemCount(UnitTradeMasterVO.Availables.FirstOrDefault());
        foreach (var item in listItems)
            item.UpdateUnitData(CountOf(counts, item.master));
    }

    /// <summary>The player has more or fewer petals; how often he may still trade is known.</summary>
    public void RefreshPurse()
    {
        InitItemCount(UnitTradeMasterVO.Availables.FirstOrDefault());
        foreach (var item in listItems)
            item.UpdateUnitData(item.GetUnitTradeVO);
    }

    public void InitItemCount(UnitTradeMasterVO? offer)
    {
        // With no offers the labels keep their old text; Init has hidden the purse by then.
        if (offer is null)
        {
            Log.Error("TradeShopScene.Init, UnitTradeMaster.Availables is empty");
            return;
        }
        _itemName.Text = offer.TradeItemMaster.name;
        _itemNum.Text = offer.TradeItemMaster.have_num.ToString("N0");
        _itemIcon.ShowWhenLoaded(offer.TradeItemMaster.asset_bundle_icon_path);
    }

    public void UnSelectAll() => listItems.ForEach(static item => item.UnSelect());

    public void OpenHelpDialog()
    {
        var dialog = Dialogs.New<ShopHelpDialog>();
        dialog.Initialize(null, null, isTradeShop: true);
        DialogManager.Open(dialog);
    }

    [Bound]
    private TradeShopUnit _unit = null!;

    [Bound]
    private Label _itemName = null!,
        _itemNum = null!;

    [Bound]
    private Image _itemIcon = null!;

    [Bound]
    private Node _purse = null!;

    /// <summary>Where the offers hang.</summary>
    [Bound]
    private Node _content = null!;

    private readonly List<TradeShopListItem> listItems = [];

    private TradeShopListItem CreateItem(UnitTradeMasterVO offer, UnitTradeVO? count)
    {
        var item = Dialogs.New<TradeShopListItem>(_content);
        // Each entry gets the shared detail view and UnSelectAll, through which it can clear the
        // selection of the whole list.
        item.Init(_unit, offer, count, UnSelectAll);
        return item;
    }

    /// <summary>
    /// Null when no record bears the offer's code.
    /// </summary>
    private static UnitTradeVO? CountOf(List<UnitTradeVO> counts, UnitTradeMasterVO offer) =>
        counts.Find(count => count.unit_trade_code == offer.code);
}
