/*
 * Fills one mission entry with its reward icon and a row for each condition. SetData dims a
 * finished entry, builds the reward and passes each condition code, resolved through the master
 * data, to ShowCondition. That picks the row and the wording by kind, and Show writes the value
 * into it. Rows are only ever switched on here, so those not wanted must start out hidden.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>What a quest asks for beyond winning, and what it pays.</summary>
public sealed class MissionInfo : Component
{
    public bool isFinished { get; private set; }

    public void SetData(MissionMasterVO missiomMasterVO, bool isFinished, Action? onClickItemIcon = null)
    {
        this.isFinished = isFinished;
        Node.Opacity = isFinished ? 0.5f : 1;
        // A new icon is added on each call and none is removed, so SetData is meant to run once
        // per entry.
        var reward = Dialogs.New<RewardItemIcon>(_itemIconParent);
        reward.Initialize(missiomMasterVO.reward_code, iconSize, isFinished, missiomMasterVO.reward_amount);
        if (onClickItemIcon is not null)
            reward.ListenToTaps(onClickItemIcon);
        foreach (string code in missiomMasterVO.condition_codes)
            ShowCondition(MasterVO.Instance.MissionCondititonMasterDic[code]);
    }

    private const float iconSize = 94;

    [Bound]
    private Node _itemIconParent = null!;

    [Bound]
    private Node _deadGO = null!;

    [Bound]
    private Node _timeGO = null!;

    [Bound]
    private Node _costGO = null!;

    [Bound]
    private Node _groupGO = null!;

    private void ShowCondition(MissionConditionMasterVO condition)
    {
        // A kind without a case shows no row. The wording carries the sense of the limit: at most
        // for deaths, time and cost, at least for group members.
        switch (condition.kind)
        {
            case MissionConditionMasterVO.DEATH_COUNT:
                Show(_deadGO, condition, "<size=16>以下</size>");
                break;
            case MissionConditionMasterVO.CLEAR_TIME:
                Show(_timeGO, condition, "秒<size=16>以内</size>");
                break;
            case MissionConditionMasterVO.UNIT_JOB:
                Show(_groupGO, condition, "<size=16>以上</size>");
                // This row also names the group to be counted; its icon is looked for even while
                // hidden.
                _groupGO.GetBelow<ForceIcon>(hiddenToo: true)!.SetIcon(condition.unit_group);
                break;
            case MissionConditionMasterVO.UNIT_COST:
                Show(_costGO, condition, "<size=16>以下</size>");
                break;
        }
    }

    private static void Show(Node row, MissionConditionMasterVO condition, string after)
    {
        row.Active = true;
        // The row must have a child called "Value" with a label. A clear time of 120 gives 120秒
        // followed by 以内.
        row.Find("Value")!.Get<Label>().Write(condition.value + after);
    }
}
