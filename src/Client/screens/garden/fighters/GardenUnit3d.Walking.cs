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
    private int _spotId = -1;

    private GardenPlaceSpot? _placeSpot3D;
    private Vector2 destination;

    private void PrepareForWalking()
    {
        StopUsing();
        _manager.ReleasePlaceSpot(_spotId, gu2d);
        // Every third way leads to something.
        _spotId = App.Chance.Next(3) == 0 ? _manager.ReservePlaceSpot(_spotId, gu2d, out _placeSpot3D) : -1;
        if (_spotId < 0)
        {
            _placeSpot3D = null;
            float turn = Between(0, 2 * MathF.PI);
            destination = Place + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * wanderFar * MathF.Sqrt(App.Chance.NextSingle());
        }
        else
        {
            destination = GardenUtils.CalculateGridFrom3D(_placeSpot3D!.roomPosition);
        }
        aiState = AIState.PrepareWalking;
    }

    private void StartWalking()
    {
        _agent.GoTo(destination);
        if (_placeSpot3D is null && Vector2.Distance(Place, _agent.Destination) < 1)
        {
            StartWaiting();
            return;
        }
        Play(ChipController.AnimWalk);
        aiState = AIState.Walking;
    }

    private void Move(float seconds)
    {
        _agent.Place = Place;
        _agent.Step(seconds);
        localPosition = new(_agent.Place.X, feetBelowFloor, -_agent.Place.Y);
        if (_agent.Velocity == Vector2.Zero)
            return;
        forward = Vector2.Normalize(_agent.Velocity);
        float side = GardenUtils.Calculate2DFromGrid(_agent.Velocity).X;
        if (Math.Abs(side) > 1)
            _direction = side < 0 ? Direction.LEFT : Direction.RIGHT;
    }

    private void Walk()
    {
        bool hasLostPlace = _spotId >= 0 && !_manager.CheckPlaceSpot(_spotId, gu2d);
        bool isBlocked = _placeSpot3D is not null && Vector2.Distance(_agent.Destination, destination) > 0.1f;
        if (!_agent.HasWay || hasLostPlace || isBlocked)
            EndWalking(isFailed: true);
        else if (HasArrived(0.1f))
            EndWalking(isFailed: false);
    }

    private bool HasArrived(float distance) => Vector2.Distance(Place, _agent.Destination) < distance;

    private void EndWalking(bool isFailed)
    {
        if (!isFailed && _placeSpot3D is { } spot && Begin((ACTION)spot.gb3d.gardenObjectVO.action, spot))
            return;
        StartWaiting();
        _manager.ReleasePlaceSpot(_spotId, gu2d);
    }
}
