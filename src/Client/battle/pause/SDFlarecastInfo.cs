/*
 * Fills in one special skill's icon, name, level and description, and fits its height to the text.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>One special skill beside a fighter that is held.</summary>
public sealed class SDFlarecastInfo : Component
{
    public void Initialize(ActiveAbilityMasterVO skill)
    {
        _icon.DrawWhenLoaded(skill.icon_image_path);
        _name.Text = "【FC】" + skill.name;
        _level.Text = $"Lv{skill.level}";
        _description.Text = skill.description;
        // Needs the text set first: a description 60 high in a label of 40 adds 20.
        Node.Height += _description.PreferredSize.Y - _description.Node.Height;
    }

    [Bound]
    private Image _icon = null!;

    [Bound]
    private Label _name = null!,
        _level = null!,
        _description = null!;
}
