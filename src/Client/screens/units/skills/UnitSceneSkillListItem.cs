using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>One of a fighter's skills. When it has risen it shines; one that he can't use yet bears a lock.</summary>
public sealed class UnitSceneSkillListItem : SkillRow
{
    public void UpdateContent(ActiveAbilityMasterVO skill, bool levelUp, bool isClosed)
    {
        UpdateContent(skill);
        _closed.Active = isClosed;
        _skillLvUp.Active = false;
        _skillLvUp.Active = levelUp;
    }

    [Bound]
    private Node _closed = null!,
        _skillLvUp = null!;
}
