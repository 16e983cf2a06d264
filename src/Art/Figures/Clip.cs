namespace Art;

/// <summary>How a key pose is reached.</summary>
internal enum Ease
{
    Linear,
    In,
    Out,
    Sine,
}

/// <summary>One key of a clip: the pose that is complete at a time (ms), and the way there.</summary>
internal record ClipKey(int Time, Pose Pose, Ease Ease = Ease.Sine);

/// <summary>
/// A movement of a figure. Effect = the moment (ms) at which the hit, the spell or the impact happens.
/// Stride = units of ground that one loop covers: move the figure by this much, and its feet do not slide.
/// Grounded = the lower sole always touches the floor; Y then only adds jumps.
/// </summary>
internal record MotionClip(string Name, bool Loop, ClipKey[] Keys, int? Effect = null, double Stride = 0, bool Grounded = true)
{
    private const int ClothDelay = 120; // cloth and hair arrive this much later than the body
    private const int StrokeTime = 50; // of the swing that a stroke shows

    public int Duration => Keys[^1].Time;

    /// <summary>The pose at a time, with cape and hair dragging behind.</summary>
    public Pose At(double time)
    {
        Pose now = Body(time);
        Pose before = Body(time - ClothDelay);
        double drag = now.X - before.X;
        double fall = now.Y - before.Y;
        double turn = before.Torso - now.Torso;
        return now with
        {
            Cape = now.Cape + Math.Clamp(drag * 1.2 + fall + turn * 0.5, -40, 40),
            Hair = Math.Clamp(drag * 0.7 + fall * 0.8 + (before.Head - now.Head) * 0.5, -16, 16),
            Trail = now.Effect == "slash" ? [.. Enumerable.Range(0, 25).Select(i => Body(time - StrokeTime * (1 - i / 24.0)))] : null,
        };
    }

    private Pose Body(double time)
    {
        time = Loop ? (time % Duration + Duration) % Duration : Math.Clamp(time, 0, Duration);
        int next = Math.Max(1, Array.FindIndex(Keys, key => key.Time >= time));
        var (from, to) = (Keys[next - 1], Keys[next]);
        var pose = PoseMixer.Blend(from.Pose, to.Pose, PoseMixer.Eased(to.Ease, (time - from.Time) / (to.Time - from.Time)));
        return Grounded ? pose with { Y = pose.Y + PoseMixer.FloorOffset(pose) } : pose;
    }
}
