/*
 * Shows the rewards of a login bonus card, day by day, with the period it runs. The dialog takes
 * the period and the received marks from the player's own card, or reckons the period for a card
 * bought now. It makes one list item per reward and gives it a callback, through which a tap comes
 * back to open the item's details.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Shared.Icon;
using Scenes.Shop;

namespace Scenes.ChargeShop;

/// <summary>What a card that is sold gives on each day.</summary>
public sealed class LoginBonusInfoDialog : DialogBase
{
    /// <param name="own">The player's own card; none when he has none that runs.</param>
    public void Initialize(LoginBonusMasterVO master, LoginBonusVO? own, int subscribableDays)
    {
        _nameText.Text = master.name;
        var reset = App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default);
        // The day on which it is bought may have begun yesterday.
        var begin = own?.StartedAt ?? GameDay.NextReset(App.Now, reset);
        // Without an own card the end is counted from the beginning: 30 days from 1 April end on 1
        // May, at the reset hour.
        var end = own?.ExpiredAt ?? begin.AddDays(subscribableDays);
        _periodText.Text = $"{begin:yyyy年M月d日} {reset:H時} ～ {end:yyyy年M月d日} {reset:H時}まで";
        // Places count from 0 and days from 1: on day 3, places 0 and 1 are marked as received and
        // the third is still open.
        foreach (var (place, item) in master.items.Index())
            Dialogs.New<LoginBonusListItem>(_itemListParent).Initialize(item, own is not null && place < own.day - 1, OnClickDetailButton);
    }

    public void OnClickDetailButton(string itemCode) => DialogManager.OpenItemDetailDialog(itemCode);

    [Bound]
    private Label _nameText = null!,
        _periodText = null!;

    [Bound]
    private Node _itemListParent = null!;
}

/// <summary>What one day brings.</summary>
public sealed class LoginBonusListItem : Component
{
    /// <summary>
    /// Meant to run once per item: each call adds another click handler, and a darkened icon is not
    /// brightened again.
    /// </summary>
    public void Initialize(LoginBonusItemMasterVO reward, bool isReceived, Action<string> tapped)
    {
        _itemIcon.Initialize(reward.item_code, _itemIcon.Node.Width, itemNum: 0);
        _dayText.Text = $"{reward.day}";
        _countText.Text = $"x {reward.amount}";
        _checkMark.Active = isReceived;
        _pickFrame.Active = reward.recommend_item;
        if (isReceived)
            _itemIcon.SetColor(received);
        Get<Button>()!.Click.Add(() => tapped(reward.item_code));
    }

    private static readonly Colour received = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private Label _dayText = null!,
        _countText = null!;

    [Bound]
    private Node _checkMark = null!,
        _pickFrame = null!;
}
