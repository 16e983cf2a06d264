using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A skill in a list: picture, name, cost, rest and what it does.</summary>
public sealed class SkillListItem : LoadingIcon
{
    public void Initialize(ActiveAbilityMasterVO vo)
    {
        Load(_skillIconTexture, vo.icon_image_path);
        _nameText.Text = vo.name;
        _mpValue.Write(vo.mp);
        _ctValue.Write(vo.recast_sec);
        _descriptionText.Text = vo.description;
        SetSkillTypeIcon(vo);
    }

    /// <summary>The row shows no signs of what kind a skill is: its picture tells.</summary>
    public void SetSkillTypeIcon(ActiveAbilityMasterVO vo) { }

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Image _skillIconTexture = null!;

    [Bound]
    private Label _mpValue = null!,
        _ctValue = null!;

    [Bound]
    private Label _descriptionText = null!;
}
