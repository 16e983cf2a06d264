using Orvane.VO;

namespace Scenes.Unit.SkillSet;

/// <summary>What a fighter can do, and how his skills rise.</summary>
public sealed class SkillSetGroup : Component
{
    /// <param name="onLockBreak">A place for a skill was opened.</param>
    /// <param name="onLevelUp">Skills have risen.</param>
    /// <param name="onMoveToGrade">The player wants to raise the affection, which raises the passive ability.</param>
    public void Initialize(Action onLockBreak, Action onLevelUp, Action onMoveToGrade) { }

    /// <param name="levelUp">They have just risen: let it be seen.</param>
    public void SetData(UnitVO unitVO, bool levelUp) { }

    public void SetPassiveData() { }
}
