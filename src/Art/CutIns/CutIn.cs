using System.Text;

namespace Art;

/// <summary>
/// A page torn across the battle for a special skill: a band and its speed lines by attribute, and a card with the fighter.
/// The screen opens the band, lets the lines run and slides the card in.
/// </summary>
internal static class CutIn
{
    public const int Width = 1136;
    public const int BandHeight = 224;

    /// <summary>How far the torn edge reaches beyond the band.</summary>
    public const int Edge = 56;

    /// <summary>The card is drawn at this share of the size at which it belongs onto the band: it flies past, and there are many.</summary>
    private const double CardShare = 0.7;

    public const int CardWidth = 476;
    public const int CardHeight = 280;

    /// <summary>The hand with the weapon comes towards the reader: the weapon is half as large again.</summary>
    private static readonly PortraitPose Strike = new("up", 206, 196, 250, 72, 28, 6.2);
    private static readonly PortraitPose Raise = new("brim", 206, 206, 240, 84, 22, 6.2);

    private static readonly PortraitPose Thrust = new("hip", 214, 236, 268, 96, 44, 6.6);

    /// <summary>What hangs from the hand is held up into the picture.</summary>
    private static readonly PortraitPose Lift = new("up", 232, 130, 250, -96, 0, 5.6);

    private static readonly Expression Fierce = new(Eyes: "glare", Brows: "angry", Mouth: "shout", Tilt: 6, GazeX: 4);
    private static readonly Expression Cool = new(Eyes: "sharp", Brows: "stern", Mouth: "flat", Tilt: -6, GazeX: 4);
    private static readonly Expression Daring = new(Eyes: "sharp", Brows: "angry", Mouth: "grin", Tilt: -5, GazeX: 4);
    private static readonly Expression Resolved = new(Eyes: "glare", Brows: "stern", Mouth: "grit", Tilt: 3, GazeX: 4);
    private static readonly Expression Merry = new(Eyes: "happy", Brows: "up", Mouth: "laugh", Tilt: 5);

    public static string Band(string attribute)
    {
        var ink = CutInColours.Of(attribute);
        const double top = Edge;
        const double bottom = Edge + BandHeight;
        string up = CutInEdges.Draw(attribute, top, -46, 3);
        string down = CutInEdges.Draw(attribute, bottom, 40, 4);
        return Fill(up, Ink, Outline(9))
            + Fill(down, Ink, Outline(9))
            + Fill(up, ink.Middle)
            + Fill(down, ink.Middle)
            + Fill(CutInEdges.Draw(attribute, top, -27, 5), ink.Bright)
            + Fill(CutInEdges.Draw(attribute, bottom, 23, 6), ink.Bright)
            + Fill($"M-40,{top} H1176 V{bottom} H-40Z", ink.Deep, Outline(4))
            + Fill($"M-40,{top + 34} H1176 V{bottom - 34} H-40Z", ink.Middle)
            + CutInGrounds.Draw(attribute, ink, top + 34, bottom - 34)
            + Stroke($"M-40,{top + 5} H1176 M-40,{bottom - 5} H1176", 5, Brass)
            + Stroke($"M-40,{top + 9} H1176 M-40,{bottom - 9} H1176", 1.6, Ink);
    }

    /// <summary>Lines that run over the band again and again: what leaves on one side comes back on the other.</summary>
    public static string SpeedLines(string attribute)
    {
        var ink = CutInColours.Of(attribute);
        var random = new Random(8);
        var drawing = new StringBuilder();
        for (int i = 0; i < 40; i++)
        {
            double y = 12 + random.NextDouble() * (BandHeight - 24);
            double length = 180 + random.NextDouble() * 520;
            double x = random.NextDouble() * Width;
            double width = 1.2 + random.NextDouble() * 5;
            string colour = new[] { ink.Light, ink.Bright, ink.Deep }[i % 3];
            drawing.Append(
                CutInEdges.SpeedLine(attribute, x, y, length, width, colour)
                    + CutInEdges.SpeedLine(attribute, x - Width, y, length, width, colour)
            );
        }
        for (int i = 0; i < 18; i++)
        {
            double x = 20 + random.NextDouble() * (Width - 40);
            double y = 16 + random.NextDouble() * (BandHeight - 32);
            drawing.Append(Group(CutInEdges.Spark(attribute, ink, i), x, y, 0.35 + random.NextDouble() * 0.6, random.Next(-24, 24)));
        }
        return drawing.ToString();
    }

    /// <summary>
    /// The fighter strikes; what the blow leaves lies behind. Every burst comes nearer and shows another side of the person.
    /// The lower edge is the lower edge of the band.
    /// </summary>
    public static string Card(Look who, int bursts = 0)
    {
        var moods = Moods(who);
        var mood = moods[bursts % moods.Length];
        bool hanging = who.Weapon is "shaded-lamp" or "date-lamp";
        bool greets = moods[0] == Cool == (bursts % 2 == 0) && who.Hat is "beret" or "top" or "witch" or "dented" or "cone" or "stovepipe";
        var pose =
            hanging ? Lift
            : greets ? Raise
            : bursts % 2 == 0 ? Strike
            : Thrust;
        double size = (0.74 + bursts * 0.018) * CardShare;
        // The weapon's tip and a lamp's glow stay in the picture.
        double aside = Math.Max(Handling.Of(who).Missile == "spark" ? 24 : 0, (Handling.Reach(who) - 48) * 0.9) + (pose == Thrust ? 10 : 0);
        double x = (242 - bursts * 6 - aside) * CardShare;
        double y = CardHeight - (138 - bursts * 5) * CardShare;
        return Clip(
            $"M0,0 H{CardWidth} V{CardHeight} H0Z",
            Group(CutInSweeps.Draw(who.Attribute, CutInColours.Of(who.Attribute)), x, y, size)
                + Group(Portrait.Draw(who, mood, pose, lean: bursts % 2 == 0 ? 4 : -3, burstSeams: bursts), x, y, size)
        );
    }

    /// <summary>From the usual one to the one that only the strongest opponents see.</summary>
    private static Expression[] Moods(Look who) =>
        who.Eyes == "merry" ? [Merry, Daring, Fierce]
        : who.Eyes == "sleepy" || who.Mouth == "flat" ? [Cool, Resolved, Fierce]
        : [Fierce, Daring, Resolved];
}
