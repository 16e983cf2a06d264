namespace Orvane.SwfMovieClip;

// What a motion file holds: the pictures on its sheet, and when which of them shows.
public abstract partial class SwfMovieClipBase
{
    public sealed record MotionData(Header header, Pattern[] patterns, Motion[] motions);

    /// <param name="blendMode">1 adds its light, 2 multiplies, 3 subtracts.</param>
    public sealed record Header(string name, int textureWidth, int textureHeight, int? blendMode);

    /// <summary>A picture on the sheet, from its upper left corner.</summary>
    public sealed record Pattern(int tx, int ty, int width, int height);

    public sealed record Motion(string name, int totalFrames, Frame[] frames, Event[]? events);

    /// <param name="frame">From here on it shows.</param>
    /// <param name="pattern">-1 for nothing.</param>
    /// <param name="anchorx">Where the picture's upper left corner lies, to the right of the clip's place.</param>
    /// <param name="anchory">How far below it.</param>
    public sealed record Frame(int frame, int pattern, int anchorx, int anchory);

    public sealed record Event(int frame, string name);
}
