using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>How many battles of a quest are skipped, a ticket for each.</summary>
public sealed class SpeedTicketDialog : QuestCountDialog
{
    /// <param name="onDecide">Gets the number of tickets.</param>
    public void Initialize(string questCode, Action<int> onDecide)
    {
        _onDecide = onDecide;
        _speedTicketMaster = MasterVO.Instance.item_masters.Find(static row => row.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET)!;
        ShowQuest(questCode);
        _heldTicketsText.Text = $"/{Held.NumberWithDelimiter()}個";
        _slider.Value = Held == 0 ? 0 : 1f / Math.Max(Limit, 1);
        _sliderValueBase = _slider.Step = _slider.Value;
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

    [Bound]
    private Label _heldTicketsText = null!,
        _useTicketNumInputField = null!,
        _restNumText = null!;

    private ItemMasterVO _speedTicketMaster = null!;
    private Action<int>? _onDecide;
    private int _useNum;

    /// <summary>Where the slider stands for one ticket.</summary>
    private float _sliderValueBase;

    private int Held => _speedTicketMaster.have_num;

    private int Limit => Math.Min(Held, Budget.Limit);

    private void SetUseNum(int count)
    {
        _useNum = count;
        _useTicketNumInputField.Text = count.NumberWithDelimiter();
        _restNumText.Text = Budget.Change(count, "→");
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = count < Held && Budget.Allows(count + 1);
        _decideButton.Interactable = Held > 0;
    }
}
