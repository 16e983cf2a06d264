using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>What the chosen skill does, while a target is chosen.</summary>
public sealed class SkillDescription : Component
{
    public void Show(ActiveAbilityMasterVO skill)
    {
        _nameText.Text = skill.name;
        _description.Text = skill.description;
        Node.Active = true;
    }

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _description = null!;
}
