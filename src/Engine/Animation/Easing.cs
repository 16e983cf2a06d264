/*
 * Turns a share of time into a share of change, so that animated values can speed up, slow down or
 * bounce. Tracks call At with the easing of the key they are heading for and mix the two keys'
 * values by the result. Nothing is kept between calls, so the same time gives the same share in
 * either direction.
 */
namespace Engine;

/// <summary>How a change runs from its beginning to its end.</summary>
public enum Easing
{
    /// <summary>
    /// Has no case in At: the default arm returns the time unchanged.
    /// </summary>
    Linear,
    Step,
    SineInOut,
    QuadIn,
    QuadOut,
    QuadInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuartOut,
    QuintIn,
    QuintOut,
    /// <summary>
    /// The power alone would begin at about 0.001, so At returns exactly 0 there.
    /// </summary>
    ExpoIn,
    ExpoOut,
    CircOut,
    BackOut,
    BackIn,
    BounceOut,
}

public static class Easings
{
    /// <summary>
    /// Carries BackOut up to about 1.1 before it settles at 1, and BackIn down to about -0.1.
    /// </summary>
    private const float overshoot = 1.70158f;

    /// <summary>The share of the change that is done after a share of its time, both from 0 to 1.</summary>
    public static float At(this Easing easing, float time) =>
        easing switch
        {
            Easing.Step => time < 1 ? 0 : 1,
            Easing.SineInOut => 0.5f - 0.5f * MathF.Cos(MathF.PI * time),
            Easing.QuadIn => time * time,
            Easing.QuadOut => 1 - (1 - time) * (1 - time),
            Easing.QuadInOut => time < 0.5f ? 2 * time * time : 1 - 2 * (1 - time) * (1 - time),
            Easing.CubicIn => time * time * time,
            Easing.CubicOut => 1 - Cube(1 - time),
            Easing.CubicInOut => time < 0.5f ? 4 * Cube(time) : 1 - 4 * Cube(1 - time),
            Easing.QuartOut => 1 - (1 - time) * Cube(1 - time),
            Easing.QuintIn => time * time * Cube(time),
            Easing.QuintOut => 1 - (1 - time) * (1 - time) * Cube(1 - time),
            Easing.ExpoIn => time <= 0 ? 0 : MathF.Pow(2, 10 * time - 10),
            Easing.CircOut => MathF.Sqrt(1 - (1 - time) * (1 - time)),
            Easing.ExpoOut => time >= 1 ? 1 : 1 - MathF.Pow(2, -10 * time),
            Easing.BackOut => 1 + (overshoot + 1) * Cube(time - 1) + overshoot * (time - 1) * (time - 1),
            Easing.BackIn => (overshoot + 1) * Cube(time) - overshoot * time * time,
            Easing.BounceOut => Bounce(time),
            _ => time,
        };

    private static float Cube(float value) => value * value * value;

    private static float Bounce(float time)
    {
        // The square of part, so the first arc reaches exactly 1 at time 1 / part.
        const float strength = 7.5625f;
        const float part = 2.75f;
        if (time < 1 / part)
            return strength * time * time;
        float middle =
            time < 2 / part ? 1.5f
            : time < 2.5f / part ? 2.25f
            : 2.625f;
        // The arc's lowest value: the second spans 1 to 2, so 1 - 0.5² = 0.75.
        float height =
            time < 2 / part ? 0.75f
            : time < 2.5f / part ? 0.9375f
            : 0.984375f;
        // Counted from the arc's middle, time 1 gives 0.125² + 0.984375 = 1.
        time -= middle / part;
        return strength * time * time + height;
    }
}
