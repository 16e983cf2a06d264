/*
 * Gives a Puppet the SVG shapes that surround a figure; nothing is returned, the result is what
 * goes to Under and Over. Swing turns a list of points into tapering bands, Missile draws what
 * flies on its own, and Draw picks fixed decorations by the name of an effect. Missile names are
 * those that Handling sets, and one without a case of its own in Missile is drawn as the glowing
 * spark.
 */
namespace Art;

/// <summary>What a pose shows besides the figure: stroke, circle, sparks, stars.</summary>
internal static class FigureEffects
{
    /// <summary>The way that a weapon's tip has gone, broad near its end, and a flash where it lands.</summary>
    public static void Swing(Puppet puppet, (double x, double y)[] way, string signColour, string missile)
    {
        // Runs along one side of the way and back along the other, as one closed outline. The
        // width counts to each side, so Band(8) is up to 16 across.
        string Band(double width)
        {
            var upper = new List<string>();
            var lower = new List<string>();
            for (int i = 0; i < way.Length; i++)
            {
                // The first and the last point lack a neighbour and stand in for it themselves, so
                // the direction there comes from one step instead of two.
                var (from, to) = (way[Math.Max(0, i - 1)], way[Math.Min(way.Length - 1, i + 1)]);
                var (dx, dy) = (to.x - from.x, to.y - from.y);
                // Squaring the share moves the sine's peak towards the end: of 11 points the
                // broadest is i = 7, where 0.7 squared is 0.49, and both ends taper to nothing.
                // The division takes the length out of (dx, dy); the 0.01 keeps it from dividing
                // by zero where neighbours coincide.
                double half = width * Math.Sin(Math.PI * Math.Pow(i / (way.Length - 1.0), 2)) / (Math.Sqrt(dx * dx + dy * dy) + 0.01);
                upper.Add($"{N(way[i].x - dy * half)},{N(way[i].y + dx * half)}");
                // Put in front, so that this side runs backwards; otherwise the outline would
                // cross itself.
                lower.Insert(0, $"{N(way[i].x + dy * half)},{N(way[i].y - dx * half)}");
            }
            return $"M{string.Join(" L", upper.Concat(lower))}Z";
        }
        const string flash = "M0,-17 L3,-5 L13,-11 L6,-2 L19,1 L6,4 L11,13 L2,6 L-3,17 L-4,5 L-14,8 L-7,0 L-15,-8 L-4,-5Z";
        // A single point would make Band divide 0 by 0, and an empty way has no last point to
        // carry the flash.
        if (way.Length < 2)
        {
            return; // still behind the body
        }
        if (missile != "")
        {
            puppet.Over(Joint.Start, Fill(Band(8), Ink) + Fill(Band(4), signColour));
            return;
        }
        puppet.Under(Joint.Start, Fill(Band(11), Highlight(signColour), "fill-opacity=\"0.9\"") + Fill(Band(6), Sunlit));
        puppet.Over(
            Joint.Start.Move(way[^1].x, way[^1].y),
            Fill(flash, Highlight(signColour), Outline(1.4)) + $"<g transform=\"scale(0.55)\">{Fill(flash, Sunlit)}</g>"
        );
    }

    /// <summary>What flies to the enemy, from its middle, to the right.</summary>
    public static void Missile(Puppet puppet, string missile, Joint tip, string signColour)
    {
        // The second fill, without outline, covers the half of the line that lies inside the
        // shape.
        string Cut(string shape, string colour) => Fill(shape, colour, Outline(2.6)) + Fill(shape, colour);
        const string tail = "M12,0 C8,-9 -4,-9 -12,-5 L-34,-7 L-22,-2 L-46,1 L-22,3 L-30,8 L-10,6 C-2,9 8,9 12,0Z";
        puppet.Over(
            tip,
            missile switch
            {
                "arrow" => Nib(-28, -5, -44, -5, -64, -5, 1.2, Sunlit)
                    + Nib(-26, 5, -38, 5, -50, 5, 1, Sunlit)
                    + Group(Weapons.Arrow, -25, 0),
                "ink" => Cut(tail, Mix(Ink, signColour, 0.3))
                    + Nib(-8, -4, 2, -7, 8, -3, 1.6, Mix(signColour, Sunlit, 0.5))
                    + Circle(-42, 9, 3, Mix(Ink, signColour, 0.3))
                    + Circle(-54, -4, 2, Mix(Ink, signColour, 0.3)),
                _ => Circle(0, 0, 30, LampGlow) + Cut(tail, Highlight(signColour)) + Circle(3, 0, 5.4, Sunlit) + Star(3, 0, 12, Sunlit),
            }
        );
    }

    public static void Draw(Puppet puppet, string effect, string signColour, (double x, double y) tip, double size)
    {
        var ground = Joint.Start.Stretch(size, size);
        // A name without a case draws nothing, such as the "slash" that Handling.Stroke sets.
        switch (effect)
        {
            case "cast":
                puppet.Under(
                    ground,
                    Ellipse(0, 0, 34, 9, "none", $"stroke=\"{signColour}\" stroke-width=\"2.4\"")
                        + Ellipse(0, 0, 27, 6.6, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"1.4\" stroke-dasharray=\"5 3\"")
                );
                // The tip is taken as given, while the ground is stretched by size, so the caller
                // has to pass it with the size already reckoned in.
                puppet.Under(Joint.Start.Move(tip.x, tip.y), Circle(0, 0, 34, LampGlow));
                puppet.Over(
                    ground,
                    Star(-26, -62, 4, BrightBrass)
                        + Star(-20, -96, 3, BrightBrass)
                        + Star(46, -56, 3.4, BrightBrass)
                        + Star(34, -22, 2.6, BrightBrass)
                );
                break;
            case "hit":
                puppet.Over(
                    ground.Move(25, -50),
                    Fill("M0,-17 L4,-6 L15,-10 L8,0 L17,7 L5,6 L3,17 L-3,7 L-14,10 L-7,1 L-16,-7 L-4,-5Z", BrightBrass, Outline(1.6))
                        + Fill("M0,-8 L2,-2 L7,-4 L4,1 L7,4 L0,3 L-5,5 L-3,0 L-7,-4 L-2,-2Z", Wax)
                );
                break;
            case "down":
                puppet.Over(
                    ground,
                    Star(-58, -42, 3.6, BrightBrass)
                        + Star(-70, -36, 2.6, BrightBrass)
                        + Star(-46, -38, 2.6, BrightBrass)
                        + Stroke("M-74,-38 C-66,-50 -50,-50 -42,-40", 1.2, OldPage)
                );
                break;
        }
    }
}
