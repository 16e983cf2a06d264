/*
 * Leads to the title by loading its scene with App.Forget handed over; the code is ignored.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.TapStart;

public sealed class TitleWay() : Way(Place.Title)
{
    public override void Enter(string code) => TapStartSceneController.Load(App.Forget);
}
