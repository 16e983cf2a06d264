using Orvane.Core;

namespace Scenes.Vote;

public sealed class VoteWay() : Way(Place.Vote)
{
    public override void Enter(string code) => NotYet.Tell("投票");
}
