/*
 * Draws a way through the given points, a broad ground with narrower dashes on top; Show works out
 * the dashes once, and Draw only paints what is stored.
 */
using System.Numerics;

namespace Scenes.EventTower;

/// <summary>The way from step to step, in brass dashes.</summary>
public sealed class EventTowerStepPath : Graphic
{
    /// <param name="steps">From the lowest one up.</param>
    public void Show(IReadOnlyList<Vector2> steps)
    {
        this.steps = [.. steps];
        dashes.Clear();
        for (int i = 1; i < steps.Count; i++)
        {
            float length = Vector2.Distance(steps[i - 1], steps[i]);
            // Only whole dashes are laid: a stretch of 30 gets 0 to 8 and 14 to 22, and the rest
            // stays bare. A stretch of 8 or less gets none, so two equal points never lead to a
            // division by zero.
            for (float place = 0; place + dash < length; place += dash + gap)
                dashes.Add(
                    (Vector2.Lerp(steps[i - 1], steps[i], place / length), Vector2.Lerp(steps[i - 1], steps[i], (place + dash) / length))
                );
        }
    }

    protected override void Draw(Painter painter)
    {
        for (int i = 1; i < steps.Length; i++)
            painter.Line(steps[i - 1], steps[i], ground, _groundColour);
        foreach (var (from, to) in dashes)
            painter.Line(from, to, width, Colour);
    }

    [Bound]
    private Colour _groundColour;

    private const float width = 3;
    private const float ground = 7;
    private const float dash = 8;
    private const float gap = 6;

    private readonly List<(Vector2 From, Vector2 To)> dashes = [];
    private Vector2[] steps = [];
}
