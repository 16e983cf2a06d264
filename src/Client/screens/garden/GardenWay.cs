/*
 * Enters the player's first room, whatever the code says.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Garden;

public sealed class GardenWay() : Way(Place.Garden)
{
    public override void Enter(string code) => GardenSceneController.LoadMyGarden();
}
