using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>Asks whether to buy a pack for money, with all that is in it. Nothing opens it; players see the counter's own question.</summary>
public sealed class PaymentPackConfirmWindow : DialogBase
{
    /// <param name="callback">The player wants it.</param>
    public void Initialize(PaymentShopVO paymentShopVO, Action? callback)
    {
        this.callback = callback;
        _confirmText.Text = paymentShopVO.name + "を購入しますか？";
        _window.Width = Math.Max(defaultWidth, _confirmText.OneLineWidth + paddingWidth);
        _paymentMoneyNumText.Text = paymentShopVO.price.NumberWithDelimiter() + "円";
        if (paymentShopVO.add_charge_point != 0)
            AddRow().SetPowerText(paymentShopVO.add_charge_point, isOmake: false);
        if (paymentShopVO.add_free_point != 0)
            AddRow().SetPowerText(paymentShopVO.add_free_point, isOmake: true);
        foreach (var item in paymentShopVO.pack_items)
            AddRow().Initialize(item);
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        callback?.Invoke();
    }

    public void OnClickCancelButton() => Close();

    private const int defaultWidth = 579;
    private const int paddingWidth = 80;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _confirmText = null!,
        _paymentMoneyNumText = null!;

    [Bound]
    private ScrollView _items = null!;

    private Action? callback;

    private PaymentConfirmListItem AddRow() => Dialogs.New<PaymentConfirmListItem>(_items.Content);
}

/// <summary>One thing in the pack.</summary>
public sealed class PaymentConfirmListItem : Component
{
    public void Initialize(PaymentShopItemVO itemVO) =>
        _numText.Text = $"{itemVO.itemMaster?.name ?? itemVO.loginBonusMaster?.name ?? itemVO.battlePassMaster?.name}×{itemVO.num}";

    /// <param name="isOmake">It comes on top.</param>
    public void SetPowerText(int num, bool isOmake) => _numText.Text = (isOmake ? "神霊石(おまけ)×" : "神霊石×") + num;

    [Bound]
    private Label _numText = null!;
}

/// <summary>What the law on payments wants to be told. Nothing opens it; players see the site's page.</summary>
public sealed class PaymentTermsWindow : DialogBase
{
    public void OnClickCancelButton() => Close();
}

/// <summary>What the law on commercial transactions wants to be told. Nothing opens it; players see the site's page.</summary>
public sealed class SCTLWindow : DialogBase
{
    public void OnClickCancelButton() => Close();
}
