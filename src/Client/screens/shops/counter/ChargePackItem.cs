/*
 * Fills the counter's tile for a pack, and one ChargePackItemLineUp row for each thing in it.
 * SetData clears the cover, shows the pack's data and has ShowAvailability choose between a
 * running subscription, a remaining count and a pack that is bought out; age is checked by
 * SetAgeBuyPrice. Whatever blocks the pack goes through Cover. The tile keeps the pack, since the
 * login bonus button looks for its card there later.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Gacha.Probability;
using Scenes.Shared;

namespace Scenes.ChargeShop;

/// <summary>A pack at the counter: what is in it, how long it stays, how often it can be had, and its price.</summary>
public sealed class ChargePackItem : Component
{
    public void SetData(PaymentShopVO pack, Action onClick)
    {
        this.onClick = onClick;
        paymentShopVO = pack;
        // Taken off before ShowAvailability runs, which lays it on again where it is needed.
        _disableCoverModalGO.Active = false;
        // Without a campaign the head keeps the colour it has.
        _head.Colour = pack.campaign ? _packBgColorWhenCampaign : _head.Colour;
        _titleText.Text = pack.name;
        bool hasPoints = pack.add_charge_point + pack.add_free_point > 0;
        _points.Active = hasPoints;
        ChargeGemItem.ShowPoints(pack, _totalGemNumText, _gemNumText, _omakeGemNumText);
        _price.Initialize(pack.currency_item_code, pack.price);
        // An end left at the default value means that the pack has none; then no countdown runs.
        bool hasEnd = pack.end_at != default;
        _remainingTimeGO.Active = hasEnd;
        // What is no longer to be had leaves the counter.
        if (hasEnd)
            _remainingTimeText.Run(pack.end_at, RemainingTime, () => Node.Active = false);
        _newBadgeGO.Active = pack.is_badge_display;
        // Hidden first, because ShowAvailability only ever turns it on.
        _rightLimitNumGO.Active = false;
        ShowAvailability(pack);
        foreach (var part in pack.pack_items)
        {
            var row = Dialogs.New<ChargePackItemLineUp>(_packItemContent);
            // A pass takes the simple form, so its number isn't marked as daily even in a pack
            // with subscribable days.
            if (part.IsBattlePass)
                row.InitializeSimple(part);
            else
                row.Initialize(part, pack.subscribable_days != 0);
        }
        _loginBounusInfoButton.Active = pack.IsLoginBonusPack;
        _packIconRawImage.ShowWhenLoaded(pack.icon_path);
    }

    public void OnClick() => onClick?.Invoke();

    /// <summary>Takes it away, with the picture that it may still wait for.</summary>
    public void Dispose()
    {
        _packIconRawImage.ExpectNothing();
        Node.Destroy();
    }

    /// <summary>Whoever is too young for the price this month can't buy it.</summary>
    public void SetAgeBuyPrice(int price)
    {
        bool isAllowed = AgeVerification.Instance.CheckBuyPrice(price);
        Get<Button>()!.Interactable = isAllowed;
        // The empty label adds no words of its own to the cover.
        if (!isAllowed)
            Cover("");
    }

    /// <summary>Tells what the pack's card gives on each day.</summary>
    public void OnClickLoginBonusInfoButton()
    {
        // The button is shown only for a login bonus pack, and the lookup counts on such a pack
        // having a part with a card.
        var card = paymentShopVO.pack_items.Find(static part => part.IsLoginBonus)!.loginBonusMaster!;
        App.proxy.userProxy.GetLoginBonusVO(card.code, own =>
        {
            // The player's card is running if its end is not past, is not MaxValue, and its day is
            // within the card: with a day_count of 10, day 10 still counts and day 11 doesn't.
            // Otherwise the dialog gets null for the player's own state.
            bool isRunning = own.ExpiredAt >= App.Now && own.ExpiredAt != DateTime.MaxValue && own.day <= card.day_count;
            var dialog = Dialogs.New<LoginBonusInfoDialog>();
            dialog.Initialize(card, isRunning ? own : null, paymentShopVO.subscribable_days);
            DialogManager.Open(dialog);
        });
    }

    /// <summary>How long the pack can still be had, always rounded up.</summary>
    internal static string RemainingTime(TimeSpan left) =>
        left.TotalHours > 24 ? $"あと{(int)(left.TotalHours / 24 + 1)}日"
        : left.TotalHours < 1 ? $"あと{(int)(left.TotalMinutes + 1)}分"
        : $"あと{(int)(left.TotalHours + 1)}時間";

    [Bound]
    private Label _titleText = null!,
        _totalGemNumText = null!,
        _gemNumText = null!,
        _omakeGemNumText = null!,
        _rightlimitNumText = null!,
        _disableCoverLabelText = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    [Bound]
    private Image _head = null!,
        _packIconRawImage = null!;

    [Bound]
    private Colour _packBgColorWhenCampaign;

    [Bound]
    private Node _points = null!,
        _newBadgeGO = null!,
        _rightLimitNumGO = null!,
        _remainingTimeGO = null!,
        _packItemContent = null!,
        _loginBounusInfoButton = null!,
        _disableCoverModalGO = null!,
        _disableCoverLabel = null!;

    [Bound]
    private PriceTag _price = null!;

    private Action? onClick;
    private PaymentShopVO paymentShopVO = null!;

    private void ShowAvailability(PaymentShopVO pack)
    {
        // With a maximum of 0 this is never above zero unless the count is negative, so an
        // unlimited pack shows no number and passes on to the age check.
        int left = pack.maximum_count - pack.current_count;
        // Comes before the count, so a subscription that can't be bought again yet shows its days
        // left and not how many remain.
        if (pack.subscribable_days != 0 && !pack.purchasable)
        {
            Cover($"あと{pack.remain_days}日有効");
            _newBadgeGO.Active = false;
        }
        else if (left > 0)
        {
            _rightLimitNumGO.Active = true;
            _rightlimitNumText.Text = $"残り{left}個";
        }
        else if (pack.maximum_count != 0 && pack.subscribable_days == 0)
        {
            Cover("購入済み");
            Get<Button>()!.Interactable = false;
            // Leaves before the age check, which would set the button by age alone and could open
            // it again.
            return;
        }
        SetAgeBuyPrice(pack.price);
    }

    /// <summary>
    /// An empty label keeps the text that is there. If the days left were written first and the age
    /// check then covers the tile too, the days stay readable. The label is shown only if it has
    /// text.
    /// </summary>
    private void Cover(string label)
    {
        _disableCoverModalGO.Active = true;
        if (label.Length > 0)
            _disableCoverLabelText.Text = label;
        _disableCoverLabel.Active = _disableCoverLabelText.Text.Length > 0;
    }
}

/// <summary>One thing in a pack that is on sale.</summary>
public sealed class ChargePackItemLineUp : Component
{
    /// <param name="isDaily">It comes every day.</param>
    public void Initialize(PaymentShopItemVO item, bool isDaily)
    {
        // The icon is filled only if the part has one; a hidden icon is left as it is.
        _itemIcon.Node.Active = PackPart.HasIcon(item);
        if (PackPart.HasIcon(item))
            _itemIcon.Initialize(item.item_code, _itemIcon.Node.Width, itemNum: 0);
        _itemNameText.Text = PackPart.NameOf(item);
        // For three of a thing with an icon this reads 毎日×3 in a daily pack, and ×3 otherwise.
        _itemNumText.Text = (isDaily && PackPart.HasIcon(item) ? "毎日×" : "×") + item.num;
        // Kept for the detail button, which is shown only if there is at least one gacha to tell
        // of.
        gachas = PackPart.GachasOf(item);
        _detailButton.Active = gachas.Count > 0;
    }

    /// <summary>A season's pass: there is no more to it than its name.</summary>
    public void InitializeSimple(PaymentShopItemVO item) => Initialize(item, isDaily: false);

    /// <summary>What the ticket can bring, and how often.</summary>
    public void OnClickDetailButton() => ProbabilityDialog.Show(gachas);

    [Bound]
    private Shared.Icon.ItemIcon _itemIcon = null!;

    [Bound]
    private Label _itemNameText = null!,
        _itemNumText = null!;

    [Bound]
    private Node _detailButton = null!;

    private List<GachaMasterVO> gachas = [];
}
