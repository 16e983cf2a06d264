/*
 * Chooses where the fighter goes next, walks him there and decides what follows. PrepareForWalking
 * sets a goal, the next Live turns it into a way through StartWalking, and from then on Walk
 * checks whether he has arrived or failed. Live calls Move first, so these judge the place already
 * reached in that step.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Util;
using ACTION = Orvane.VO.GardenObjectVO.ACTION;

namespace Scenes.Garden;

// His ways: to a piece of furniture now and then, otherwise wherever.
public sealed partial class GardenUnit3d
{
    private const float wanderFar = 8;
    private const float feetBelowFloor = -0.25f;

    /// <summary>The place that he is on his way to, or uses; -1 for none.</summary>
    private int spotId = -1;

    private GardenPlaceSpot? placeSpot3D;
    private Vector2 destination;

    private void PrepareForWalking()
    {
        StopUsing();
        manager.ReleasePlaceSpot(spotId, gu2d);
        // Every third way leads to something.
        spotId = App.Chance.Next(3) == 0 ? manager.ReservePlaceSpot(spotId, gu2d, out placeSpot3D) : -1;
        if (spotId < 0)
        {
            placeSpot3D = null;
            float turn = Between(0, 2 * MathF.PI);
            // The root spreads goals evenly over the disc: a draw of 0.25 gives 4 cells, half the
            // radius and a quarter of the area.
            destination = Place + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * wanderFar * MathF.Sqrt(App.Chance.NextSingle());
        }
        else
        {
            destination = GardenUtils.CalculateGridFrom3D(placeSpot3D!.roomPosition);
        }
        aiState = AIState.PrepareWalking;
    }

    private void StartWalking()
    {
        agent.GoTo(destination);
        // The agent's destination can differ from the one asked for. A stroll of under one cell is
        // dropped, but a reserved place is walked to however near.
        if (placeSpot3D is null && Vector2.Distance(Place, agent.Destination) < 1)
        {
            StartWaiting();
            return;
        }
        Play(ChipController.AnimWalk);
        gu2d.Pace(FloorWalker.Speed);
        aiState = AIState.Walking;
    }

    private void Move(float seconds)
    {
        // localPosition leads: the agent is set back to it before each step.
        agent.Place = Place;
        agent.Step(seconds);
        localPosition = new(agent.Place.X, feetBelowFloor, -agent.Place.Y);
        if (agent.Velocity == Vector2.Zero)
            return;
        forward = Vector2.Normalize(agent.Velocity);
        float side = GardenUtils.Calculate2DFromGrid(agent.Velocity).X;
        // With little sideways speed he keeps his side instead of flickering.
        if (Math.Abs(side) > 1)
            direction = side < 0 ? Direction.LEFT : Direction.RIGHT;
    }

    private void Walk()
    {
        bool hasLostPlace = spotId >= 0 && !manager.CheckPlaceSpot(spotId, gu2d);
        bool isBlocked = placeSpot3D is not null && Vector2.Distance(agent.Destination, destination) > 0.1f;
        if (agent.HasWay && !hasLostPlace && isBlocked)
            Utils.Log("ReservedTargetPoint is In Collider");
        if (!agent.HasWay || hasLostPlace || isBlocked)
            EndWalking(isFailed: true);
        else if (HasArrived(0.1f))
            EndWalking(isFailed: false);
    }

    private bool HasArrived(float distance) => Vector2.Distance(Place, agent.Destination) < distance;

    private void EndWalking(bool isFailed)
    {
        // If Begin succeeds, the place stays reserved; otherwise it is released below.
        if (!isFailed && placeSpot3D is { } spot && Begin((ACTION)spot.gb3d.gardenObjectVO.action, spot))
            return;
        StartWaiting();
        manager.ReleasePlaceSpot(spotId, gu2d);
    }
}
