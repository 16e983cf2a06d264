using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.ChargeShop;
using Scenes.Shared;

namespace Scenes.PaymentShop;

/// <summary>An offer of several things at once: what is in it, how long it stays, and how often it can still be had. Nothing opens it; players see <see cref="ChargePackItem"/>.</summary>
public sealed class PaymentPackItem : PaymentOffer
{
    public void SetData(PaymentShopVO record, Action onClick)
    {
        Show(record, onClick);
        if (record.campaign)
            foreach (var frame in _frames)
                frame.Tint(_campaignColour);
        _titleText.Text = record.name;
        _numText.Text = $"神霊石{record.add_charge_point}";
        bool hasEnd = record.end_at != default;
        _otoku.Active = _remainingTime.Active = hasEnd;
        _remainingTimeText.Text = hasEnd ? ChargePackItem.RemainingTime(record.end_at - App.Now) : "";
        _buyLimit.Active = record.maximum_count != 0;
        _buyLimitText.Text = $"購入可能数あと：{record.maximum_count - record.current_count}";
        foreach (var part in record.pack_items)
            Dialogs.New<PackItem>(_content).SetData(part);
    }

    [Bound]
    private Label _titleText = null!,
        _remainingTimeText = null!,
        _buyLimitText = null!;

    [Bound]
    private Node _remainingTime = null!,
        _buyLimit = null!,
        _otoku = null!,
        _content = null!;

    [Bound]
    private List<Graphic> _frames = [];

    [Bound]
    private Colour _campaignColour;
}
