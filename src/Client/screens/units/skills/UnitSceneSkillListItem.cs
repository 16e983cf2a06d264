using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>One of a fighter's skills. When it has risen it shines.</summary>
public sealed class UnitSceneSkillListItem : SkillRow
{
    public void UpdateContent(ActiveAbilityMasterVO skill, bool levelUp)
    {
        UpdateContent(skill);
        _skillLvUp.Active = false;
        _skillLvUp.Active = levelUp;
    }

    [Bound]
    private Node _skillLvUp = null!;
}
