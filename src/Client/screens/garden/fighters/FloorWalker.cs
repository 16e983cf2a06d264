using System.Numerics;

namespace Scenes.Garden;

/// <summary>Takes somebody across the floor: round the furniture, past the others, and aside when something was put down where he stands.</summary>
/// <param name="others">Fills a list with the places that others take on the floor.</param>
public sealed class FloorWalker(FloorPlan floor, Action<List<Vector2>> others)
{
    /// <summary>Cells in a second.</summary>
    public const float Speed = 1.6f;

    /// <summary>Switched off, he is moved by something else.</summary>
    public bool Enabled { get; set; }

    public Vector2 Place { get; set; }

    /// <summary>Cells in a second, as he walks now.</summary>
    public Vector2 Velocity { get; private set; }

    /// <summary>The place that was asked for, or the free one next to it.</summary>
    public Vector2 Destination { get; private set; }

    /// <summary>There is a way; false also when the others do not let him pass.</summary>
    public bool HasWay { get; private set; }

    public void GoTo(Vector2 destination)
    {
        Destination = floor.Nearest(destination);
        held = 0;
        FindWay();
    }

    public void Stop()
    {
        way.Clear();
        Velocity = Vector2.Zero;
    }

    public void Step(float seconds)
    {
        if (!Enabled)
            return;
        if (!floor.IsFree(Place))
        {
            StepAside(seconds);
            return;
        }
        var from = Place;
        for (float left = Speed * seconds; left > 0 && way.Count > 0; )
        {
            var step = way[0] - Place;
            float length = step.Length();
            bool arrives = length <= left;
            if (!TryStep(arrives ? step : step * (left / length), seconds))
                break;
            if (arrives)
                way.RemoveAt(0);
            left -= length;
        }
        Velocity = seconds > 0 ? (Place - from) / seconds : Vector2.Zero;
    }

    /// <summary>How fast he gets away from where something stands now.</summary>
    private const float hurry = 5;

    /// <summary>How long he lets others pass before he looks for another way, and how often.</summary>
    private const float patience = 0.6f;
    private const int tries = 4;

    private static readonly List<Vector2> crowd = [];

    private readonly List<Vector2> way = [];
    private float held;
    private float heldInAll;

    private void FindWay()
    {
        crowd.Clear();
        others(crowd);
        // Who stands where he wants to go may have left by then.
        crowd.RemoveAll(other =>
            Vector2.Distance(other, Destination) < FloorPlan.Distance || Vector2.Distance(other, Place) < FloorPlan.Distance
        );
        HasWay =
            floor.FindWay(Place, Destination, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(crowd), way)
            || floor.FindWay(Place, Destination, [], way);
        heldInAll = 0;
    }

    private void StepAside(float seconds)
    {
        var free = floor.Nearest(Place);
        var step = free - Place;
        if (step.Length() > hurry * seconds)
            step *= hurry * seconds / step.Length();
        Place += step;
        way.Clear();
        HasWay = false;
    }

    /// <summary>Goes on unless that would bring him too near to somebody; then he waits, and looks for another way after a while.</summary>
    private bool TryStep(Vector2 step, float seconds)
    {
        var next = Place + step;
        crowd.Clear();
        others(crowd);
        foreach (var other in crowd)
        {
            float distance = Vector2.DistanceSquared(next, other);
            if (distance >= FloorPlan.Distance * FloorPlan.Distance || distance >= Vector2.DistanceSquared(Place, other))
                continue;
            Wait(seconds);
            return false;
        }
        Place = next;
        held = 0;
        return true;
    }

    private void Wait(float seconds)
    {
        held += seconds;
        heldInAll += seconds;
        if (held < patience)
            return;
        float all = heldInAll;
        held = 0;
        FindWay();
        heldInAll = all;
        if (heldInAll > patience * tries)
        {
            way.Clear();
            HasWay = false;
        }
    }
}
