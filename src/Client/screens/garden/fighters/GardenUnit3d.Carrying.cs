using System.Numerics;
using Orvane.Util;

namespace Scenes.Garden;

// In the player's hand, and behind a fence.
public sealed partial class GardenUnit3d
{
    /// <summary>The fence that he was put behind.</summary>
    public GardenBuilding3d? cageGb3d { get; private set; }

    /// <summary>Whether the player can take him: nobody breaks up a talk.</summary>
    public bool CanBeCarried => aiState != AIState.SpecialTalking;

    public void StartTransporting()
    {
        EndInJail();
        StopUsing();
        GiveUpPlace();
        agent.Stop();
        Play(ChipController.AnimMove);
        gu2d.StartMoving();
        aiState = AIState.Transporting;
    }

    /// <summary>To the place of the floor that is seen there, within the room.</summary>
    public void MoveTo(Vector2 picture)
    {
        var place = FloorPlan.Inside(GardenUtils.CalculateGridFrom3D(GardenUtils.ToRoom(GardenUtils.Calculate3D(picture))));
        localPosition = new(place.X, feetBelowFloor, -place.Y);
    }

    /// <summary>Put down on somebody, he stands beside him.</summary>
    public void EndTransporting()
    {
        var place = manager.FindRoomBeside(this);
        localPosition = new(place.X, feetBelowFloor, -place.Y);
        StartWaiting();
        gu2d.EndMoving();
    }

    /// <summary>There he stays until he is taken out. One fighter in a room can be kept so.</summary>
    public void StartInJail(GardenBuilding3d cage)
    {
        if (manager.GardenUnits.Exists(static unit => unit.gu3d.cageGb3d is not null))
            return;
        agent.Stop();
        Play(ChipController.AnimWaitNormal_2);
        aiState = AIState.InJail;
        cageGb3d = cage;
        difPosFromCage = localPosition - cage.localPosition;
    }

    public void EndInJail() => cageGb3d = null;

    private Vector3 difPosFromCage;

    private void StayInJail()
    {
        if (cageGb3d is { IsGone: false })
        {
            localPosition = cageGb3d.localPosition + difPosFromCage;
            return;
        }
        EndInJail();
        StartWaiting();
    }
}
