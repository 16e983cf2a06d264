namespace Art;

/// <summary>Sheets whose pictures are shown one after the other; content/motions tells in which order.</summary>
internal static class ClipSheets
{
    public static IEnumerable<ControlPicture> All() =>
        [
            // A moth that beats its wings, seen from before: they open less and less.
            new("sheet-moth", 240, 48, 0, 0, 0, (_, _) => string.Concat(beats.Select((width, place) => Beat(30 + 60 * place, width))), 0),
        ];

    private static readonly double[] beats = [1, 0.78, 0.5, 0.22];

    private static string Beat(double x, double width) =>
        $"<g transform=\"translate({N(x)},25) scale({N(width)},1)\">{Ornaments.Moth(0, 0, 0.6, 0)}</g>";
}
