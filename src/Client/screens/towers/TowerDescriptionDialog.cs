using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>Advice for a step of a tower: a note on ruled lines, fighters who do well there, and the rule that holds.</summary>
public sealed class TowerDescriptionDialog : DialogBase
{
    public void Initialize(string description, List<string> unitCodes, string rule)
    {
        _descriptionText.Text = description;
        Rule(Math.Max(_descriptionText.LineCount, MIN_CREATE_NUM));
        foreach (string code in unitCodes)
            AddUnit(code);
        _unitIconParent.Parent!.Active = unitCodes.Count > 0;
        _ruleText.Text = rule;
        _ruleButton.Active = rule.Length > 0;
    }

    public void OnClickRuleButton() => _ruleTextParent.Active = true;

    public void OnClickRuleTextModal() => _ruleTextParent.Active = false;

    public void OnClickCloseButton() => Close();

    private const int MIN_CREATE_NUM = 10;

    /// <summary>Holds one ruled line, which is copied.</summary>
    [Bound]
    private Node _underScoreParent = null!;

    [Bound]
    private Label _descriptionText = null!,
        _ruleText = null!;

    [Bound]
    private Node _unitIconParent = null!,
        _ruleTextParent = null!,
        _ruleButton = null!;

    /// <summary>Also a short note fills its page.</summary>
    private void Rule(int lines)
    {
        var line = _underScoreParent[0];
        for (int i = 1; i < lines; i++)
            line.Copy(_underScoreParent);
        _underScoreParent.Parent!.Height = lines * line.Height;
    }

    /// <summary>A tap tells what he may become: he is advised for that.</summary>
    private void AddUnit(string code)
    {
        var icon = Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(_unitIconParent);
        icon.Set(code);
        icon.ListenToTaps(() =>
        {
            var dialog = Dialogs.New<UnitInfoDialog>();
            dialog.Initialize(MasterVO.Instance.UnitMasterDic[code]);
            dialog.OnClickSwitchMaxMinButton();
            DialogManager.Open(dialog);
        });
    }
}
