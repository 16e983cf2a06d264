/*
 * Narrows and stretches its object during the first 0.2 seconds of each cycle, around the scale
 * given to Initialize; until that is called, nothing moves.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Twitches once a second.</summary>
public sealed class ConvulsionsMove : Component
{
    public void Initialize(Vector2 baseScale) => this.baseScale = baseScale;

    protected override void OnUpdate()
    {
        if (baseScale == Vector2.Zero)
            return;
        // At 0.08 seconds the width loses 0.04 and the height gains it.
        if (sec < 0.1f)
            Squeeze(sec * 0.5f);
        else if (sec < 0.2f)
            Squeeze(0.05f - sec * 0.25f);
        sec += Stage.Clock.Step;
        if (sec > 1)
            sec = 0;
    }

    private Vector2 baseScale;
    private float sec;

    private void Squeeze(float by) => Node.Scale = baseScale + new Vector2(-by, by);
}
