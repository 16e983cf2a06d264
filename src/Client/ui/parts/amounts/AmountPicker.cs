using Orvane.Extensions;

namespace Scenes.Shared;

/// <summary>
/// How many: from one up to what is possible, by buttons or slider, which always agree. Where nothing is possible it stands at 0.
/// A window may lay it out in its own way: whatever it leaves out is not there.
/// </summary>
public sealed class AmountPicker : Component
{
    public int Amount { get; private set; }

    public int Most { get; private set; }

    /// <param name="most">How many are possible.</param>
    /// <param name="onChange">Hears of each new amount once, beginning with the first.</param>
    public void Initialize(int most, Action<int>? onChange = null)
    {
        Most = Math.Max(0, most);
        changed = onChange;
        _mostText.Write("/ " + Most.NumberWithDelimiter());
        Amount = Least;
        ShowAmount();
        changed?.Invoke(Amount);
    }

    /// <summary>Wired to the buttons, with −10, −1, 1 and 10.</summary>
    public void Step(int step) => Choose((int)Math.Clamp((long)Amount + step, 0, Most));

    /// <summary>Wired to the slider, of whose value the whole part counts. A handle that stands on a number may report a little less.</summary>
    public void Slide(float amount)
    {
        if (!isShowing)
            Choose((int)(amount + reportedLess));
    }

    public void Choose(int amount)
    {
        int chosen = Math.Clamp(amount, Least, Most);
        bool isNew = chosen != Amount;
        Amount = chosen;
        // Also when it stays: a slider drawn below one goes back to it.
        ShowAmount();
        if (isNew)
            changed?.Invoke(Amount);
    }

    private const float reportedLess = 0.01f;

    [Bound]
    private Label _amountText = null!;

    /// <summary>The steps down and up, the small ones first.</summary>
    [Bound]
    private Button _minusButton = null!,
        _plusButton = null!;

    [Bound(Optional = true)]
    private Button? _minusTenButton,
        _plusTenButton;

    [Bound(Optional = true)]
    private Label? _mostText;

    [Bound(Optional = true)]
    private Slider? _slider;

    private Action<int>? changed;

    private int Least => Math.Min(1, Most);

    /// <summary>The slider reports what it is set to as well.</summary>
    private bool isShowing;

    private void ShowAmount()
    {
        _amountText.Text = Amount.NumberWithDelimiter();
        Enable(_minusButton, Amount > Least);
        Enable(_minusTenButton, Amount > Least);
        Enable(_plusButton, Amount < Most);
        Enable(_plusTenButton, Amount < Most);
        if (_slider == null)
            return;
        isShowing = true;
        _slider.Max = Math.Max(1, Most);
        _slider.Value = Amount;
        _slider.Interactable = Most > Least;
        isShowing = false;
    }

    private static void Enable(Button? step, bool enabled)
    {
        if (step != null)
            step.Interactable = enabled;
    }
}
