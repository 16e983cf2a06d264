using System.Text.Json;

namespace Art;

/// <summary>What belongs to one fighter carries the first letters of its name, in his attribute's colour: there is one for each.</summary>
internal static partial class ItemPictures
{
    private const int SkillBook = 9;
    private const int SoulOfFighter = 20;

    private static readonly Lazy<Dictionary<string, Func<string>>> OfFighters = new(static () =>
        MasterRows
            .Read("item_masters", "image_name")
            .Where(static row => row.Number("kind") is SkillBook or SoulOfFighter && !Table.ContainsKey(row.Text("image_name")))
            .ToDictionary(static row => row.Text("image_name"), static row => (Func<string>)(() => DrawFor(row)))
    );

    private static string DrawFor(JsonElement row)
    {
        string letters = row.Text("name").TrimStart('「')[..2];
        string colour = AttributeColours[Fighters.All.First(fighter => row.Text("kind_code").Contains(fighter.Image)).Look.Attribute];
        return row.Number("kind") == SkillBook ? Copy(colour, letters) : Wick(colour, letters);
    }

    /// <summary>A page out of somebody's own book.</summary>
    private static string Copy(string colour, string letters) =>
        TwoTone("M-12,-16 H6 L13,-9 V16 H-12Z", Page, 2.2, -3, -3)
        + Fill("M6,-16 V-9 H13Z", OldPage, Outline(1.4))
        + Fill("M-12,-3 H13 V8 H-12Z", colour, Outline(1.4))
        + Text(0.5, 6.4, letters, 10.5, Sunlit, 900, Serif, "middle")
        + Stroke("M-8,-11 H2 M-8,-7 H6 M-8,12 H8", 1.5, Leather);

    /// <summary>The light of somebody's lamp: a flame, where crystals are cut.</summary>
    private static string Wick(string colour, string letters) =>
        Circle(0, 0, 18, SoftGlow)
        + TwoTone(
            "M1,-19 C3,-11 14,-7 14,4 C14,13 8,17 0,17 C-8,17 -14,13 -14,4 C-14,-2 -9,-4 -8,-10 C-4,-9 -2,-13 1,-19Z",
            colour,
            2.2,
            -4,
            -3
        )
        + Fill("M0,-9 C2,-5 5,-4 6,-1 H-6 C-5,-4 -1,-5 0,-9Z", Sunlit)
        + Text(0, 10, letters, 11.5, Sunlit, 900, Serif, "middle");
}
