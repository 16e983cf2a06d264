using System.Text;

namespace Art;

/// A page torn across the battle for a special skill: a band and its speed lines by attribute, and a card with the fighter.
/// The screen opens the band, lets the lines run and slides the card in.
static class CutIn
{
    public const int Width = 1136;
    public const int BandHeight = 224;

    /// How far the torn edge reaches beyond the band.
    public const int Edge = 56;

    /// The card is drawn at this share of the size at which it belongs onto the band: it flies past, and there are many.
    const double CardShare = 0.7;

    public const int CardWidth = 476;
    public const int CardHeight = 280;

    /// The hand with the weapon comes towards the reader: the weapon is half as large again.
    static readonly PortraitPose Strike = new("up", 206, 196, 250, 72, 28, 6.2);
    static readonly PortraitPose Raise = new("hat", 206, 206, 240, 84, 22, 6.2);

    static readonly Expression Fierce = new(Eyes: "glare", Brows: "angry", Mouth: "shout", Tilt: 6, GazeX: 4);
    static readonly Expression Cool = new(Eyes: "sharp", Brows: "stern", Mouth: "flat", Tilt: -6, GazeX: 4);
    static readonly Expression Merry = new(Eyes: "happy", Brows: "up", Mouth: "laugh", Tilt: 5);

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
            + Stroke($"M-40,{top + 5} H1176 M-40,{bottom - 5} H1176", 5, Brass)
            + Stroke($"M-40,{top + 9} H1176 M-40,{bottom - 9} H1176", 1.6, Ink);
    }

    /// Lines that run over the band again and again: what leaves on one side comes back on the other.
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
                Nib(x, y, x + length / 2, y, x + length, y, width, colour)
                    + Nib(x - Width, y, x - Width + length / 2, y, x - Width + length, y, width, colour)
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

    /// The fighter strikes; the path of the weapon lies behind. The lower edge is the lower edge of the band.
    public static string Card(Look who, int burstSeams = 0)
    {
        var ink = CutInColours.Of(who.Attribute);
        var mood = who.Eyes switch
        {
            "happy" => Merry,
            "sleepy" => Cool,
            _ => who.Mouth == "flat" ? Cool : Fierce,
        };
        var pose = who.Hat is "beret" or "top" or "witch" && mood == Cool ? Raise : Strike;
        const double size = 0.76 * CardShare;
        const double x = 250 * CardShare;
        const double y = CardHeight - 138 * CardShare;
        return Clip(
            $"M0,0 H{CardWidth} V{CardHeight} H0Z",
            Group(Sweep(who.Attribute, ink), x, y, size)
                + Group(Portrait.Draw(who, mood, pose, lean: 4, burstSeams: burstSeams), x, y, size)
        );
    }

    static string Sweep(string attribute, CutInColours ink)
    {
        if (attribute == "water")
        {
            return Breaker(ink);
        }
        string sparks = string.Concat(
            new[] { (-250, 10, 1.2, 30), (-120, -150, 1.5, -20), (60, -235, 1.1, 10), (330, -215, 1.5, 40), (420, -20, 1.2, 80) }.Select(
                (spark, i) => Group(CutInEdges.Spark(attribute, ink, i), spark.Item1, spark.Item2, spark.Item3, spark.Item4)
            )
        );
        return Fill(
                "M-330,150 C-300,-60 -60,-210 210,-226 C300,-232 400,-170 430,-60 C380,-130 320,-150 250,-140 C40,-130 -190,0 -330,150Z",
                ink.Bright,
                Outline(5)
            )
            + Fill(
                "M-250,90 C-180,-60 20,-170 220,-186 C300,-192 370,-150 400,-100 C340,-140 300,-160 240,-156 C60,-146 -110,-50 -250,90Z",
                ink.Light
            )
            + sparks;
    }

    /// One great wave rears up behind the weapon; its lip breaks into foam.
    static string Breaker(CutInColours ink)
    {
        const string wave =
            "M-60,240 C60,120 96,-70 206,-176 C290,-252 424,-246 478,-160 C504,-112 488,-62 "
            + "446,-44 C462,-100 424,-136 374,-122 C312,-104 306,-30 340,50 C370,120 440,190 540,240Z";
        var foam = new (double X, double Y, double Radius)[]
        {
            (386, -218, 20),
            (416, -208, 25),
            (446, -188, 28),
            (470, -160, 29),
            (484, -126, 28),
            (482, -92, 26),
            (468, -64, 23),
            (446, -46, 16),
        }; // close enough to melt into one edge
        return Fill(wave, ink.Bright, Outline(10))
            + Fill(wave, ink.Bright)
            + Nib(0, 210, 120, 60, 250, -170, 9, ink.Light)
            + Nib(80, 230, 170, 90, 250, -90, 8, ink.Middle)
            + Nib(170, 230, 220, 110, 276, 0, 7, ink.Middle)
            + Nib(270, 230, 286, 160, 316, 80, 6, ink.Middle)
            + string.Concat(foam.Select(drop => Circle(drop.X, drop.Y, drop.Radius + 5, Ink)))
            + string.Concat(foam.Select(drop => Circle(drop.X, drop.Y, drop.Radius, ink.Light)))
            + Nib(420, -196, 466, -170, 468, -120, 4, ink.Bright)
            + Nib(468, -120, 468, -90, 450, -66, 3.4, ink.Bright);
    }
}
