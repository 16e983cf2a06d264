/*
 * Supplies one skill icon on demand: the first use takes the bound icon or builds one from the
 * prefab, and later uses get the same object from x_skillIcon.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A place for a skill's icon, which is made when it is first needed and fills the place.</summary>
public sealed class SkillIconCreator : Component
{
    public SkillIcon skillIcon => x_skillIcon == null ? x_skillIcon = _createdSkillIcon == null ? Make() : _createdSkillIcon : x_skillIcon;

    public void SetBy(ActiveAbilityMasterVO activeAbilityMasterVO) => skillIcon.SetBy(activeAbilityMasterVO);

    public void IconSwap(bool isFrontLimit) => skillIcon.IconSwap(isFrontLimit);

    [Bound(Optional = true)]
    private Node? _skillIconParent;

    [Bound]
    private bool _isShowLimitIcon;

    [Bound]
    private bool _isShowRarity = true;

    /// <summary>
    /// An icon bound here is used as it stands, because only Make scales it and applies the two
    /// flags.
    /// </summary>
    [Bound(Optional = true)]
    private SkillIcon? _createdSkillIcon;

    private SkillIcon? x_skillIcon;

    private SkillIcon Make()
    {
        var place = _skillIconParent == null ? Node : _skillIconParent;
        var made = App.prefabs.skillIcon.Create<SkillIcon>(place);
        // A place 60 wide and a prefab 120 wide give a horizontal scale of 0.5.
        made.Node.Scale = place.Size / made.Node.Size;
        made.SetParts(_isShowLimitIcon, _isShowRarity);
        return made;
    }
}
