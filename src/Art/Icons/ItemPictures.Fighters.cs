using System.Text.Json;

namespace Art;

/// <summary>What belongs to one fighter shows his face, in his attribute's colour: there is one for each.</summary>
internal static partial class ItemPictures
{
    private static readonly Lazy<Dictionary<string, Func<string>>> OfFighters = new(static () =>
        MasterRows
            .Read("item_masters", "image_name")
            .Where(static row =>
                (ItemKind)row.Number("kind") is ItemKind.SkillBook or ItemKind.Soul && !Table.ContainsKey(row.Text("image_name"))
            )
            .ToDictionary(static row => row.Text("image_name"), static row => (Func<string>)(() => DrawFor(row)))
    );

    private static string DrawFor(JsonElement row)
    {
        var look = Fighters.All.First(fighter => row.Text("kind_code").Contains(fighter.Image)).Look;
        string colour = AttributeColours[look.Attribute];
        return (ItemKind)row.Number("kind") == ItemKind.SkillBook ? Copy(colour, look) : Wick(colour, look);
    }

    /// <summary>A page out of somebody's own book, with his picture.</summary>
    private static string Copy(string colour, Look look) =>
        TwoTone("M-14,-18 H8 L15,-11 V18 H-14Z", Page, 2.2, -3, -3)
        + Fill("M8,-18 V-11 H15Z", OldPage, Outline(1.4))
        + Fill("M-11,-9 H12 V13 H-11Z", colour, Outline(1.4))
        + Clip("M-10.4,-13 H11.4 V12.4 H-10.4Z", Group(Portrait.Draw(look, PortraitFace.Calm), 0.5, 2.6, 0.082))
        + Stroke("M-9,-14 H2 M-9,15.6 H9", 1.4, Leather);

    /// <summary>The light of somebody's lamp: a flame, where crystals are cut.</summary>
    private static string Wick(string colour, Look look) =>
        Circle(0, 0, 19, SoftGlow)
        + TwoTone(
            "M1,-21 C3,-13 16,-9 16,4 C16,14 9,19 0,19 C-9,19 -16,14 -16,4 C-16,-3 -10,-5 -9,-12 C-4,-10 -2,-15 1,-21Z",
            colour,
            2.2,
            -4,
            -3
        )
        + Circle(0, 5, 11.4, Sunlit, Outline(1.2))
        + Clip("M-11,-8 H11 V5 A11,11 0 0 1 -11,5Z", Group(Portrait.Draw(look, PortraitFace.Calm), 0, 6.4, 0.072));
}
