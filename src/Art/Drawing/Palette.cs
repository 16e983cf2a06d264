namespace Art;

/// <summary>The colours of the game. Share of a screen: half teal and night, a third page, the rest brass, lamp and accents.</summary>
internal static class Palette
{
    public const string Ink = "#2B1B26";
    public const string Night = "#0E2730";
    public const string Deep = "#17434B";
    public const string Teal = "#24696C";
    public const string Verdigris = "#6DB0A2";
    public const string Page = "#F4E5C4";
    public const string Sunlit = "#FCF4E0";
    public const string OldPage = "#DDC394";
    public const string Leather = "#7A5636";
    public const string Brass = "#DBA53F";
    public const string BrightBrass = "#FBE09A";
    public const string DarkBrass = "#935C20";
    public const string Lamp = "#FFB348";
    public const string Glow = "#FFE6AE";
    public const string Wax = "#B83A2E";
    public const string BrightWax = "#E26A4E";
    public const string DarkWax = "#7C2025";
    public const string Leaf = "#5E8F4A";
    public const string Steel = "#B9C6CA";

    public static readonly Dictionary<string, string> AttributeColours = new()
    {
        ["fire"] = "#E2582B",
        ["water"] = "#2E86C1",
        ["wind"] = "#3DA377",
        ["earth"] = "#A8732E",
        ["light"] = "#F0BE34",
        ["dark"] = "#5A4B92",
        ["curse"] = "#A83C78",
        ["holy"] = "#4E8FA6",
    };

    public static readonly Dictionary<string, string> ForceColours = new()
    {
        ["Mireth"] = "#1F7078",
        ["Talvor"] = "#B9642B",
        ["Corvin"] = "#5E4478",
        ["Quillon"] = "#A8343C",
    };

    /// <summary>
    /// Fills with light in them: metal, paper, glass, and the glow of lamps. Pen draws them into every document that uses them.
    /// </summary>
    public const string AmberFill = "url(#gAmber)";
    public const string TealFill = "url(#gDeep)";
    public const string FireFill = "url(#gFire)";
    public const string LampGlow = "url(#gGlow)";
    public const string BrassFill = "url(#gGold)";
    public const string BrightBrassFill = "url(#gBrightGold)";
    public const string NightFill = "url(#gNight)";
    public const string PageFill = "url(#gPage)";
    public const string FoldShade = "url(#gFold)";
    public const string GroundShadow = "url(#gShadow)";
    public const string SoftGlow = "url(#gSoft)";
    public const string WaxFill = "url(#gWax)";

    /// <summary>A colour between two others: 0 = from, 1 = to.</summary>
    public static string Mix(string from, string to, double share)
    {
        var (a, b) = (Channels(from), Channels(to));
        return Colour(a.Red + (b.Red - a.Red) * share, a.Green + (b.Green - a.Green) * share, a.Blue + (b.Blue - a.Blue) * share);
    }

    /// <summary>The dark tone of a colour: about a quarter darker, then 18% towards the night.</summary>
    public static string Shade(string colour)
    {
        var (red, green, blue) = Channels(colour);
        return Mix(Colour(red * 0.76, green * 0.72, blue * 0.76), "#1B3A4E", 0.18);
    }

    /// <summary>The light tone of a colour: 38% towards the glow of the lantern.</summary>
    public static string Highlight(string colour) => Mix(colour, Glow, 0.38);

    /// <summary>The ink for lines inside a shape of this colour.</summary>
    public static string InnerLine(string colour) => Mix(Ink, Shade(colour), 0.25);

    private static (int Red, int Green, int Blue) Channels(string colour) =>
        (Convert.ToInt32(colour[1..3], 16), Convert.ToInt32(colour[3..5], 16), Convert.ToInt32(colour[5..7], 16));

    private static string Colour(double red, double green, double blue)
    {
        static int Byte(double value) => (int)Math.Clamp(Math.Round(value), 0, 255);
        return $"#{Byte(red):X2}{Byte(green):X2}{Byte(blue):X2}";
    }
}
