using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>Something that jumps up over whoever was hit, like ミス: it rises and goes. It hides itself and can be used again.</summary>
public class FlyingSign : Component
{
    /// <summary>How far it goes up from its start.</summary>
    public const float Rise = 28;

    /// <summary>Where it set out, or would have if it had known what was to come below it.</summary>
    public Vector2 Start { get; private set; }

    /// <summary>How far above its start the next one has room.</summary>
    public virtual float Height => row;

    /// <summary>How far its letters reach above its middle.</summary>
    public virtual float Top => letters;

    /// <summary>How much of a name it would cover.</summary>
    public virtual float Width => column;

    /// <summary>Later ones need its place: it fades where it is.</summary>
    public bool IsLeaving => time >= popSeconds + riseSeconds * leaveFrom;

    public void Leave() => time = Math.Max(time, popSeconds + riseSeconds * leaveFrom);

    public void Fly(Vector2 at)
    {
        Start = at;
        shown = at.Y;
        time = 0;
        Pose(0, 0);
    }

    /// <summary>Makes room for one that comes below it.</summary>
    public void PushUpTo(float y) => Start = Start with { Y = y };

    /// <summary>It sets out no higher than that.</summary>
    public void StayBelow(float y) => Start = Start with { Y = shown = Math.Min(Start.Y, y) };

    protected override void OnUpdate()
    {
        time += Stage.Clock.Step;
        // Also while the last blow slows everything down: what lies over each other can't be read.
        shown += (Start.Y - shown) * Math.Min(1, Stage.Clock.RealStep * pushed);
        if (time >= popSeconds + riseSeconds)
            Node.Active = false;
        else
            Pose(Math.Min(1, time / popSeconds), Math.Clamp((time - popSeconds) / riseSeconds, 0, 1));
    }

    protected const float row = 30;
    protected const float letters = 17;
    private const float column = 70;

    /// <param name="pop">From 0 to 1, while it appears.</param>
    /// <param name="up">From 0 to 1, while it rises.</param>
    protected virtual void Pose(float pop, float up)
    {
        Node.Position = new(Start.X, shown + Rise * Easing.QuadOut.At(up));
        Node.Opacity = up < fadeFrom ? 1 : (1 - up) / (1 - fadeFrom);
    }

    private const float popSeconds = 0.09f;
    private const float riseSeconds = 0.6f;

    /// <summary>At what part of its way a sign begins to fade: it stays readable for most of it.</summary>
    private const float fadeFrom = 0.65f;
    private const float leaveFrom = 0.8f;

    /// <summary>The share of its way to a new start that it makes in a second, if it made it evenly.</summary>
    private const float pushed = 40;

    private float time;
    private float shown;
}
