/*
 * Lets the player choose how many tickets to spend, by slider or buttons, up to the smaller of
 * tickets held and battles the budget allows. Both ways end in SetUseNum, which keeps number,
 * remaining stock and buttons in step.
 */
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
        this.onDecide = onDecide;
        speedTicketMaster = MasterVO.Instance.item_masters.Find(static row => row.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET)!;
        ShowQuest(questCode);
        _heldTicketsText.Text = $"/{Held.NumberWithDelimiter()}個";
        // One ticket's share of the slider: with a limit of 4 it is 0.25, and Math.Max keeps a
        // limit of 0 from dividing by zero.
        _slider.Value = Held == 0 ? 0 : 1f / Math.Max(Limit, 1);
        sliderValueBase = _slider.Step = _slider.Value;
        _slider.Interactable = Held > 1;
        SetUseNum(Math.Min(Held, 1));
    }

    /// <summary>Wired to the minus and the plus, with −1 and 1.</summary>
    public void OnClickTicketButton(int step)
    {
        // Moves only the slider; useNum follows through OnValueChanged. With a base of 0.25, going
        // from 2 to 3 sets 0.75.
        if (step > 0 ? useNum < Limit : useNum >= 2)
            _slider.Value = sliderValueBase * (useNum + step);
    }

    public void OnValueChanged(float value)
    {
        if (onDecide is null || Held == 0)
            return;
        // Rounds, because a product such as 0.75 times 4 may land just beside the whole number.
        // Values at or below the base give 1, never 0.
        SetUseNum(sliderValueBase == 0 || value <= sliderValueBase ? 1 : (int)MathF.Round(value * Limit));
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        Close();
        onDecide!(useNum);
    }

    public void OnClickDisableDicideButton() => ShortMessage.Show($"{speedTicketMaster.name}を所持していません");

    [Bound]
    private Label _heldTicketsText = null!,
        _useTicketNumInputField = null!,
        _restNumText = null!;

    private ItemMasterVO speedTicketMaster = null!;
    private Action<int>? onDecide;
    private int useNum;

    /// <summary>Where the slider stands for one ticket.</summary>
    private float sliderValueBase;

    private int Held => speedTicketMaster.have_num;

    private int Limit => Math.Min(Held, Budget.Limit);

    private void SetUseNum(int count)
    {
        useNum = count;
        _useTicketNumInputField.Text = count.NumberWithDelimiter();
        _restNumText.Text = Budget.Change(count, "→");
        _minusButton.Interactable = count > 1;
        _plusButton.Interactable = count < Held && Budget.Allows(count + 1);
        _decideButton.Interactable = Held > 0;
    }
}
