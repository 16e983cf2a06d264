/*
 * Holds what the dialogs for repeating and skipping battles share: the quest, its budget, the
 * buttons and the slider. A subclass calls ShowQuest from its own Initialize before it reads
 * Budget, which is null until then.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>Asks for a number of battles of a quest, within what the player can pay.</summary>
public abstract class QuestCountDialog : DialogBase
{
    public void OnClickBackButton() => Close();

    protected QuestMasterVO _questMaster { get; private set; } = null!;

    protected QuestBudget Budget { get; private set; } = null!;

    [Bound]
    protected Button _minusButton = null!,
        _plusButton = null!,
        _decideButton = null!;

    [Bound]
    protected Slider _slider = null!;

    protected void ShowQuest(string questCode)
    {
        Node.Active = true;
        _questMaster = MasterVO.Instance.QuestMasterDic[questCode];
        // Stock and daily tries are read once, when the budget is made, so the limits stand still
        // until ShowQuest runs again.
        Budget = new(_questMaster);
        _requiredCostIcon.Initialize(_questMaster.required_item_code, costIconSize, 0);
        _dailyCount.Active = _questMaster.daily_count_limit > 0;
        _dailyCountText.Text = _questMaster.RestDailyCountText;
    }

    private const float costIconSize = 64;

    [Bound]
    private ItemIcon _requiredCostIcon = null!;

    [Bound]
    private Node _dailyCount = null!;

    [Bound]
    private Label _dailyCountText = null!;
}
