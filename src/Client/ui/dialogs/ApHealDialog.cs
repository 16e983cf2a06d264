/*
 * Sells stamina for premium currency in whole purchases, no more than both the balance and the
 * room below the maximum allow. Initialize counts that limit and sets the slider, whose value is
 * the chosen share of it. OnValueChanged turns the share back into buyNum and refreshes buttons
 * and texts. OnClickHealAp sends buyNum to the shop proxy and closes the dialog once the callback
 * runs.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.SceneController;

/// <summary>Buys stamina with premium currency, as often as there is room for it.</summary>
public sealed class ApHealDialog : DialogBase
{
    public static ApHealDialog Build()
    {
        var dialog = Dialogs.New<ApHealDialog>();
        dialog.Initialize();
        return dialog;
    }

    public void Initialize()
    {
        bool canPay = Power >= Price;
        _decideButton.Interactable = canPay;
        _maxApText.Text = $"上限 {App.core.gameInfoVO.max_ap}";
        // With 50 held at a price of 20, and room for 35 at a gain of 10, this is min(2, 3) = 2.
        buyableNum = Math.Min(Whole(Power, Price), Whole(App.core.gameInfoVO.max_ap - App.core.playerVO.ap, Gain));
        _slider.Value = canPay && buyableNum > 0 ? 1f / buyableNum : 0;
        // One purchase is both the smallest value and the step: with 4 buyable, all of these are
        // 0.25.
        _slider.Min = _slider.Step = sliderValueBase = _slider.Value;
        OnValueChanged(_slider.Value);
    }

    public void OnValueChanged(float value)
    {
        // Rounded, since a share such as 1f / 3 is inexact and a bare cast could lose a purchase.
        buyNum = (int)MathF.Round(value * buyableNum);
        CheckButton();
        SetText();
    }

    /// <summary>Wired to the minus and the plus, with −1 and 1.</summary>
    public void OnClickButton(int step)
    {
        if (step > 0 ? buyNum >= buyableNum : buyNum < 2)
            return;
        // Moves the slider alone: buyNum is written only in OnValueChanged, from the slider's
        // value.
        _slider.Value = sliderValueBase * (buyNum + step);
    }

    public void OnClickHealAp()
    {
        if (mode != Mode.Opened)
            return;
        // The dialog may be destroyed before the callback runs, which therefore checks for it
        // before closing.
        App.proxy.paymentShopProxy.BuyAP(buyNum, () =>
        {
            DialogManager.Open(ConfirmDialog.Build("確認", "おにぎりを回復しました。", null, "決定"));
            if (this != null)
                Close();
        });
    }

    public void OnClickBackButton() => Close();

    [Bound]
    private Button _minusButton = null!,
        _plusButton = null!,
        _decideButton = null!;

    [Bound]
    private Label _haveAPNumText = null!,
        _maxApText = null!,
        _currentGemText = null!,
        _remainingGemText = null!,
        _confirmText = null!,
        _buyAPNumInputField = null!;

    [Bound]
    private Slider _slider = null!;

    /// <summary>Where the slider stands for one purchase.</summary>
    private float sliderValueBase;

    private int buyNum;
    private int buyableNum;

    private static int Power => App.core.playerVO.power;

    private static int Price => App.core.gameInfoVO.paid_ap_power;

    private static int Gain => App.core.gameInfoVO.paid_ap;

    /// <summary>
    /// Rounds down, so 35 / 10 gives 3; a part of 0 gives 0 instead of a division by zero.
    /// </summary>
    private static int Whole(int amount, int part) => part == 0 ? 0 : amount / part;

    private void CheckButton()
    {
        _minusButton.Interactable = buyNum > 1;
        _plusButton.Interactable = buyNum != buyableNum;
        _slider.Interactable = Power >= Price;
    }

    private void SetText()
    {
        int bought = buyNum * Gain;
        int paid = buyNum * Price;
        // It grows while the player thinks.
        _haveAPNumText.Text = App.core.playerVO.ap.ToString(CultureInfo.InvariantCulture);
        _buyAPNumInputField.Text = (App.core.playerVO.ap + bought).NumberWithDelimiter();
        _currentGemText.Text = Power.NumberWithDelimiter();
        _remainingGemText.Text = (Power - paid).NumberWithDelimiter();
        _confirmText.Text =
            buyableNum == 0 && Power < Price
                ? $"龍玉が足りません\n{Gain}おにぎりに、{Price}龍玉が必要です"
                : $"<color=#24696C>{paid.NumberWithDelimiter()}</color>龍玉を消費して\n<color=#B83A2E>{bought.NumberWithDelimiter()}</color>おにぎりを回復しますか？";
    }
}
