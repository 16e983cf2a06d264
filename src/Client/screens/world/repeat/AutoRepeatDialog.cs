using Orvane.Extensions;
using Orvane.SceneController;

namespace Scenes.World;

/// <summary>How many times in a row a quest is fought.</summary>
public sealed class AutoRepeatDialog : QuestCountDialog
{
    /// <param name="onDecide">Gets the number of battles, and whether the game closes after them.</param>
    public void Initialize(string questCode, Action<int, bool> onDecide)
    {
        this.onDecide = onDecide;
        ShowQuest(questCode);
        _maxRepeatNumText.Text = "1";
        _slider.Min = _slider.Step = 1f / Math.Max(Budget.Limit, 1);
        _slider.Value = 0;
        SetRepeatNum(1);
    }

    /// <summary>Wired to the minus and the plus. A step stops where the player can't pay for more.</summary>
    public void OnClickTicketButton(int step)
    {
        int wanted = repeatNum;
        for (int i = 0; i < Math.Abs(step) && Budget.Allows(wanted + Math.Sign(step)); i++)
            wanted += Math.Sign(step);
        isTicketButton = true;
        _slider.Value = (float)wanted / Budget.Limit;
        isTicketButton = false;
        SetRepeatNum(wanted);
    }

    public void OnValueChanged(float value)
    {
        if (!isTicketButton)
            SetRepeatNum(Math.Max(1, (int)(value * Budget.Limit + rounding)));
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        onDecide(repeatNum, false);
    }

    public void OnClickDisableDicideButton()
    {
        if (Budget.RestDailyCount == 0)
            ShortMessage.Show("本日はもう挑戦できません");
        else
            StaminaShortage.Tell();
    }

    /// <summary>The arrow keys add up parts of the way, which may end a hair before a whole number.</summary>
    private const float rounding = 0.001f;

    [Bound]
    private Label _repeatNumInputField = null!,
        _maxRepeatNumText = null!,
        _useApNumText = null!;

    private Action<int, bool> onDecide = null!;
    private int repeatNum;

    /// <summary>The buttons move the slider, not the player.</summary>
    private bool isTicketButton;

    private void SetRepeatNum(int count)
    {
        repeatNum = count;
        _repeatNumInputField.Text = $"{count.NumberWithDelimiter()}/{Budget.Limit}";
        _useApNumText.Text = Budget.Change(count, " → ");
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = Budget.Allows(count + 1);
        _decideButton.Interactable = count > 0;
    }
}
