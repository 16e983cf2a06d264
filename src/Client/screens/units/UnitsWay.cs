using Orvane.Core;
using Orvane.SceneController;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Scenes.Unit;

/// <summary>The code names a page of growth by its lesson; that of the fighters themselves stands for growth as a whole.</summary>
public sealed class UnitsWay() : Way(Place.Units)
{
    /// <summary>The rooms are open to everybody, growth is not.</summary>
    public override string? WhyLocked(string code) =>
        Enum.TryParse(code, out KIND lesson) ? UntilWon(TUTORIAL_UNIT_RELEASE_QUEST_CODE, TutorialUnlockMessage[lesson]) : null;

    public override void Enter(string code) =>
        UnitSceneController.Load(
            openTab: code switch
            {
                nameof(KIND.UNIT_POWER_UP) => 1,
                nameof(KIND.UNIT_ENHANCEMENT) => 2,
                nameof(KIND.UNIT_GIFT) => 3,
                _ => 0,
            }
        );
}
