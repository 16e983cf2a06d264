using System.Numerics;
using Orvane.Util;
using ACTION = Orvane.VO.GardenObjectVO.ACTION;

namespace Scenes.Garden;

// At the furniture: he leaves the floor, stays for a while, and comes back to where he stood.
public sealed partial class GardenUnit3d
{
    /// <summary>The piece that he sits on, lies in or bathes in: he is seen just before it.</summary>
    public GardenBuilding3d? Seat { get; private set; }

    /// <summary>The piece or the fence that he is in: whatever he does there, he is seen just before it.</summary>
    public GardenBuilding3d? Around => (cageGb3d ?? Seat) is { IsGone: false } around ? around : null;

    /// <summary>The furniture with these places was moved or put away: whoever uses it or is on his way there is on his feet again.</summary>
    public void OnChangeGardenBuilding(List<int> spotIds)
    {
        if (!spotIds.Contains(spotId))
            return;
        GiveUpPlace();
        StartWaiting();
        Utils.Log("motionCanceled");
    }

    private const float leastStay = 15;
    private const float longestStay = 30;
    private const float settling = 4;

    /// <summary>Onto the furniture, and back to the floor.</summary>
    private const float stepSeconds = 2;
    private const float lieSeconds = 0.25f;

    /// <summary>How high fighters sit, lie and soak, in cells. Beds are seen from above and sleepers from the side: they lie below its top.</summary>
    private const float seatHeight = 0.7f;
    private const float bedHeight = 0.4f;
    private const float tubFloor = 0.45f;

    /// <summary>As a bed is seen.</summary>
    private const float slope = 26.6f;

    /// <summary>What he does there, step by step; each tells how long it takes.</summary>
    private IEnumerator<float>? tween;
    private float left;

    /// <summary>The way onto the furniture and back.</summary>
    private Vector3 from;
    private Vector3 to;
    private float glided;
    private float glideSeconds;
    private bool glidesOut;

    /// <summary>How he lies, and how he is going to, in degrees.</summary>
    private float lying;
    private float lies;

    /// <summary>The place before the furniture, which stays the fighter's while he uses it: he needs it again to get up.</summary>
    private Vector2? claimed;

    private bool IsUsingFurniture =>
        aiState is AIState.Sitting or AIState.Sleeping or AIState.Bathing or AIState.Dancing1 or AIState.Dancing2;

    /// <summary>From now on the furniture is no business of his.</summary>
    private void GiveUpPlace()
    {
        manager.ReleasePlaceSpot(spotId, gu2d);
        spotId = -1;
    }

    private bool Begin(ACTION action, GardenPlaceSpot spot)
    {
        (aiState, tween) = action switch
        {
            ACTION.SIT => (AIState.Sitting, Sit(spot)),
            ACTION.SLEEP => (AIState.Sleeping, Sleep(spot)),
            ACTION.BATH => (AIState.Bathing, Bathe(spot)),
            ACTION.DANCE_1 or ACTION.MUSIC => (AIState.Dancing1, Dance(spot, ChipController.AnimDance_1)),
            ACTION.DANCE_2 or ACTION.KEYBOARD => (AIState.Dancing2, Dance(spot, ChipController.AnimDance_2)),
            _ => (aiState, (IEnumerator<float>?)null),
        };
        (left, glideSeconds, claimed) = (0, 0, Place);
        return tween is not null;
    }

    private void Use(float seconds)
    {
        Glide(seconds);
        if (lying != lies)
        {
            float turn = slope * seconds / lieSeconds;
            lying = Math.Clamp(lies, lying - turn, lying + turn);
            gu2d.Lie(lying);
        }
        left -= seconds;
        while (left <= 0 && tween is not null)
            if (tween.MoveNext())
                left += tween.Current;
            else
                PrepareForWalking();
    }

    private void StopUsing()
    {
        if (tween is null)
            return;
        tween = null;
        Seat = null;
        lying = lies = 0;
        gu2d.Lie(0);
        localPosition.Y = feetBelowFloor;
    }

    private IEnumerator<float> Sit(GardenPlaceSpot spot)
    {
        bool isTurned = spot.gb3d.gardenObjectVO.inversed;
        // Half a cell before the seat he turns round, and sits down into its middle.
        var seat = spot.roomPosition + (isTurned ? new Vector3(-0.95f, 0, 0) : new(0, 0, 0.95f));
        yield return WalkTo(seat + new Vector3(0, seatHeight, 0), spot);
        direction = isTurned ? Direction.RIGHT : Direction.LEFT;
        Play(ChipController.AnimSit);
        yield return settling + Between(leastStay, longestStay);
        while (!IsFree(spot))
            yield return 0.2f;
        yield return GetUp(spot, ChipController.AnimSit, 1.5f);
        yield return ComeBack(spot, easesOut: true);
    }

    private IEnumerator<float> Sleep(GardenPlaceSpot spot)
    {
        bool isTurned = spot.gb3d.gardenObjectVO.inversed;
        yield return lieSeconds;
        yield return WalkTo(spot.gb3d.Centre + new Vector3(0, bedHeight, 0), spot);
        direction = isTurned ? Direction.RIGHT : Direction.LEFT;
        lies = isTurned ? -slope : slope;
        Play(ChipController.AnimSleep);
        yield return lieSeconds + settling + Between(leastStay, longestStay);
        while (!IsFree(spot))
            yield return 0.2f;
        lies = 0;
        yield return GetUp(spot, ChipController.AnimSleep, lieSeconds);
        yield return ComeBack(spot);
    }

    private IEnumerator<float> Bathe(GardenPlaceSpot spot)
    {
        yield return GlideTo(spot.gb3d.Centre + new Vector3(0, tubFloor, 0), 0.8f, spot);
        direction = spot.gb3d.gardenObjectVO.inversed ? Direction.RIGHT : Direction.LEFT;
        Play(ChipController.AnimBath);
        yield return settling + Between(leastStay, longestStay);
        while (!IsFree(spot))
            yield return 0.2f;
        yield return ComeBack(spot);
    }

    /// <summary>Before the instrument, turned to it.</summary>
    private IEnumerator<float> Dance(GardenPlaceSpot spot, string clip)
    {
        float side = GardenUtils.Calculate2D(spot.gb3d.centerPos).X - GardenUtils.Calculate2D(position).X;
        direction = side < 0 ? Direction.LEFT : Direction.RIGHT;
        Play(clip);
        yield return Between(leastStay, longestStay);
    }

    private float WalkTo(Vector3 place, GardenPlaceSpot spot)
    {
        direction =
            GardenUtils.Calculate2D(GardenUtils.ToWorld(place)).X < GardenUtils.Calculate2D(position).X ? Direction.LEFT : Direction.RIGHT;
        Play(ChipController.AnimWalk);
        gu2d.Pace(Vector2.Distance(Place, GardenUtils.CalculateGridFrom3D(place)) / stepSeconds);
        return GlideTo(place, stepSeconds, spot);
    }

    /// <summary>Onto the furniture: from then on the place before it is free for others.</summary>
    private float GlideTo(Vector3 place, float seconds, GardenPlaceSpot spot)
    {
        (from, to, glided, glideSeconds, glidesOut) = (localPosition, place, 0, seconds, false);
        Seat = spot.gb3d;
        claimed = null;
        return seconds;
    }

    /// <summary>What he did he does backwards, and nobody takes the place before the furniture meanwhile.</summary>
    private float GetUp(GardenPlaceSpot spot, string clip, float seconds)
    {
        claimed = GardenUtils.CalculateGridFrom3D(spot.roomPosition);
        Play(clip, loop: false, inverse: true);
        return seconds;
    }

    private float ComeBack(GardenPlaceSpot spot, bool easesOut = false)
    {
        float seconds = WalkTo(spot.roomPosition + new Vector3(0, feetBelowFloor, 0), spot);
        glidesOut = easesOut;
        claimed = GardenUtils.CalculateGridFrom3D(to);
        return seconds;
    }

    private void Glide(float seconds)
    {
        if (glided >= glideSeconds)
            return;
        glided = Math.Min(glideSeconds, glided + seconds);
        float share = glided / glideSeconds;
        localPosition = Vector3.Lerp(from, to, glidesOut ? MathF.Sqrt(1 - (1 - share) * (1 - share)) : share);
    }

    /// <summary>Nobody stands where he would come back to the floor.</summary>
    private bool IsFree(GardenPlaceSpot spot) => manager.IsUnclaimed(GardenUtils.CalculateGridFrom3D(spot.roomPosition), this);
}
