using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Scenes.World;

/// <summary>Advice for a step of a tower: a note on ruled lines, fighters who do well there, and the rule that holds.</summary>
public sealed class TowerDescriptionDialog : DialogBase
{
    public void Initialize(string description, List<string> unitCodes, string rule)
    {
        _descriptionText.Text = description;
        foreach (string code in unitCodes)
            Stage.Assets.Template("templates/parts/FaceIcon").Create<SimpleUnitIcon>(_unitIconParent).Set(code);
        _unitIconParent.Parent!.Active = unitCodes.Count > 0;
        _ruleText.Text = rule;
        _ruleButton.Active = rule.Length > 0;
    }

    public void OnClickRuleButton() => _ruleTextParent.Active = true;

    public void OnClickRuleTextModal() => _ruleTextParent.Active = false;

    public void OnClickCloseButton() => Close();

    [Bound]
    private Label _descriptionText = null!,
        _ruleText = null!;

    [Bound]
    private Node _unitIconParent = null!,
        _ruleTextParent = null!,
        _ruleButton = null!;
}
