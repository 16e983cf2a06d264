using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>How many times in a row a quest is fought.</summary>
public sealed class AutoRepeatDialog : DialogBase
{
    /// <param name="onDecide">Gets the number of battles, and whether the game closes after them.</param>
    public void Initialize(string questCode, Action<int, bool> onDecide)
    {
        Node.Active = true;
        _onDecide = onDecide;
        _questMaster = MasterVO.Instance.QuestMasterDic[questCode];
        budget = new(_questMaster);
        _requiredCostIcon.Initialize(_questMaster.required_item_code, COST_ICON_SIZE, 0);
        _dailyCount.Active = _questMaster.daily_count_limit > 0;
        _dailyCountText.Text = _questMaster.RestDailyCountText;
        _maxRepeatNumText.Text = "1";
        _slider.Value = 0;
        SetRepeatNum(1);
    }

    /// <summary>Wired to the minus and the plus. A step stops where the player can't pay for more.</summary>
    public void OnClickTicketButton(int step)
    {
        int wanted = _repeatNum;
        for (int i = 0; i < Math.Abs(step) && budget.Allows(wanted + Math.Sign(step)); i++)
            wanted += Math.Sign(step);
        isTicketButton = true;
        _slider.Value = (float)wanted / budget.Limit;
        isTicketButton = false;
        SetRepeatNum(wanted);
    }

    public void OnValueChanged(float value)
    {
        if (!isTicketButton)
            SetRepeatNum(Math.Max(1, (int)(value * budget.Limit)));
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        _onDecide(_repeatNum, false);
    }

    public void OnClickDisableDicideButton() =>
        ShortMessage.Show(budget.RestDailyCount == 0 ? "本日はもう挑戦できません" : "おにぎりが足りません");

    public void OnClickBackButton() => Close();

    private const float COST_ICON_SIZE = 64;

    [Bound]
    private Button _minusButton = null!,
        _plusButton = null!,
        _decideButton = null!;

    [Bound]
    private Slider _slider = null!;

    [Bound]
    private ItemIcon _requiredCostIcon = null!;

    [Bound]
    private Node _dailyCount = null!;

    [Bound]
    private Label _dailyCountText = null!,
        _repeatNumInputField = null!,
        _maxRepeatNumText = null!,
        _useApNumText = null!;

    private QuestMasterVO _questMaster = null!;
    private QuestBudget budget = null!;
    private Action<int, bool> _onDecide = null!;
    private int _repeatNum;

    /// <summary>The buttons move the slider, not the player.</summary>
    private bool isTicketButton;

    private void SetRepeatNum(int count)
    {
        _repeatNum = count;
        _repeatNumInputField.Text = $"{QuestBudget.Text(count)}/{budget.Limit}";
        _useApNumText.Text = budget.Change(count, " → ");
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = budget.Allows(count + 1);
        _decideButton.Interactable = count > 0;
    }
}
