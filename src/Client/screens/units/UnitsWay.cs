using Orvane.Core;
using Orvane.SceneController;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Scenes.Unit;

/// <summary>The code names a page of growth by its lesson.</summary>
public sealed class UnitsWay() : Way(Place.Units)
{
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
