using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>The counters of an exchange, each with its own prices.</summary>
public sealed class ShopExchangeTabList : Component
{
    /// <summary>The counter that is open.</summary>
    public string selectCode { get; private set; } = "";

    public IReadOnlyList<ShopExchangeTab> GetExchangeTabs => _tabs;

    public bool CheckTime(ShopMasterVO shop) => shop.IsAvailable(App.Now);

    /// <param name="selected">The counter that is open already; the first one when there is none.</param>
    /// <param name="onSelect">Gets the code of another one that the player has chosen.</param>
    public void Initialized(string? selected, Action<string> onSelect)
    {
        this.onSelect = null;
        foreach (var tab in _tabs)
            tab.Node.Active = false;
        var open = MasterVO
            .Instance.shop_masters.Where(shop => shop.kind == (int)ShopMasterVO.SHOP_KIND.EXCHANGE_SUB && CheckTime(shop))
            .Take(ShopMasterVO.MOST_EXCHANGE_TABS)
            .ToList();
        for (int i = 0; i < open.Count; i++)
            _tabs[i].SetShopCode(open[i].code);
        var chosen = Shown.OrderByDescending(tab => tab.shopCode == selected).FirstOrDefault();
        selectCode = chosen == null ? "" : chosen.shopCode;
        if (chosen != null)
            chosen.Toggle.IsOn = true;
        this.onSelect = onSelect;
    }

    /// <summary>Wired to all tabs.</summary>
    public void OnChange(bool isOn)
    {
        var chosen = Array.Find(Shown, static tab => tab.Toggle.IsOn);
        if (!isOn || onSelect is null || chosen == null || chosen.shopCode == selectCode)
            return;
        selectCode = chosen.shopCode;
        onSelect(selectCode);
    }

    [Bound]
    private List<ShopExchangeTab> _tabs = [];

    private Action<string>? onSelect;

    private ShopExchangeTab[] Shown => [.. _tabs.Where(static tab => tab.Node.Active)];
}
