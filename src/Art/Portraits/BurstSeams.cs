namespace Art;

/// <summary>Who opens the lamp all the way bursts a seam: the embroidered lining shows. Every break opens one more.</summary>
internal static class BurstSeams
{
    /// <summary>Along the shoulders, the sides and the breast, each from its upper end.</summary>
    private static readonly (double X, double Y, double Length, double Turn)[] Places =
    [
        (84, 150, 104, -34),
        (-104, 226, 112, 4),
        (54, 210, 96, 22),
        (-84, 150, 104, 34),
    ];

    public static void Draw(PortraitLayer layer, Look who, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var (x, y, length, turn) = Places[i];
            layer.DrawAt(Joint.Start.Move(x, y).Turn(turn), Gap(length, AttributeColours[who.Attribute], 20 + i * 2));
        }
    }

    /// <summary>A torn edge, the lining with its golden thread, and ends of yarn that stand out.</summary>
    public static string Gap(double length, string colour, double width)
    {
        string edge =
            $"M0,0 L{N(width * 0.5)},{N(length * 0.14)} L{N(width * 0.4)},{N(length * 0.22)} L{N(width)},{N(length * 0.4)} "
            + $"L{N(width * 0.78)},{N(length * 0.52)} L{N(width * 0.9)},{N(length * 0.66)} L{N(width * 0.4)},{N(length * 0.82)} L0,{N(length)} "
            + $"L{N(-width * 0.5)},{N(length * 0.84)} L{N(-width * 0.42)},{N(length * 0.7)} L{N(-width)},{N(length * 0.54)} "
            + $"L{N(-width * 0.74)},{N(length * 0.4)} L{N(-width * 0.86)},{N(length * 0.26)} L{N(-width * 0.36)},{N(length * 0.12)}Z";
        string embroidery =
            Stroke($"M0,{N(length * 0.1)} Q{N(width)},{N(length * 0.3)} 0,{N(length * 0.5)} T0,{N(length * 0.92)}", 2.4, BrightBrass)
            + Star(0, length * 0.3, 6, BrightBrass)
            + Star(0, length * 0.7, 5, BrightBrass);
        return TwoTone(edge, colour, 3, -5, -6, inside: embroidery)
            + Nib(width * 0.9, length * 0.4, width * 1.5, length * 0.36, width * 1.7, length * 0.46, 1.6, Ink)
            + Nib(-width * 0.9, length * 0.54, -width * 1.5, length * 0.5, -width * 1.6, length * 0.64, 1.6, Ink)
            + Nib(width * 0.4, length * 0.82, width, length * 0.9, width * 0.9, length, 1.4, Ink);
    }
}
