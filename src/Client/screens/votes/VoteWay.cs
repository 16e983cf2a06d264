/*
 * Leads to the vote; the code is ignored, since Load finds the event itself.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Vote;

public sealed class VoteWay() : Way(Place.Vote)
{
    public override void Enter(string code) => VoteSceneController.Load();
}
