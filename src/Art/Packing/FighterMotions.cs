namespace Art;

/// All clips of a fighter as drawings. Plain names face left; the same with "_R" face right.
static class FighterMotions
{
    const int Step = 30; // ms between two drawings, before the needless ones are left out

    public static IEnumerable<MotionFrames> All(Look look) =>
        Clips.All.SelectMany(clip => new[] { Draw(look, clip, true), Draw(look, clip, false) });

    static MotionFrames Draw(Look look, MotionClip clip, bool left) =>
        new(
            left ? clip.Name : clip.Name + "_R",
            clip.Duration,
            clip.Loop,
            clip.Effect,
            clip.Stride > 0 ? clip.Stride : null,
            left,
            [.. Times(clip).Select(time => (time, Figure.Assemble(look, clip.At(time), left).Pieces))]
        );

    static IEnumerable<int> Times(MotionClip clip)
    {
        int count = Math.Max(1, clip.Duration / Step);
        return Enumerable.Range(0, count + 1).Select(i => clip.Duration * i / count).Union(clip.Keys.Select(key => key.Time)).Order();
    }
}
