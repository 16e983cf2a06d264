using Orvane.VO;

namespace Scenes.Unit.Grade;

public sealed class GradeGroup : Component
{
    public void Initialize(
        Action gradeUPSDSet,
        Action<List<string>, bool> onGradePointUp,
        Action<StatusVO, StatusVO, UnitVO, VoiceMasterVO?> onGradeLevelUp,
        Action onBattleSkip
    ) { }

    public void SetData(UnitVO unit) { }
}
