using Orvane.Core;
using Orvane.Core.Tutorial;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Orvane.SceneController;

// The first visits.
public sealed partial class UnitSceneController
{
    private static bool Knows(KIND lesson) => App.core.playerVO.IsUnlockTutorial((int)lesson);

    /// <summary>A lesson is still to come, about a fighter whom the list must show.</summary>
    private static bool PlayTutorial =>
        !Knows(KIND.UNIT_POWER_UP)
        || !Knows(KIND.UNIT_ENHANCEMENT)
        || !Knows(KIND.UNIT_GIFT)
        || Knows(KIND.RAID) && !Knows(KIND.UNIT_WEAPON);

    private void TutorialCheckAndStart() { }

    private void TutorialEnhancement1() { }

    private void TutorialGift1() { }

    private void TutorialWeapon1() { }

    private void TutorialSkill() { }

    private void TutorialSkill3() { }
}
