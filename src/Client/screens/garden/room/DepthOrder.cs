using System.Numerics;

namespace Scenes.Garden;

/// <summary>
/// What stands behind what. Of two things that are apart along one side of the room, the one nearer to the back corner is drawn first; fighters
/// among themselves go by how low they stand in the picture. That leaves no circles, so that an order can be found in which all pairs are right.
/// </summary>
public sealed class DepthOrder
{
    /// <summary>Sorts from back to front. Things that are apart in the picture keep the order in which they came.</summary>
    public void Sort(List<GardenObject3d> things)
    {
        places.Clear();
        foreach (var thing in things)
            places.Add(new(thing));
        sorted.Clear();
        for (int i = 0; i < places.Count; i++)
            Take(i);
        for (int i = 0; i < sorted.Count; i++)
            things[i] = sorted[i];
    }

    /// <summary>Half of what a fighter's picture covers to each side, in cells.</summary>
    private const float halfFighter = 0.75f;

    private readonly List<Stand> places = [];
    private readonly List<GardenObject3d> sorted = [];

    /// <summary>First whatever stands behind it.</summary>
    private void Take(int index)
    {
        if (places[index].IsTaken)
            return;
        places[index] = places[index] with { IsTaken = true };
        for (int i = 0; i < places.Count; i++)
            if (!places[i].IsTaken && IsBehind(places[i], places[index]))
                Take(i);
        sorted.Add(places[index].Thing);
    }

    private static bool IsBehind(in Stand a, in Stand b)
    {
        if (a.IsFighter && b.IsFighter)
            return Math.Abs(a.Back.X - a.Back.Y - b.Back.X + b.Back.Y) < 2 * halfFighter && a.Back.X + a.Back.Y < b.Back.X + b.Back.Y;
        // Whoever sits on a piece or stands in it is seen before it.
        if (a.Back.X < b.Front.X && b.Back.X < a.Front.X && a.Back.Y < b.Front.Y && b.Back.Y < a.Front.Y)
            return b.IsFighter;
        bool isBefore = a.Front.X <= b.Back.X || a.Front.Y <= b.Back.Y;
        return isBefore && !(b.Front.X <= a.Back.X || b.Front.Y <= a.Back.Y);
    }

    /// <param name="Back">The corner nearest to the room's back corner, in cells to the right and to the left.</param>
    /// <param name="Front">The one opposite.</param>
    private readonly record struct Stand(GardenObject3d Thing, Vector2 Back, Vector2 Front, bool IsFighter, bool IsTaken)
    {
        public Stand(GardenObject3d thing)
            : this(
                thing,
                GardenUtils.CalculateGridFrom3D(thing.localPosition),
                GardenUtils.CalculateGridFrom3D(thing.GetEdgeLocalPos()),
                thing is GardenUnit3d,
                false
            ) { }
    }
}
