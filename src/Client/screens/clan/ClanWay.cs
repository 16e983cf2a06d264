/*
 * Opens the ranking scene on the alliances, whatever code is passed.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Clan;

public sealed class ClanWay() : Way(Place.Clan)
{
    public override void Enter(string code) => ClanSceneController.Load(true);
}
