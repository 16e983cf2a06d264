namespace Art;

/// <summary>
/// A small picture in one line: where, in which light, and from back to front who does what with what.
/// Every part is written as NAME [words] [x] [up] [size]: x from the middle, up from the ground where people stand.
/// NAME is a fighter, an enemy, a thing or an icon; words are an act, eyes, a mouth, what the hand holds, "away" or "bare".
/// "close X UP ZOOM" as the first part brings the reader nearer, in wide pictures.
/// The middle 236 units hold what matters, so that the same line also fills an upright card.
/// </summary>
internal sealed record Scene(string Set, string Hour, string Parts)
{
    public const double Width = 426;
    public const double Height = 240;
    public const double Below = 26; // from the ground where people stand to the lower edge

    private const double Middle = 236; // upright pictures show this much of the width
    private const double Person = 1.42;

    private static readonly string[] Eyes = ["closed", "happy", "hurt", "sharp", "sleepy", "round", "down"];
    private static readonly string[] Mouths = ["smile", "grin", "shout", "grit", "o", "wave", "flat"];

    public Light Light => Light.Named(Hour);

    /// <summary>Fills a picture. Later = the seams have burst, and the hour has moved on.</summary>
    public string Draw(double width, double height, bool later = false)
    {
        double scale = Math.Max(width / Width, Math.Min(height / Height, width / Middle));
        var (x, up, zoom) = Parts.StartsWith("close") && width > height ? Numbers(Parts.Split(", ")[0]) : (0, 0, 1);
        string close = Group(Whole(later), -x * zoom, up * zoom, zoom);
        return Clip($"M0,0 H{N(width)} V{N(height)} H0Z", Group(close, width / 2, height - Below * scale, scale));
    }

    /// <summary>Everything around the point on the ground that the people look at.</summary>
    public string Whole(bool later = false)
    {
        var light = later ? Light.Named(Light.Next) : Light;
        var near = new Depth(light.Air, 0.04, 1.9);
        return Sets.Draw(Set, light) + Drawn(Parts, light, near, later);
    }

    public static string Drawn(string parts, Light light, Depth depth, bool burst = false) =>
        string.Concat(
            parts.Split(", ").Where(part => part != "" && !part.StartsWith("close")).Select(part => Part(part, light, depth, burst))
        );

    public static string Part(string part, Light light, Depth depth, bool burst = false)
    {
        string[] words = part.Split(' ');
        var (x, up, size) = Numbers(part);
        bool left = x > 0 != words.Contains("away"); // everybody looks to the middle
        if (Fighters.All.FirstOrDefault(fighter => fighter.Latin == words[0]) is { } fighter)
            return Group(Actor(fighter.Look, words[1..], left, burst), x, -up, size * Person);
        if (Enemies.All.FirstOrDefault(enemy => enemy.Body == words[0]) is { } enemy)
        {
            var pose = EnemyMotion.Rest with { Eyes = words.FirstOrDefault(Eyes.Contains) };
            return Group(EnemyBody.Draw(enemy, pose, flip: !left), x, -up, size * 1.1);
        }
        return Group(Things.Draw(words[0], depth, light, (int)Math.Abs(x * 7 + up)), x, -up, size);
    }

    private static (double X, double Up, double Size) Numbers(string part)
    {
        double[] numbers = [.. part.Split(' ').Where(word => double.TryParse(word, out _)).Select(double.Parse)];
        return (numbers.ElementAtOrDefault(0), numbers.ElementAtOrDefault(1), numbers.Length > 2 ? numbers[2] : 1);
    }

    private static string Actor(Look look, string[] words, bool left, bool burst)
    {
        string? held = words.FirstOrDefault(word => word is "canopy" or "moon" || Things.Knows(word));
        look = look with
        {
            Weapon =
                held != null ? "held-" + held
                : words.Contains("free") ? ""
                : look.Weapon,
            Hat = words.Contains("bare") ? "none" : look.Hat,
            Extra = held != null && look.Extra == "book" ? "" : look.Extra, // the hand is needed
        };
        var pose = Acts.Of(look, words.FirstOrDefault(Acts.Knows, "stand"));
        return Figure.Draw(
            look,
            pose with
            {
                Eyes = words.FirstOrDefault(Eyes.Contains) ?? pose.Eyes,
                Mouth = words.FirstOrDefault(Mouths.Contains) ?? pose.Mouth,
                Unarmed = pose.Unarmed && held == null,
                Effect = burst ? "burst" : "",
            },
            left
        );
    }
}
