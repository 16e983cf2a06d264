using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.Grade;

/// <summary>What every step of affection brings. The words of some can be heard again.</summary>
public sealed class GradeBonusInfoDialog : DialogBase
{
    /// <param name="grade">His own grade.</param>
    /// <param name="playVoice">Says again what he said at a grade. The dialog waits, and its owner opens it again.</param>
    public void Initialize(int grade, string groupCode, string unitCode, Action<int> playVoice)
    {
        playVoiceAction = playVoice;
        var unit = MasterVO.Instance.UnitMasterDic[unitCode];
        int cost = 0;
        bool isFirst = true;
        foreach (var row in MasterVO.Instance.UnitGradeAttributeMasterDic[groupCode].Values.OrderBy(static row => row.level))
        {
            var item = _listItemBase.Node.Copy(_listItemBase.Node.Parent).Get<GradeBonusInfoListItem>()!;
            item.Initiaize(
                row,
                GradeBonus.StoryOf(unitCode, row.level),
                isFirst ? 0 : row.discounted_cost - cost,
                row.level == grade,
                GradeBonus.HasHomeVoice(unitCode, row.level),
                grade,
                unit.burst_break_count,
                PlayVoiceAction
            );
            (cost, isFirst) = (row.discounted_cost, false);
            if (row.level < grade)
                before++;
        }
        _listItemBase.Node.Active = false;
    }

    /// <summary>Gives the rows a frame of their own to find their places in. Nothing calls it: here they have them as soon as anybody asks.</summary>
    public void UpdateRectSize(Action action)
    {
        Node.Active = true;
        Stage.Timers.NextFrame(() =>
        {
            Node.Active = false;
            Stage.Timers.NextFrame(action);
        });
    }

    public void PlayVoiceAction(int grade)
    {
        CanvasModal.Instance.Show(this);
        CloseNotDestory();
        playVoiceAction(grade);
    }

    /// <summary>Opens the list at the fighter's present grade.</summary>
    protected override void OnStarted()
    {
        base.OnStarted();
        int rows = _listItemBase.Node.Parent!.ChildCount - 1;
        if (rows > 1)
            _scrollView.NormalizedPosition = new(0, 1 - (float)before / (rows - 1));
    }

    /// <summary>Copied for each grade; it lies hidden among its copies.</summary>
    [Bound]
    private GradeBonusInfoListItem _listItemBase = null!;

    [Bound]
    private ScrollView _scrollView = null!;

    private Action<int> playVoiceAction = static _ => { };

    /// <summary>Grades that lie behind him.</summary>
    private int before;
}
