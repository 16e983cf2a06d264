using System.Numerics;

namespace Scenes.Garden;

/// <summary>Where one can walk in a room, and the way from one place to another round all that stands there. Places are cells from the back corner.</summary>
public sealed class FloorPlan
{
    /// <summary>How far people keep from furniture, measured from their middle.</summary>
    public const float Elbow = 0.35f;

    /// <summary>How near two of them come to each other.</summary>
    public const float Distance = 0.8f;

    /// <summary>How far a way keeps from them: who stands at arm's length can still set out.</summary>
    private const float berth = 0.97f * Distance;

    /// <summary>The outermost places.</summary>
    public const float First = 0.5f;
    public const float Last = GardenManager.GRID_WIDTH_X + 0.5f;

    /// <summary>An empty floor.</summary>
    public void Clear()
    {
        obstacles.Clear();
        isFresh = false;
    }

    public void Block(Vector2 corner, Vector2 size)
    {
        obstacles.Add((corner - new Vector2(Elbow), corner + size + new Vector2(Elbow)));
        isFresh = false;
    }

    public static Vector2 Inside(Vector2 place) => Vector2.Clamp(place, new(First), new(Last));

    public bool IsFree(Vector2 place)
    {
        if (place != Inside(place))
            return false;
        foreach (var (from, to) in obstacles)
            if (place.X > from.X && place.X < to.X && place.Y > from.Y && place.Y < to.Y)
                return false;
        return true;
    }

    /// <summary>The free place next to one that may not be; the place itself where nothing is free.</summary>
    public Vector2 Nearest(Vector2 place)
    {
        place = Inside(place);
        if (IsFree(place))
            return place;
        Refresh();
        var nearest = place;
        float best = float.MaxValue;
        for (int i = 0; i < isOpen.Length; i++)
            if (isOpen[i] && Vector2.DistanceSquared(PlaceOf(i), place) is var distance && distance < best)
                (nearest, best) = (PlaceOf(i), distance);
        return nearest;
    }

    /// <summary>Whether one can go straight from one place to the other.</summary>
    public bool IsClear(Vector2 from, Vector2 to)
    {
        foreach (var (low, high) in obstacles)
            if (Crosses(from, to, low, high))
                return false;
        return true;
    }

    /// <summary>Fills a list with the corners of the way, the end included.</summary>
    /// <param name="others">Who stands about: the way leads round them where it can.</param>
    /// <returns>False when there is none.</returns>
    public bool FindWay(Vector2 from, Vector2 to, ReadOnlySpan<Vector2> others, List<Vector2> way)
    {
        way.Clear();
        if (IsClear(from, to, others))
        {
            way.Add(to);
            return true;
        }
        Refresh();
        int start = Enter(from);
        int end = Enter(to);
        if (start < 0 || end < 0 || !Search(start, end, others))
            return false;
        Straighten(from, to, end, others, way);
        return true;
    }

    /// <summary>Two places in each cell and direction, from <see cref="First"/> on.</summary>
    private const int side = 2 * GardenManager.GRID_WIDTH_X + 1;
    private const float step = 0.5f;
    private const float diagonal = 1.4142135f;

    private static readonly (int X, int Y, float Length)[] steps =
    [
        (1, 0, 1),
        (-1, 0, 1),
        (0, 1, 1),
        (0, -1, 1),
        (1, 1, diagonal),
        (1, -1, diagonal),
        (-1, 1, diagonal),
        (-1, -1, diagonal),
    ];

    private readonly List<(Vector2 From, Vector2 To)> obstacles = [];
    private readonly bool[] isOpen = new bool[side * side];
    private readonly float[] cost = new float[side * side];
    private readonly int[] before = new int[side * side];
    private readonly PriorityQueue<int, float> next = new();
    private readonly List<Vector2> corners = [];
    private bool isFresh;

    private static Vector2 PlaceOf(int index) => new(First + index % side * step, First + index / side * step);

    private void Refresh()
    {
        if (isFresh)
            return;
        isFresh = true;
        for (int i = 0; i < isOpen.Length; i++)
            isOpen[i] = IsFree(PlaceOf(i));
    }

    /// <summary>The nearest of the known places that can be reached from here.</summary>
    private int Enter(Vector2 place)
    {
        int x = (int)((place.X - First) / step);
        int y = (int)((place.Y - First) / step);
        int found = -1;
        float best = float.MaxValue;
        for (int j = Math.Max(0, y - 1); j <= Math.Min(side - 1, y + 2); j++)
        for (int i = Math.Max(0, x - 1); i <= Math.Min(side - 1, x + 2); i++)
        {
            int index = j * side + i;
            float distance = Vector2.DistanceSquared(PlaceOf(index), place);
            if (isOpen[index] && distance < best && IsClear(place, PlaceOf(index)))
                (found, best) = (index, distance);
        }
        return found;
    }

    private bool Search(int start, int end, ReadOnlySpan<Vector2> others)
    {
        Array.Fill(cost, float.MaxValue);
        next.Clear();
        cost[start] = 0;
        next.Enqueue(start, 0);
        while (next.TryDequeue(out int here, out _))
        {
            if (here == end)
                return true;
            var (x, y) = (here % side, here / side);
            foreach (var (dx, dy, length) in steps)
            {
                var (i, j) = (x + dx, y + dy);
                if ((uint)i >= side || (uint)j >= side || !isOpen[j * side + i] || !isOpen[y * side + i] || !isOpen[j * side + x])
                    continue;
                int there = j * side + i;
                float sum = cost[here] + length;
                if (sum >= cost[there] || (there != end && IsCrowded(PlaceOf(there), others)))
                    continue;
                cost[there] = sum;
                before[there] = here;
                next.Enqueue(there, sum + Vector2.Distance(PlaceOf(there), PlaceOf(end)) / step);
            }
        }
        return false;
    }

    private void Straighten(Vector2 from, Vector2 to, int end, ReadOnlySpan<Vector2> others, List<Vector2> way)
    {
        corners.Clear();
        corners.Add(to);
        int place = end;
        for (; cost[place] > 0; place = before[place])
            corners.Add(PlaceOf(place));
        corners.Add(PlaceOf(place));
        corners.Reverse();
        var here = from;
        for (int i = 0; i < corners.Count; i++)
        {
            // As far ahead as one can go straight.
            int far = i;
            while (far + 1 < corners.Count && IsClear(here, corners[far + 1], others))
                far++;
            way.Add(here = corners[i = far]);
        }
    }

    private bool IsClear(Vector2 from, Vector2 to, ReadOnlySpan<Vector2> others)
    {
        if (!IsClear(from, to))
            return false;
        foreach (var other in others)
            if (IsNear(from, to, other))
                return false;
        return true;
    }

    private static bool IsCrowded(Vector2 place, ReadOnlySpan<Vector2> others)
    {
        foreach (var other in others)
            if (Vector2.DistanceSquared(place, other) < berth * berth)
                return true;
        return false;
    }

    private static bool IsNear(Vector2 from, Vector2 to, Vector2 other)
    {
        var way = to - from;
        float length = way.LengthSquared();
        float share = length > 0 ? Math.Clamp(Vector2.Dot(other - from, way) / length, 0, 1) : 0;
        return Vector2.DistanceSquared(from + way * share, other) < berth * berth;
    }

    /// <summary>Whether a straight way goes through a rectangle; along its edge is beside it.</summary>
    private static bool Crosses(Vector2 from, Vector2 to, Vector2 low, Vector2 high)
    {
        var way = to - from;
        float enter = 0;
        float leave = 1;
        return Narrow(from.X, way.X, low.X, high.X, ref enter, ref leave)
            && Narrow(from.Y, way.Y, low.Y, high.Y, ref enter, ref leave)
            && enter < leave;
    }

    private static bool Narrow(float from, float way, float low, float high, ref float enter, ref float leave)
    {
        if (Math.Abs(way) < 1e-6f)
            return from > low && from < high;
        float a = (low - from) / way;
        float b = (high - from) / way;
        enter = Math.Max(enter, Math.Min(a, b));
        leave = Math.Min(leave, Math.Max(a, b));
        return enter < leave;
    }
}
