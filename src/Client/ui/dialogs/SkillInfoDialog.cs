using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>What a skill does at each of its levels.</summary>
public sealed class SkillInfoDialog : DialogBase
{
    /// <param name="abilityGroupCode">The skill.</param>
    /// <param name="nowLevel">The level that the list begins with.</param>
    /// <param name="onCloseCallback">Runs when the dialog closes.</param>
    public void Initialize(string abilityGroupCode, int nowLevel, Action? onCloseCallback = null)
    {
        onBeforeClose = onCloseCallback;
        var levels = MasterVO.Instance.active_ability_masters.FindAll(row => row.group_code == abilityGroupCode);
        foreach (var level in levels.OrderBy(row => row.level))
            Dialogs.New<SkillInfoListItem>(_rows).SetData(level);
        _titleText.Text = levels.MinBy(row => row.level)!.name;
        _list.SetFirstDrawPos(nowLevel);
    }

    /// <summary>Shows a passive skill with the levels that affection opens.</summary>
    public void InitializePassive(string abilityGroupCode, int nowLevel, Action? onCloseCallback = null)
    {
        onBeforeClose = onCloseCallback;
        var levels = MasterVO.Instance.passive_ability_masters.FindAll(row => row.group_code == abilityGroupCode);
        foreach (var level in levels.OrderBy(row => row.level))
            if (MasterVO.Instance.unit_grade_attribute_masters.Find(grade => grade.passive_ability_code == level.code) is { } opening)
                Dialogs.New<SkillInfoListItem>(_rows).SetPassiveData(level, nowLevel, opening.level);
        _titleText.Text = levels.MinBy(row => row.level)!.name;
        _list.SetFirstDrawPos(nowLevel);
    }

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private SkillInfoScrollView _list = null!;

    [Bound]
    private Node _rows = null!;
}
