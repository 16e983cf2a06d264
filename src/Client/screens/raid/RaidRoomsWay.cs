using Orvane.Core;

namespace Scenes.Raid;

public sealed class RaidRoomsWay() : Way(Place.RaidRooms)
{
    public override bool IsBuilt => Stage.Current.Assets.Has("templates/raid/RaidRecruitingManager");

    public override void Enter(string code) => NotYet.Tell("共闘の募集");
}
