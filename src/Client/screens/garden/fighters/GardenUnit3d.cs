using System.Numerics;
using Orvane.Core;
using Orvane.Util;

namespace Scenes.Garden;

/// <summary>
/// A fighter who lives in the room: he waits, looks at the others, goes here and there, and uses what stands about. Nothing of it is sent to the
/// server.
/// </summary>
public sealed partial class GardenUnit3d : GardenObject3d
{
    public enum AIState
    {
        Waiting = 0,
        StayEvading = 1,
        PrepareWalking = 2,
        Walking = 3,
        Attacking = 4,
        Sitting = 5,
        Sleeping = 6,
        Dancing1 = 7,
        Dancing2 = 8,
        Bathing = 9,
        InJail = 10,
        Banzaing = 11,
        Surprising = 12,
        Transporting = 13,
        TransportEnding = 14,
        SpecialTalking = 15,
    }

    public enum Direction
    {
        NONE = 0,
        RIGHT = 1,
        LEFT = 2,
    }

    public GardenUnit2d gu2d { get; }

    public AIState aiState { get; private set; }

    /// <summary>Where on the floor he stands, in cells.</summary>
    public Vector2 Place => GardenUtils.CalculateGridFrom3D(localPosition);

    /// <summary>The place that he needs for himself: nobody else may stand there. None while he is off the floor.</summary>
    public Vector2? Claim =>
        aiState is AIState.Transporting or AIState.InJail ? null
        : IsUsingFurniture ? claimed
        : Place;

    public GardenUnit3d(GardenManager manager, GardenUnit2d gu2d, Vector3 localPosition, bool isSpecialTalk)
    {
        (this.manager, this.gu2d, this.localPosition) = (manager, gu2d, localPosition);
        agent = new(manager.Floor, places => manager.CollectClaims(this, places)) { Place = Place };
        direction = isSpecialTalk ? Direction.NONE : Direction.LEFT;
        aiState = isSpecialTalk ? AIState.SpecialTalking : AIState.Waiting;
    }

    public override Vector3 GetEdgeLocalPos() => localPosition;

    public override void Execute(float seconds)
    {
        if (isTutorial && aiState != AIState.SpecialTalking)
        {
            if (aiState != AIState.Waiting)
                StartWaiting();
        }
        else
        {
            Live(seconds);
        }
        gu2d.UpdatePosture(position, direction);
    }

    /// <summary>Lets the fighter look about for a moment.</summary>
    public void StartWaiting()
    {
        StopUsing();
        Play(ChipController.AnimWaitNormal_1);
        lookGU3d = null;
        placeSpot3D = null;
        stayLookTime = 0;
        agent.Stop();
        currentRestSec = Between(1, 2);
        aiState = AIState.Waiting;
        direction = App.Chance.Next(2) == 0 ? Direction.RIGHT : Direction.LEFT;
    }

    /// <summary>Lets the fighter stand still for a talk, and look at the other.</summary>
    public void StartSpecialTalking(Direction direction)
    {
        placeSpot3D = null;
        stayLookTime = 0;
        this.direction = direction;
        Play(ChipController.AnimWaitNormal_1);
    }

    /// <summary>Somebody has tapped him.</summary>
    public void StartSurprising()
    {
        if (!IsOnFloor || aiState == AIState.SpecialTalking)
            return;
        agent.Stop();
        Play(ChipController.AnimWaitNormal_3);
        aiState = AIState.Surprising;
        currentRestSec = surprise;
    }

    public override void Destroy()
    {
        base.Destroy();
        manager.ReleasePlaceSpot(spotId, gu2d);
    }

    private const float surprise = 3.5f;

    /// <summary>Nearer than this he makes way, and nearer than that he is glad after a while.</summary>
    private const float tooNear = 0.5f;
    private const float near = 2;
    private const float far = 3;
    private const float lookSeconds = 2;

    private readonly GardenManager manager;
    private readonly FloorWalker agent;

    /// <summary>How long he goes on with what he does.</summary>
    private float currentRestSec;

    private Direction direction;

    /// <summary>Whom he looks at, how long he still does although the other has gone, and how long the other has been near.</summary>
    private GardenUnit3d? lookGU3d;
    private float interestTime;
    private float stayLookTime;

    /// <summary>Where his body is turned; friends who look the same way do not cheer.</summary>
    private Vector2 forward = Vector2.UnitY;

    private bool IsOnFloor =>
        aiState
            is AIState.Waiting
                or AIState.StayEvading
                or AIState.PrepareWalking
                or AIState.Walking
                or AIState.Banzaing
                or AIState.Surprising;

    private static float Between(float least, float most) => least + App.Chance.NextSingle() * (most - least);

    private void Play(string clip, bool loop = true, bool inverse = false) => gu2d.GotoAndPlay(clip, direction, loop, inverse);

    private void Live(float seconds)
    {
        agent.Enabled = IsOnFloor;
        if (IsOnFloor)
            Move(seconds);
        switch (aiState)
        {
            case AIState.Waiting:
                if (!Meet(seconds))
                    CountDown(seconds);
                break;
            case AIState.StayEvading:
                CountDown(seconds);
                if (aiState == AIState.StayEvading && !Meet(seconds) && (HasArrived(0.01f) || !agent.HasWay))
                    StartWaiting();
                break;
            case AIState.PrepareWalking:
                StartWalking();
                break;
            case AIState.Walking:
                Walk();
                break;
            case AIState.Surprising:
                CountDown(seconds);
                break;
            case AIState.Banzaing:
                LookAt(seconds);
                if (DistanceTo(lookGU3d) > far)
                    PrepareForWalking();
                else
                    CountDown(seconds);
                break;
            case AIState.InJail:
                StayInJail();
                break;
            case AIState.Transporting:
                gu2d.UpdateMoving(seconds);
                break;
            default:
                Use(seconds);
                break;
        }
    }

    private void CountDown(float seconds)
    {
        currentRestSec -= seconds;
        if (currentRestSec <= 0)
            PrepareForWalking();
    }

    /// <summary>Looks at whoever is near, makes way, and is glad of company.</summary>
    /// <returns>Whether that gave him something else to do.</returns>
    private bool Meet(float seconds)
    {
        if (FindCompany(seconds))
            stayLookTime = 0;
        float distance = DistanceTo(lookGU3d);
        if (lookGU3d is null || distance >= near)
            return false;
        LookAt(seconds);
        if (distance < tooNear)
        {
            StartWaitEvading();
            return true;
        }
        stayLookTime += seconds;
        if (stayLookTime <= lookSeconds)
            return false;
        StartBanzaing();
        return true;
    }

    /// <returns>Whether he looks at somebody else than before.</returns>
    private bool FindCompany(float seconds)
    {
        if (lookGU3d is not null && DistanceTo(lookGU3d) > far)
            interestTime -= seconds;
        if (lookGU3d is not null && interestTime >= 0)
            return false;
        var before = lookGU3d;
        lookGU3d = manager.GetNearCharChip3d(this, near);
        if (lookGU3d is not null)
            interestTime = 1;
        return lookGU3d != before;
    }

    /// <summary>On the floor. Nobody is far away, and so is somebody who talks.</summary>
    private float DistanceTo(GardenUnit3d? other) =>
        other is null or { IsGone: true } or { aiState: AIState.SpecialTalking } ? float.MaxValue : Vector2.Distance(Place, other.Place);

    private void LookAt(float seconds)
    {
        if (lookGU3d is null || lookGU3d.Place == Place)
            return;
        const float turning = 7.5f;
        forward = Vector2.Normalize(
            Vector2.Lerp(forward, Vector2.Normalize(lookGU3d.Place - Place), Math.Min(1, seconds * turning)) + new Vector2(1e-5f)
        );
        float side = GardenUtils.Calculate2DFromGrid(lookGU3d.Place - Place).X;
        if (Math.Abs(side) > 1)
            direction = side > 0 ? Direction.RIGHT : Direction.LEFT;
    }

    /// <summary>Both cheer, unless they look the same way.</summary>
    private void StartBanzaing()
    {
        agent.Stop();
        if (Vector2.Dot(forward, lookGU3d!.forward) < 0.5f)
            Play(ChipController.AnimDance_1);
        currentRestSec = Between(5, 10);
        aiState = AIState.Banzaing;
    }

    /// <summary>Lets the fighter step aside, as far as the other has come near.</summary>
    private void StartWaitEvading()
    {
        Play(ChipController.AnimWalk);
        agent.GoTo(2 * Place - lookGU3d!.Place);
        aiState = AIState.StayEvading;
    }
}
