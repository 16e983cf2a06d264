namespace Art;

/// <summary>
/// A clip as a series of complete drawings, dense enough that nothing is lost between them.
/// Flipped = every drawing is turned as a whole to the other side. Whirling = it turns too fast for anybody to see the light.
/// </summary>
internal sealed record MotionFrames(
    string Name,
    int Length,
    bool Loop,
    int? Effect,
    double? Stride,
    bool Flipped,
    IReadOnlyList<(int Time, IReadOnlyList<PuppetPiece> Pieces)> Frames,
    bool Whirling = false
);
