/*
 * Lets sample fighters live in loaded rooms and checks that they keep apart, share no seat and
 * don't get stuck. Open logs in, loads a room with four fighters and returns its manager once they
 * are there. The long test then drives UpdateObjects itself in small steps of game time, and
 * ShareSeat and LeastDistance compare the fighters in pairs after a step. The talk test loads the
 * room itself, since Open marks the special talks as already had.
 */
using System.Numerics;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.UI;
using Orvane.VO;
using Scenes.Garden;
using static Scenes.Garden.GardenUnit3d;

namespace Client.Tests.garden;

/// <summary>Four fighters who are left to themselves in furnished rooms.</summary>
public class GardenLifeTests : GameTest
{
    /// <summary>
    /// Seconds per round; 24 hours come to about 864,000 rounds.
    /// </summary>
    private const float step = 0.1f;

    /// <summary>Nobody does anything for longer: a sleeper gets up within the minute.</summary>
    private const float longest = 120;

    [Theory]
    [InlineData(0, 24)]
    [InlineData(1, 2)]
    [InlineData(2, 2)]
    public void They_live_side_by_side_and_nobody_gets_stuck(int number, int hours)
    {
        var room = Open(number);
        var seen = new HashSet<AIState>();
        // Holds the time at which a fighter was first seen in his present state and place. It is
        // rewritten when either changes and not in between, so the difference to the present time
        // is how long nothing has changed: the same from 30 s on, he fails at about 150 s.
        var since = new Dictionary<GardenUnit3d, (AIState State, Vector2 Place, float Time)>();
        for (float time = 0; time < hours * 3600; time += step)
        {
            room.UpdateObjects(step);
            foreach (var unit in room.GardenUnits.ConvertAll(static unit => unit.gu3d))
            {
                seen.Add(unit.aiState);
                if (unit.Claim is { } place)
                    Assert.True(room.Floor.IsFree(place), $"{unit.aiState} at {place} after {time:0} s: there is furniture");
                if (since.TryGetValue(unit, out var before) && before.State == unit.aiState && before.Place == unit.Place)
                    Assert.True(time - before.Time < longest, $"{unit.aiState} at {unit.Place} since {before.Time:0} s: he is stuck");
                else
                    since[unit] = (unit.aiState, unit.Place, time);
            }
            Assert.False(ShareSeat(room), $"Two sit on one seat after {time:0} s");
            Assert.True(LeastDistance(room) > 0.99f * FloorPlan.Distance, $"Two stand in each other after {time:0} s");
        }
        // The expected set comes first. States beyond it are allowed, but even the runs of two
        // hours have to show these six.
        Assert.Superset(
            new HashSet<AIState>
            {
                AIState.Walking,
                AIState.Sitting,
                AIState.Sleeping,
                AIState.Bathing,
                AIState.Dancing1,
                AIState.Banzaing,
            },
            seen
        );
    }

    [Fact]
    public void Who_is_put_down_on_somebody_stands_beside_him()
    {
        var room = Open(0);
        var (carried, other) = (room.GardenUnits[0], room.GardenUnits[1]);

        carried.PickUp(carried.Node.StagePosition);
        carried.gu3d.localPosition = other.gu3d.localPosition;
        carried.gu3d.EndTransporting();

        Assert.InRange(LeastDistance(room), 0.99f * FloorPlan.Distance, 16);
    }

    [Fact]
    public void The_button_of_a_talk_covers_no_sign_of_what_a_piece_makes()
    {
        SampleGame.LogIn();
        var garden = GardenSample.Room(0, "white", 4);
        App.core.gardenVOs = [garden];
        for (int visit = 0; visit < 40; visit++)
        {
            GardenSceneController.LoadMyGarden(garden);
            Play(0.5);
            PlayUntil(() => Stage.Root.Find("StartSpecialTalkButton(Clone)") != null, "two who have something to say");
            var talk = Stage.Root.Find("Talk")!;
            var signs = Stage.Root.GetBelow<GardenManager>()!.Node.GetAllBelow<Countdown>().ConvertAll(static sign => sign.Node.Parent!);
            // Without this the next check would pass in a room that has no signs.
            Assert.NotEmpty(signs);
            Assert.DoesNotContain(signs, sign => Touch(talk, sign));
        }

        static bool Touch(Node a, Node b)
        {
            // Two boxes overlap if their centres are closer than half the sum of their sizes on
            // both axes; doubling the distance spares the halves. Widths of 100 and 60 touch at 70
            // apart, as 140 < 160, and not at 90.
            var apart = Vector2.Abs(a.StagePosition - b.StagePosition) / a.StageScale;
            return 2 * apart.X < a.Width + b.Width && 2 * apart.Y < a.Height + b.Height;
        }
    }

    private GardenManager Open(int number)
    {
        SampleGame.LogIn();
        // Nobody stands about for a talk.
        App.core.playerVO.garden_special_talks = MasterVO.Instance.garden_special_talk_masters.ConvertAll(
            static talk => new GardenSpecialTalkVO { garden_special_talk_code = talk.code }
        );
        var garden = GardenSample.Room(number, "white", 4);
        App.core.gardenVOs = [garden];
        GardenSceneController.LoadMyGarden(garden);
        // The var pattern matches null too, so the null check is needed while the scene is still
        // loading.
        PlayUntil(
            () => Stage.Root.GetBelow<GardenManager>() is var room && room != null && room.GardenUnits.Count == 4,
            "fighters in the room"
        );
        return Stage.Root.GetBelow<GardenManager>()!;
    }

    /// <summary>Seats of one piece are a cell apart.</summary>
    private static bool ShareSeat(GardenManager room)
    {
        // The same Seat alone proves nothing, as one piece can seat several; a distance under 0.5
        // tells that it is the same place on it. With j below i a pair is looked at once.
        for (int i = 0; i < room.GardenUnits.Count; i++)
        for (int j = 0; j < i; j++)
            if (
                (room.GardenUnits[i].gu3d, room.GardenUnits[j].gu3d) is ({ Seat: { } seat } a, { } b)
                && b.Seat == seat
                && Vector3.Distance(a.localPosition, b.localPosition) < 0.5f
            )
                return true;
        return false;
    }

    private static float LeastDistance(GardenManager room)
    {
        // Stays at the largest float when fewer than two hold a claim, which passes a lower bound
        // but fails the range check of the carried fighter.
        float least = float.MaxValue;
        for (int i = 0; i < room.GardenUnits.Count; i++)
        for (int j = 0; j < i; j++)
            if (room.GardenUnits[i].gu3d.Claim is { } a && room.GardenUnits[j].gu3d.Claim is { } b)
                least = Math.Min(least, Vector2.Distance(a, b));
        return least;
    }
}
