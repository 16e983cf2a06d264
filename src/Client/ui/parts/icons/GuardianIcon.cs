/*
 * Shows a guardian's role either as a picture for a value or as an attribute icon. Each of the two
 * setters turns its number into a kind, writes the matching label and ends in Show, which makes
 * one icon visible and hides the other. The last setter called therefore decides what is seen.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>What a guardian of the garden is there for: a value, or the resistance to an attribute.</summary>
public sealed class GuardianIcon : Component
{
    public void SetStatusGuardianRole(int guardianStatusKind)
    {
        var kind = (StatusVO.KIND)guardianStatusKind;
        var assets = App.uiAssets;
        _roleName.Write(StatusVO.GetStatusGuardianRoleLabel(kind));
        // A kind without a picture of its own keeps the one already there, though its label is
        // still written.
        _roleIcon.Picture = kind switch
        {
            StatusVO.KIND.HP => assets.guardianHpIcon,
            StatusVO.KIND.PHYSICAL_OFFENCE => assets.guardianAttackIcon,
            StatusVO.KIND.MAGICAL_OFFENCE => assets.guardianMAttackIcon,
            StatusVO.KIND.PHYSICAL_DEFENCE => assets.guardianDefenceIcon,
            StatusVO.KIND.MAGICAL_DEFENCE => assets.guardianMDefenceIcon,
            _ => _roleIcon.Picture,
        };
        Show(role: true);
    }

    public void SetAttrRegistGuardianRole(int guardianAttrRegistKind)
    {
        var kind = (StatusVO.ATTR_REGIST_KIND)guardianAttrRegistKind;
        _roleName.Write(StatusVO.GetAttrRegistGuardianRoleLabel(kind));
        // A kind that belongs to no attribute leaves the attribute icon as it was last set.
        if (StatusVO.AttributeOf(kind) is { } attribute)
            _attrIcon.Set((int)attribute);
        Show(role: false);
    }

    [Bound]
    private AttrIcon _attrIcon = null!;

    [Bound]
    private Image _roleIcon = null!;

    [Bound(Optional = true)]
    private Label? _roleName;

    /// <summary>
    /// Both nodes are switched together, so exactly one of the two is active afterwards.
    /// </summary>
    private void Show(bool role)
    {
        _roleIcon.Node.Active = role;
        _attrIcon.Node.Active = !role;
    }
}
