/*
 * Makes the figures and pictures of fighters, the bands and lines of cut-ins by attribute, and the
 * grounds by force. Of goes through one fighter: small figure, transformed figure if there is one,
 * battle portrait, then a scene portrait and a cut-in card for each count of bursts, and last the
 * face, card and name plate. The private drawing methods return the drawing as text, and Picture
 * wraps it in a package that calls them only when prepared.
 */
namespace Art;

/// <summary>Everything that shows a fighter, by the code of the row.</summary>
internal static class FighterPackages
{
    public static IEnumerable<Package> All() =>
        [.. Fighters.All.SelectMany(Of), .. CutInColours.Attributes.SelectMany(CutIns), .. Forces()];

    /// <summary>What picture names end with, by the count of bursts.</summary>
    private static readonly string[] Bursts = ["00", "01", "03", "05", "07"];

    /// <summary>
    /// The fighter's bursts are an index into Bursts, so they may be 4 at most; a larger number
    /// throws while the packages are listed.
    /// </summary>
    private static IEnumerable<Package> Of(Fighter fighter)
    {
        var look = fighter.Look;
        string image = fighter.Image;
        yield return new(Packages.Figure("char_chip", $"unit_sd_{image}_00"), () =>
            Drafts.Figure(FigureStyle.Fighter, FighterMotions.All(look))
        );
        // Only fighters with a second look get the figure "_01"; its motions are the same set,
        // made for that look.
        if (fighter.Transformed is { } changed)
        {
            yield return new(Packages.Figure("char_chip", $"unit_sd_{image}_01"), () =>
                Drafts.Figure(FigureStyle.Fighter, FighterMotions.All(changed))
            );
        }
        yield return new(Packages.Figure("battle_scene", $"unit_bt_{image}_00"), () =>
            Drafts.Figure(FigureStyle.SmallPortrait, PortraitMotions.ForBattle(look))
        );
        // Counts from 0 up to and including the fighter's bursts: 2 bursts give the endings 00, 01
        // and 03.
        for (int count = 0; count <= fighter.Bursts; count++)
        {
            // The drawings run after the loop has moved on, and count is shared by all its rounds;
            // without this copy they would draw one burst too many. The name is built at once and
            // needs none.
            int seams = count;
            string name = $"unit_pic_{image}_{Bursts[count]}";
            yield return new($"figures/gameobject/face_scene/{name}/{name}", () =>
                Drafts.Figure(FigureStyle.Portrait, PortraitMotions.ForScenes(look, seams))
            );
            yield return new($"pictures/texture2d/xb_cutin_chara/unit_cb_{image}_{Bursts[count]}", () =>
                Drafts.Card(CutIn.CardWidth, CutIn.CardHeight, CutIn.Card(look, seams))
            );
        }
        yield return Picture($"face_icon/unit_face_{image}", 96, 96, () => Face(look, PortraitFace.Calm));
        yield return Picture($"unit_card/unit_card_{image}", 154, 232, () => Card(look));
        yield return Picture($"card_unit_name/card_unit_name_{image}", 260, 56, () => NamePlate(look));
    }

    private static IEnumerable<Package> CutIns(string attribute)
    {
        // The band is higher than the lines by an edge above and below, so the two pictures differ
        // in height.
        yield return Picture($"cutin/band_{attribute}", CutIn.Width, CutIn.BandHeight + CutIn.Edge * 2, () => CutIn.Band(attribute));
        yield return Picture($"cutin/lines_{attribute}", CutIn.Width, CutIn.BandHeight, () => CutIn.SpeedLines(attribute));
    }

    /// <summary>The ground behind a fighter's details, by force.</summary>
    private static IEnumerable<Package> Forces() =>
        ForceColours.Keys.Select(force => Picture($"unit_bg/unit_bg_{force.ToLowerInvariant()}", 568, 640, () => ForceGround(force)));

    /// <summary>Fits into the window of a rarity frame of the same size.</summary>
    internal static string Face(Look look, Expression face) =>
        Clip(RoundedPath(6, 6, 84, 84, 2.6), Group(Portrait.Draw(look, face), 47, PortraitFace.GrownMan(look) ? 46 : 51, 0.28));

    /// <summary>The half figure for the large card; it fits into the window of its frame.</summary>
    private static string Card(Look look)
    {
        // Multiplies position and scale alike, so the figure grows without shifting against its
        // frame: a plain head lies at 48 * 1.84 = 88.32 down, with scale 0.19 * 1.84 = 0.3496.
        const double enlarged = 1.84;
        // These hats set the figure 11 * 1.84 = 20.24 units lower, to make room above. The witch's
        // hat also makes it smaller. A new tall hat must be added here.
        bool tall = look.Hat is "witch" or "feather" or "stovepipe" or "cone" or "puff" or "royal" or "cocked" or "stag" or "dented";
        // Usually 66.24 from the left; for those whose manner is Away it is counted from the right
        // instead, 154 - 66.24 = 87.76.
        double middle = (look.Hat == "witch" ? 42 : 36) * enlarged; // what is carried needs room
        return Clip(
            RoundedPath(10, 10, 134, 212, 5),
            Group(
                Portrait.Draw(look, PortraitFace.Calm),
                Manner.Of(look).Away ? 154 - middle : middle,
                (tall ? 59 : 48) * enlarged,
                (look.Hat == "witch" ? 0.168 : 0.19) * enlarged
            )
        );
    }

    /// <summary>
    /// Painted from back to front: a half transparent shadow 4 units lower, the plate, a brass line
    /// inside it, then the name between the signs of attribute and force.
    /// </summary>
    private static string NamePlate(Look look) =>
        Fill(PlatePath(6, 9, 248, 42, 7), Night, "fill-opacity=\"0.5\"")
        + Fill(PlatePath(6, 5, 248, 42, 7), PageFill, Outline(2.2))
        + Fill(PlatePath(10, 9, 240, 34, 5), "none", Outline(1.2, Brass))
        + Text(130, 34, look.Name, 22, Ink, 700, Serif, "middle")
        + Emblems.AttributeSign(look.Attribute, 28, 26, 0.76)
        + Emblems.ForceCrest(look.Force, 232, 26, 0.6);

    /// <summary>
    /// Layers from back to front, so the order matters: a flat colour, rays mixed from that same
    /// colour, a glow at their centre, the faint crest and the grain. The force must be a key of
    /// ForceColours.
    /// </summary>
    private static string ForceGround(string force)
    {
        string colour = Mix(ForceColours[force], Night, 0.35);
        return Rectangle(0, 0, 568, 640, 0, colour)
            + Rays(284, 250, 620, 12, Mix(colour, BrightBrass, 0.14))
            + Circle(284, 250, 300, SoftGlow)
            + $"<g opacity=\"0.16\">{Emblems.ForceCrest(force, 284, 270, 7)}</g>"
            + Grain(0, 0, 568, 640, 160, 5, BrightBrass, 0.14);
    }

    private static Package Picture(string name, int width, int height, Func<string> draw) =>
        new("pictures/texture2d/" + name, () => Drafts.Card(width, height, draw()));
}
