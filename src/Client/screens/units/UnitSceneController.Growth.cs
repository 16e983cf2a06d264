using Orvane.VO;
using Scenes.Unit.Grade;

namespace Orvane.SceneController;

// What follows when somebody has grown.
public sealed partial class UnitSceneController
{
    private GradeBonusInfoDialog? _gradeBonusInfoDialog;

    private void OnLevelUp(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice) { }

    private void OnEnhance(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice, bool rankup) { }

    private void GradeUPSDSet() { }

    private void OnGradePointUp(List<string> presentItemCodes, bool isCancel) { }

    private void OnGradeLevelUp(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice) { }

    private void OnClickBonusInfoButton() { }
}
