/*
 * Lists the rewards of each class in a contest, with one tab for each kind of reward. Initialize
 * gathers the contest's classes once, shows the first kind and then connects the tabs. A tab that
 * is switched on rebuilds the list from those same classes, and each row shows a class badge with
 * its rewards.
 */
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared.Icon;
using REWARD_TYPE = Orvane.VO.ScoreAttackGradeRewardItemMasterVO.REWARD_TYPE;

namespace Scenes.ScoreAttack;

/// <summary>What the classes give: for reaching them, for a term in them, and for coming.</summary>
public sealed class ScoreAttackRewardDialog : DialogBase
{
    public void Initialize(string scoreAttackCode)
    {
        // Must be filled before CreateRewardList reads it. The order set here, highest class
        // first, is the order of the rows in each tab.
        scoreAttackGradeMasterVOs =
        [
            .. MasterVO
                .Instance.score_attack_grade_masters.Where(row => row.score_attack_code == scoreAttackCode)
                .OrderByDescending(static row => row.grade),
        ];
        CreateRewardList(REWARD_TYPE.FIRST);
        SetToggleAction();
    }

    /// <summary>
    /// Classes that give nothing of this kind are left out: if classes 5, 4 and 3 have 2, 0 and 1
    /// rewards, only the rows for 5 and 3 appear.
    /// </summary>
    public void CreateRewardList(REWARD_TYPE type) =>
        _scoreAttackRewardScrollView.Initialize(
            [
                .. scoreAttackGradeMasterVOs
                    .Select(row => new ScoreAttackRewardListItemData(row.grade, row.GetSelectTypeReward((int)type)))
                    .Where(static row => row.rewards.Count > 0),
            ],
            fixedPosition: true
        );

    /// <summary>
    /// Adds a listener to each tab on every call, so a second call would build the list twice for
    /// each change.
    /// </summary>
    public void SetToggleAction()
    {
        foreach (var tab in _toggleDatas)
            tab.Toggle.Change.Add(on => ToggleAction(on, tab.RewardType));
    }

    public void ToggleAction(bool isOn, REWARD_TYPE type)
    {
        // The tab that is switched off reports too, and is passed over so that only the new choice
        // fills the list.
        if (isOn)
            CreateRewardList(type);
    }

    [Bound]
    private ScoreAttackRewardScrollView _scoreAttackRewardScrollView = null!;

    [Bound]
    private List<ScoreAttackToggleData> _toggleDatas = [];

    private List<ScoreAttackGradeMasterVO> scoreAttackGradeMasterVOs = [];
}

/// <summary>The tab of one kind of rewards.</summary>
public sealed class ScoreAttackToggleData : Component
{
    public REWARD_TYPE RewardType => (REWARD_TYPE)_rewardType;

    public Toggle Toggle => Get<Toggle>()!;

    /// <summary>
    /// Bound as a plain number and cast by RewardType, so it has to match a value of REWARD_TYPE. A
    /// tab with nothing bound stands for FIRST.
    /// </summary>
    [Bound]
    private int _rewardType = (int)REWARD_TYPE.FIRST;
}

public sealed record ScoreAttackRewardListItemData(int grade, List<ScoreAttackGradeRewardItemMasterVO> rewards);

public sealed class ScoreAttackRewardListItem : TableViewCell<ScoreAttackRewardListItemData>
{
    public override void UpdateContent(ScoreAttackRewardListItemData itemData)
    {
        _label.Show(itemData.grade);
        // Passes each reward on as a pair of item code and amount, in the order of the list.
        _rewards.Fill(itemData.rewards.Select(static reward => (reward.item_code, reward.item_num)));
    }

    [Bound]
    private GradeBadge _label = null!;

    [Bound]
    private RewardStrip _rewards = null!;
}

public sealed class ScoreAttackRewardScrollView : TableViewController<ScoreAttackRewardListItemData>;
