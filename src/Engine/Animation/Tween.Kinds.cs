using System.Numerics;

namespace Engine;

// What can be changed over time, and how several tweens go together.
public abstract partial class Tween
{
    public static ValueTween Number(float from, float to, float seconds, Action<float> apply) =>
        new(apply, _ => new(from), static (target, value) => ((Action<float>)target)(value.X), new(to), seconds);

    public static ValueTween Place(Node node, Vector2 to, float seconds) =>
        new(
            node,
            static target => new(((Node)target).Position, 0, 0),
            static (target, value) => ((Node)target).Position = new(value.X, value.Y),
            new(to, 0, 0),
            seconds
        );

    /// <summary>Moves by so much from wherever it is when it begins.</summary>
    public static ValueTween Move(Node node, Vector2 by, float seconds) => Place(node, by, seconds).By();

    /// <summary>Shakes ever more weakly and ends where it was. Each shake of that length looks the same.</summary>
    /// <param name="strength">Units to each side at the beginning.</param>
    public static ValueTween Shake(Node node, Vector2 strength, float seconds)
    {
        var old = Vector2.Zero;
        return Number(0, 1, seconds, share =>
        {
            if (node == null)
                return;
            const float swings = 40;
            float left = 1 - share;
            var offset = strength * left * new Vector2(MathF.Sin(share * swings * 1.7f), MathF.Sin(share * swings * 2.3f));
            node.Position += offset - old;
            old = offset;
        });
    }

    public static ValueTween Size(Node node, Vector2 to, float seconds) =>
        new(
            node,
            static target => new(((Node)target).Size, 0, 0),
            static (target, value) => ((Node)target).Size = new(value.X, value.Y),
            new(to, 0, 0),
            seconds
        );

    public static ValueTween Scale(Node node, float to, float seconds) => Scale(node, new Vector2(to), seconds);

    public static ValueTween Scale(Node node, Vector2 to, float seconds) =>
        new(
            node,
            static target => new(((Node)target).Scale, 0, 0),
            static (target, value) => ((Node)target).Scale = new(value.X, value.Y),
            new(to, 0, 0),
            seconds
        );

    /// <summary>Degrees, counter-clockwise; more than 360 are several turns.</summary>
    public static ValueTween Turn(Node node, float to, float seconds) =>
        new(node, static target => new(((Node)target).Turn), static (target, value) => ((Node)target).Turn = value.X, new(to), seconds);

    public static ValueTween Opacity(Node node, float to, float seconds) =>
        new(
            node,
            static target => new(((Node)target).Opacity),
            static (target, value) => ((Node)target).Opacity = value.X,
            new(to),
            seconds
        );

    public static ValueTween Colour(Graphic graphic, Colour to, float seconds) =>
        new(
            graphic,
            static target => ((Graphic)target).Colour is var colour ? new(colour.R, colour.G, colour.B, colour.A) : default,
            static (target, value) => ((Graphic)target).Colour = new(value.X, value.Y, value.Z, value.W),
            new(to.R, to.G, to.B, to.A),
            seconds
        );

    /// <summary>One after the other, without a gap: each begins with the time that the one before left over.</summary>
    public static Tween Chain(params Tween[] steps) => new TweenChain(steps);

    /// <summary>All at once; it ends with the last.</summary>
    public static Tween Together(params Tween[] parts) => new TweenGroup(parts);
}
