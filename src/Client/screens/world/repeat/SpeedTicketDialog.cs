using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>How many battles of a quest are skipped, a ticket for each.</summary>
public sealed class SpeedTicketDialog : DialogBase
{
    /// <param name="onDecide">Gets the number of tickets.</param>
    public void Initialize(string questCode, Action<int> onDecide)
    {
        Node.Active = true;
        _onDecide = onDecide;
        _questMaster = MasterVO.Instance.QuestMasterDic[questCode];
        _speedTicketMaster = MasterVO.Instance.item_masters.Find(static row => row.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET)!;
        budget = new(_questMaster);
        _requiredCostIcon.Initialize(_questMaster.required_item_code, COST_ICON_SIZE, 0);
        _heldTicketsText.Text = $"/{QuestBudget.Text(Held)}個";
        _dailyCount.Active = _questMaster.daily_count_limit > 0;
        _dailyCountText.Text = _questMaster.RestDailyCountText;
        _slider.Value = Held == 0 ? 0 : 1f / Math.Max(Limit, 1);
        _sliderValueBase = _slider.Value;
        _slider.Interactable = Held > 1;
        SetUseNum(Math.Min(Held, 1));
    }

    /// <summary>Wired to the minus and the plus, with −1 and 1.</summary>
    public void OnClickTicketButton(int step)
    {
        if (step > 0 ? _useNum < Limit : _useNum >= 2)
            _slider.Value = _sliderValueBase * (_useNum + step);
    }

    public void OnValueChanged(float value)
    {
        if (_onDecide is null || Held == 0)
            return;
        SetUseNum(_sliderValueBase == 0 || value <= _sliderValueBase ? 1 : (int)MathF.Round(value * Limit));
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        _onDecide!(_useNum);
    }

    public void OnClickDisableDicideButton() => ShortMessage.Show($"{_speedTicketMaster.name}を所持していません");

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
        _heldTicketsText = null!,
        _useTicketNumInputField = null!,
        _restNumText = null!;

    private QuestMasterVO _questMaster = null!;
    private ItemMasterVO _speedTicketMaster = null!;
    private QuestBudget budget = null!;
    private Action<int>? _onDecide;
    private int _useNum;

    /// <summary>Where the slider stands for one ticket.</summary>
    private float _sliderValueBase;

    private int Held => _speedTicketMaster.have_num;

    private int Limit => Math.Min(Held, budget.Limit);

    private void SetUseNum(int count)
    {
        _useNum = count;
        _useTicketNumInputField.Text = QuestBudget.Text(count);
        _restNumText.Text = budget.Change(count, "→");
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = count < Held && budget.Allows(count + 1);
        _decideButton.Interactable = Held > 0;
    }
}
