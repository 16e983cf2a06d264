namespace Art;

/// <summary>Pictures that nobody sees: how solid they are tells in which order a cover closes over the stage.</summary>
internal static class MaskPictures
{
    private const int Width = 128;
    private const int Height = 72;

    public static IEnumerable<ControlPicture> All() =>
        [
            // Two halves of a torn page that meet in the middle.
            Mask("mask-curtain", (x, y) => Math.Abs(2 * x - 1) * 0.82 + 0.09 + Math.Sign(x - 0.5) * Tear(y)),
            // A wave that runs in from the left.
            Mask("mask-wave", (x, y) =>
                0.88 - 0.76 * x + 0.05 * Math.Sin(y * 9 + x * 4) + 0.035 * Math.Sin(y * 23 - x * 11) + 0.02 * Math.Sin(y * 47)
            ),
            // A drop of ink on paper.
            Mask("mask-drop", (x, y) =>
            {
                double across = (x - 0.5) * Width / Height * 2;
                double down = (y - 0.5) * 2;
                double turn = Math.Atan2(down, across);
                double reach = Math.Sqrt(across * across + down * down) / 2.05;
                return 1 - reach * (1 + 0.07 * Math.Sin(turn * 7) + 0.04 * Math.Sin(turn * 17 + 1));
            }),
        ];

    private static double Tear(double y) =>
        0.045 * Math.Sin(y * 8 + 1) + 0.022 * Math.Sin(y * 27) + 0.014 * Math.Sin(y * 61 + 2) + 0.01 * Math.Sin(y * 117);

    /// <summary>Solid at 1, empty at 0; x runs to the right and y downwards, both from 0 to 1.</summary>
    private static ControlPicture Mask(string name, Func<double, double, double> solidity) =>
        new(name, Width, Height, 0, 0, 0, (_, _) => Shade(name, solidity), 0);

    /// <summary>Rows of half a unit, one for each pixel, so that no steps are seen when it is enlarged.</summary>
    private static string Shade(string name, Func<double, double, double> solidity)
    {
        const int stops = 32;
        const double row = 0.5;
        return string.Concat(
            Enumerable
                .Range(0, (int)(Height / row))
                .Select(place =>
                {
                    double y = (place + 0.5) * row;
                    var shades = Enumerable
                        .Range(0, stops + 1)
                        .Select(stop => (double)stop / stops)
                        .Select(x => $"<stop offset=\"{N(x)}\" stop-color=\"#FFFFFF\" stop-opacity=\"{Level(solidity(x, y / Height))}\"/>");
                    return $"<linearGradient id=\"{name}-{place}\">{string.Concat(shades)}</linearGradient>"
                        + $"<rect x=\"0\" y=\"{N(place * row)}\" width=\"{Width}\" height=\"{N(row)}\" fill=\"url(#{name}-{place})\"/>";
                })
        );
    }

    private static string Level(double solidity) =>
        Math.Clamp(solidity, 0, 1).ToString("0.000", System.Globalization.CultureInfo.InvariantCulture);
}
