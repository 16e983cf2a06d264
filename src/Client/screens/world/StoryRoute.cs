using System.Numerics;

namespace Scenes.World;

/// <summary>The ways between the places of the story, in red dashes on the map.</summary>
public sealed class StoryRoute : Graphic
{
    /// <param name="stops">In the order of the story. Each is reached from the nearest that was there before it.</param>
    public void Show(IReadOnlyList<Vector2> stops)
    {
        dashes.Clear();
        for (int i = 1; i < stops.Count; i++)
            Add(stops.Take(i).MinBy(stop => Vector2.DistanceSquared(stop, stops[i])), stops[i]);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var (from, to) in dashes)
            painter.Line(from, to, width, Colour);
    }

    private const float width = 3;
    private const float dash = 8;
    private const float gap = 7;

    /// <summary>The areas' tokens keep clear of it.</summary>
    private const float aroundStop = 52;

    /// <summary>How far a way leaves the straight line, for its length.</summary>
    private const float bend = 0.12f;

    private readonly List<(Vector2 From, Vector2 To)> dashes = [];

    private void Add(Vector2 from, Vector2 to)
    {
        var way = to - from;
        float length = way.Length();
        var elbow = (from + to) / 2 + new Vector2(way.Y, -way.X) * bend;
        for (float place = aroundStop; place + dash < length - aroundStop; place += dash + gap)
            dashes.Add((On(place / length), On((place + dash) / length)));

        Vector2 On(float share) => Vector2.Lerp(Vector2.Lerp(from, elbow, share), Vector2.Lerp(elbow, to, share), share);
    }
}
