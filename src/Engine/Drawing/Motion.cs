using System.Numerics;

namespace Engine;

/// <summary>
/// How far things have moved since they were drawn last. What breathes or drifts is not drawn for each hundredth of a pixel: the slower it
/// moves, the fewer frames show it, each a step that no eye can tell from the smooth way.
/// </summary>
internal sealed class Motion
{
    /// <summary>From now on all places are noted anew.</summary>
    public void Begin() => now.Clear();

    /// <param name="from">A corner of what is drawn, on the stage, and the opposite one.</param>
    public void Add(Vector2 from, Vector2 to, Colour colour, float opacity) =>
        now.Add(new(new(from, to.X, to.Y), new(colour.R, colour.G, colour.B, colour.A * opacity)));

    /// <summary>Whether a drawing is due. What is on the stage must be the same things as then.</summary>
    /// <param name="pixelsPerUnit">How large the stage is shown.</param>
    /// <param name="seconds">Since they were drawn.</param>
    public bool IsSeen(float pixelsPerUnit, double seconds)
    {
        float least = (float)(slowness / seconds);
        for (int i = 0; i < now.Count; i++)
        {
            var way = Vector4.Abs(now[i].Corners - drawn[i].Corners) * pixelsPerUnit;
            var change = Vector4.Abs(now[i].Colour - drawn[i].Colour) * fullChange;
            var most = Vector4.Max(way, change);
            if (Math.Max(Math.Max(most.X, most.Y), Math.Max(most.Z, most.W)) >= least)
                return true;
        }
        return false;
    }

    /// <summary>What was noted is drawn.</summary>
    public void Draw() => (drawn, now) = (now, drawn);

    /// <summary>
    /// Pixels times seconds: what goes 10 pixels in a second is drawn 24 times in it, in steps of less than half a pixel, and what goes 60 in
    /// every frame.
    /// </summary>
    private const double slowness = 0.017;

    /// <summary>The pixels that count as much as a change from black to white, or from nothing to all.</summary>
    private const float fullChange = 32;

    private List<Place> now = [];
    private List<Place> drawn = [];

    private readonly record struct Place(Vector4 Corners, Vector4 Colour);
}
