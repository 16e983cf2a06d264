/*
 * Whatever the code, the same quest decides the lock and the same smith's dialog opens over the
 * present scene; no scene is loaded.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Scenes.Home.BlackSmith;

namespace Scenes.Unit;

public sealed class WeaponsWay() : Way(Place.Weapons)
{
    public override TutorialDatas.KIND Lesson => TutorialDatas.KIND.UNIT_WEAPON;

    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.TUTORIAL_WEAPON_POWERUP_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_UNIT_WEAPON);

    public override void Enter(string code) => BlackSmithDialog.Show();
}
