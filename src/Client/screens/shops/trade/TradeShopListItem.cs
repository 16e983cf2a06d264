/*
 * Puts one tradeable fighter on a banner and, when he is chosen, hands him to the shared
 * TradeShopUnit for the large view. Init must run first, since clicks and updates use the unit,
 * offer and callback it stores. Select refuses while the unit is loading, and UnSelect only drops
 * the frame and the flag.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.TradeShop;

/// <summary>Somebody who can be traded for.</summary>
public sealed class TradeShopListItem : Component
{
    public UnitTradeMasterVO master { get; private set; } = null!;

    public string unit_code => master.unit_code;

    public UnitTradeVO? GetUnitTradeVO { get; private set; }

    public bool IsSelected { get; private set; }

    /// <param name="onSelect">Takes the choice from the others.</param>
    public void Init(TradeShopUnit unit, UnitTradeMasterVO offer, UnitTradeVO? count, Action onSelect)
    {
        (this.unit, master, GetUnitTradeVO, this.onSelect) = (unit, offer, count, onSelect);
        _banner.ShowWhenLoaded(offer.BannerPath, () => Utils.Log("TradeShopListItem.Init load success bannerPath: " + offer.BannerPath));
        _selectFrame.Active = false;
    }

    public void OnClick() => Select(onSelect);

    /// <summary>While somebody is still appearing, nobody else is called.</summary>
    public void Select(Action? callback)
    {
        if (unit.IsLoading)
        {
            Utils.LogWarning("[TradeShopListItem.Select] canceled to select button, IsLoading == true");
            return;
        }
        if (IsSelected)
        {
            Utils.LogWarning("[TradeShopListItem.Select] already selected, do nothing");
            return;
        }
        // Runs before the flag is set, so a callback that unselects every item, this one included,
        // can't undo the new choice.
        callback?.Invoke();
        IsSelected = _selectFrame.Active = true;
        unit.SetUnitInfo(master, GetUnitTradeVO);
    }

    public void UnSelect() => IsSelected = _selectFrame.Active = false;

    public void UpdateUnitData(UnitTradeVO? count)
    {
        // Kept even when the item isn't selected, because a later Select passes this count to the
        // unit.
        GetUnitTradeVO = count;
        if (IsSelected)
            unit.UpdateUnitData(master, count);
    }

    [Bound]
    private Image _banner = null!;

    [Bound]
    private Node _selectFrame = null!;

    private TradeShopUnit unit = null!;
    private Action onSelect = null!;
}
