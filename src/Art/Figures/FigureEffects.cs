namespace Art;

/// What a pose shows besides the figure: stroke, circle, sparks, stars.
static class FigureEffects
{
    public static void Draw(Puppet puppet, string effect, string signColour, (double x, double y) hand, double size)
    {
        var ground = Joint.Start.Stretch(size, size);
        switch (effect)
        {
            case "slash":
                puppet.Over(
                    ground,
                    Fill("M14,-122 C58,-118 90,-80 82,-30 C76,-72 54,-106 14,-122Z", Highlight(signColour), "fill-opacity=\"0.9\"")
                        + Fill("M32,-114 C64,-106 86,-74 82,-38 C76,-72 60,-98 32,-114Z", Sunlit)
                );
                break;
            case "cast":
                puppet.Under(
                    ground,
                    Ellipse(0, 0, 34, 9, "none", $"stroke=\"{signColour}\" stroke-width=\"2.4\"")
                        + Ellipse(0, 0, 27, 6.6, "none", $"stroke=\"{BrightBrass}\" stroke-width=\"1.4\" stroke-dasharray=\"5 3\"")
                );
                puppet.Under(Joint.Start.Move(hand.x, hand.y), Circle(0, -44, 34, LampGlow));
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
