/*
 * Turns rows of the master data, scenes and stages into packages, each a path with a delegate that
 * draws the picture. All gathers them by handing each row to a small method, which works out the
 * names and passes the drawing on to Card or View. Rows are read while All runs, but drawing waits
 * for the delegate. So a lookup in a method's body that finds nothing stops the whole listing,
 * while one inside a delegate fails only when that picture is drawn. ShopPackages and TipPictures
 * build their packages through Card and Web here too.
 */
using System.Text.Json;
using Rules.Formulas;

namespace Art;

/// <summary>Pictures that a row of the master data makes by itself: its name, its place and its people.</summary>
internal static class RowPackages
{
    /// <summary>
    /// Read leaves out rows whose named column is empty and keeps the first of those that repeat
    /// it, so one picture gets one package. Lists taken with MasterRows.All keep every row, since
    /// their paths come from a code of the row itself. Scenes are shared out by the prefix of their
    /// key: a new scene under episode_, quest_ or lesson_ gets its package without any change here.
    /// </summary>
    public static IEnumerable<Package> All() =>
        [
            .. MasterRows.Read("area_masters", "image_name").SelectMany(Area),
            .. MasterRows.Read("chapter_masters", "bg_image").SelectMany(Chapter),
            .. MasterRows.All("quest_masters").Where(static row => row.Text("chapter_code") != "").Select(QuestPlace),
            .. Scenes.All.Where(scene => scene.Key.StartsWith("episode_")).Select(Episode),
            .. Scenes.All.Where(scene => scene.Key.StartsWith("quest_")).Select(QuestKind),
            .. Scenes.All.Where(scene => scene.Key.StartsWith("lesson_")).Select(Lesson),
            .. MasterRows
                .Read("active_ability_masters", "group_code")
                .Where(static row => row.TryGetProperty("special", out var special) && special.GetBoolean())
                .Select(SkillName),
            .. MasterRows.Read("stamp_masters", "name").Select(Stamp),
            Card("stamp/stamp_non", 112, 112, () =>
                Fill(Ornaments.Perforated(6, 6, 100, 100, 9), "none", Outline(2, OldPage) + " stroke-dasharray=\"5 5\"")
            ),
            .. MasterRows.Read("memory_masters", "image_name").SelectMany(Memory),
            .. MasterRows.Read("raid_group_masters", "image_name").Select(RaidGroup),
            .. MasterRows.Read("home_banner_masters", "image_name", Folders.ServerRows).Select(HomeBanner),
            .. MasterRows.Read("home_information_masters", "image_name", Folders.ServerRows).Select(HomeNotice),
            .. MasterRows.Read("training_camp_masters", "image_name").Select(Camp),
            .. MasterRows.Read("npc_masters", "graphic").Select(Keeper),
            .. MasterRows.Read("clan_masters", "icon_name").Select(Clan),
            .. MasterRows.All("key_ring_masters").Select(KeyRing),
            .. MasterRows.Read("vote_masters", "image_name").Select(Candidate),
            .. MasterRows.Read("tower_masters", "code").Select(Tower),
            .. MasterRows.Read("unit_trade_masters", "banner_name").SelectMany(Trade),
            .. MasterRows.Read("gacha_masters", "image_name").Select(Gacha),
            .. MasterRows.Read("bingo_masters", "image_name").Select(Bingo),
            .. Stage.Views.SelectMany(TowerFloor),
            .. TipPictures.All(),
            View("gacha_bg/table", 568, 320, static () => Group(Table.Draw(), 0, 0, 0.5)),
            View("gacha_bg/bg_party", 568, 320, () => Backdrop(PartyHall)),
            View("gacha_bg/bg_party_pvp", 568, 320, () => Backdrop(Stage.Views.First(static stage => stage.Name == "vault"))),
            Card("gacha_bg/gacha_result_bg", 568, 320, () =>
                Vignette.View("study", 568, 320) + Rectangle(0, 0, 568, 320, 0, Night, "fill-opacity=\"0.5\"")
            ),
            .. Enumerable.Range(1, 3).Select(Ornament),
        ];

    /// <summary>Without its window, which would shine brighter than the fighters before it.</summary>
    private static readonly Stage PartyHall = new("party", width => Places.Layers(Places.Hall with { Far = "end" }, width));

    /// <summary>
    /// A whole place behind people, as large as the screen: with half the pixels it is soft, and a quarter darker than where they fight.
    /// </summary>
    private static string Backdrop(Stage place) =>
        Group(place.Whole(), 0, 0, 0.5) + Rectangle(0, 0, 568, 320, 0, Night, "fill-opacity=\"0.28\"");

    /// <summary>
    /// The image name serves three times: as the end of the paths, as the key of the symbol and,
    /// through AreaSymbols.Stage, as the way to the view behind it.
    /// </summary>
    private static IEnumerable<Package> Area(JsonElement row)
    {
        string name = row.Text("image_name");
        // The symbol's origin stands at 96, the middle of the width of 192, and 34 above the lower
        // edge.
        yield return Card($"area_symbol/{name}", 192, 212, () => Group(AreaSymbols.Draw(name), 96, 178, 1.6));
        yield return Card($"bg_area/bg_{name}", 568, 160, () => Vignette.View(AreaSymbols.Stage(name), 568, 160));
        // An event that is only remembered is chosen by a banner.
        if ((AreaKind)row.Number("kind") == AreaKind.StoryLookingBack)
            yield return Card($"event/{row.Text("event_code")}/button/chapter/{name}", 342, 96, () =>
                Vignette.View(AreaSymbols.Stage(name), 342, 96) + OutlinedText(171, 56, row.Text("name"), 24, Sunlit, Ink, 6, 900, Serif)
            );
    }

    /// <summary>
    /// One name gives three packages, two of the same size and a flat banner. The local Draw takes
    /// the scene of that name if there is one, and otherwise hands the same name to Vignette.View
    /// as a place.
    /// </summary>
    private static IEnumerable<Package> Chapter(JsonElement row)
    {
        string name = row.Text("bg_image");
        yield return View($"chapter_main_bg/{name}", 426, 240, () => Draw(426, 240));
        yield return View($"chapter_sub_bg/{name}", 426, 240, () => Draw(426, 240));
        yield return View($"chapter_sub_banner/{name}", 342, 96, () => Draw(342, 96));

        // Until it has people of its own, a chapter names the place alone.
        string Draw(double width, double height) =>
            Scenes.All.TryGetValue(name, out var scene) ? scene.Draw(width, height) : Vignette.View(name, width, height);
    }

    /// <summary>
    /// The path holds the quest's own code, so quests that share a place still get a picture each.
    /// The row's image_name is a list here: its first entry is used, and "town" where the list is
    /// missing or empty.
    /// </summary>
    private static Package QuestPlace(JsonElement row) =>
        Card($"quest_place/{row.Text("code")}", QuestPlaces.Width, QuestPlaces.Height, () =>
            QuestPlaces.Draw(row.Text("code"), row.Texts("image_name").FirstOrDefault("town"))
        );

    /// <summary>The card of a whole line of chapters.</summary>
    private static Package Episode(KeyValuePair<string, Scene> scene) =>
        View($"story_banner/{scene.Key}", 252, 152, () => scene.Value.Draw(252, 152));

    /// <summary>As large as the navigator's board.</summary>
    private static Package Lesson(KeyValuePair<string, Scene> scene) =>
        View($"tutorial/{scene.Key}", 588, 304, () => scene.Value.Draw(588, 304));

    /// <summary>The main story's card is twice as high.</summary>
    private static Package QuestKind(KeyValuePair<string, Scene> scene)
    {
        // The size is settled once and goes both to the package and to the scene, so that the
        // drawing fits its picture.
        var (width, height) = scene.Key == "quest_main" ? (282, 374) : (222, 146);
        return View($"quest_list/{scene.Key}", width, height, () => scene.Value.Draw(width, height));
    }

    /// <summary>
    /// Read has already cut each group down to its first row before All looks at "special", so that
    /// first row decides whether the group gets a picture, and with which name and colour.
    /// </summary>
    private static Package SkillName(JsonElement row)
    {
        // The path wants the bare group: code_skill_group_ab becomes ab.
        string group = row.Text("group_code").Replace("code_skill_group_", "").ToLowerInvariant();
        string name = row.Text("name");
        // What is left of the effect counts as an attribute only if CutInColours lists it; any
        // other effect takes the colours of "light".
        string attribute = row.Text("effect").Replace("battle_effect_", "");
        var ink = CutInColours.Of(CutInColours.Attributes.Contains(attribute) ? attribute : "light");
        // The picture grows with the name, 46 for each char and 110 for the margins: five chars
        // give 5 * 46 + 110 = 340.
        int width = name.Length * 46 + 110;
        return Card($"skill_name/unit_skillname_{group}", width, 92, () => Vignette.SkillName(name, width, 92, ink));
    }

    private static Package Stamp(JsonElement row)
    {
        (string, string)[] faces =
        [
            ("happy", "grin"),
            ("round", "smile"),
            ("sharp", "flat"),
            ("closed", "smile"),
            ("sleepy", "o"),
            ("hurt", "wave"),
        ];
        // The id is required, unlike fields read through Number. It also picks the fighter,
        // counted from 1, so it must lie between 1 and the number of fighters; outside of that the
        // drawing fails.
        int number = row.GetProperty("id").GetInt32();
        // The remainder walks round the six faces: id 1 gets "round" with "smile", id 6 comes back
        // to "happy" with "grin", and id 7 looks like id 1 again. Adding or moving a face changes
        // the stamps of other fighters.
        var (eyes, mouth) = faces[number % faces.Length];
        return Card($"stamp/{row.Text("name")}", 112, 112, () =>
            Vignette.Stamp(row.Text("display_name"), Fighters.All[number - 1].Look, eyes, mouth)
        );
    }

    /// <summary>The second picture is for who has collected all copies.</summary>
    private static IEnumerable<Package> Memory(JsonElement row)
    {
        // The first of the unit codes must end with the image of some fighter, who then appears in
        // the scene. The lookup runs while the packages are listed, so a row without codes or with
        // an unknown one stops the listing.
        string name = row.Text("image_name");
        // the rows name characters, whatever their rarity
        var scene = Scenes.Of(name, Fighters.All.First(fighter => row.Texts("unit_codes").First().EndsWith(fighter.Image)));
        // Both states come from the same scene; only the flag given to Draw differs.
        foreach (bool later in new[] { false, true })
        {
            // The ending tells the states apart: _0 for the first, _1 for the later one.
            string file = $"{name}_{(later ? 1 : 0)}";
            yield return View($"memorialstory/{file}", 426, 240, () => scene.Draw(426, 240, later));
            // A third of the large picture on both sides, 426 / 3 = 142 and 240 / 3 = 80, so the
            // proportions stay the same.
            yield return View($"memorialstory_thumbnail/{file}", 142, 80, () => scene.Draw(142, 80, later));
        }
        // The middle of the scene, where its people are.
        yield return Card($"item_icon/{name}", 64, 64, () =>
            Group(ItemPictures.MemorialCard(Group(scene.Draw(80, 80), -13.5, -16, 27 / 80.0)), 32, 32, 64 / 44.0)
        );
        // The "with" makes a copy without parts, so the delegates above still draw the full scene.
        // The path follows the row's bg_image_name, not the name of the memory.
        yield return View($"memorialstory_bg/{row.Text("bg_image_name")}_0", 284, 160, () => (scene with { Parts = "" }).Draw(284, 160));
    }

    private static Package RaidGroup(JsonElement row) => Banner("raid_group_button", row.Text("image_name"), 96, row.Text("name"));

    /// <summary>
    /// These rows lie in the server's folder, which All passes to Read. The image name must also be
    /// one that Scenes.Named knows, as it chooses the scene on the banner.
    /// </summary>
    private static Package HomeBanner(JsonElement row)
    {
        string name = row.Text("image_name");
        return Card($"home_banner/{name}", 342, 138, () =>
            Vignette.Banner(Scenes.Named(name), 342, 138, row.Text("name"), row.Text("note"))
        );
    }

    /// <summary>
    /// Works as the banner does, but with the longer "text" of the row in place of its "note".
    /// </summary>
    private static Package HomeNotice(JsonElement row)
    {
        string name = row.Text("image_name");
        return Card($"home_information/{name}", 560, 316, () =>
            Vignette.Notice(Scenes.Named(name), 560, 316, row.Text("name"), row.Text("text"))
        );
    }

    /// <summary>
    /// The scene is set by its own origin, in the middle at 280 and 18 above the lower edge, and
    /// the clip cuts off what reaches beyond 560 by 196.
    /// </summary>
    private static Package Camp(JsonElement row)
    {
        string name = row.Text("image_name");
        return View($"training_camp/{name}", 560, 196, () => Clip("M0,0 H560 V196 H0Z", Group(Scenes.Named(name).Whole(), 280, 178, 0.92)));
    }

    /// <summary>
    /// The name goes to Scenes.Named as the row spells it, while Card puts only the path into lower
    /// case.
    /// </summary>
    private static Package Banner(string folder, string name, int height, string title) =>
        Card($"{folder}/{name}", 342, height, () => Vignette.Banner(Scenes.Named(name), 342, height, title));

    /// <summary>Who stands behind the counter.</summary>
    private static Package Keeper(JsonElement row)
    {
        string name = row.Text("graphic");
        // The image may stand anywhere in the name. If several fighters match, the first in
        // Fighters.All is taken.
        var look = Fighters.All.First(fighter => name.Contains(fighter.Image)).Look;
        return Card($"shop_face/{name}", 300, 320, () => Group(Portrait.Draw(look, PortraitFace.Six[1]), 150, 148, 0.46));
    }

    private static Package Clan(JsonElement row)
    {
        string name = row.Text("icon_name");
        // The force is read from the end of the icon's name, whatever its case. A name that ends
        // with no known force stops the listing.
        string force = ForceColours.Keys.First(force => name.EndsWith(force, StringComparison.OrdinalIgnoreCase));
        return Card($"clan_icon/{name}", 64, 64, () => Emblems.ForceCrest(force, 32, 32, 0.92));
    }

    /// <summary>What hangs on a key ring, large enough for the cloth of an alliance.</summary>
    private static Package KeyRing(JsonElement row)
    {
        // Codes count from 1 and the array from 0: code 1 is "door", code 30 is "thread". New
        // signs belong at the end, since one put in between would shift all that follow. A code
        // without an entry fails when it is drawn.
        int code = row.Number("code");
        // The path comes whole from KeyRingPicture, so it passes by Card and is not put into lower
        // case. An icon spans 44 units, which 112 / 44 stretches to the full width.
        return new($"pictures/{KeyRingPicture.PathOf(code)}", () =>
            Drafts.Card(112, 112, Group(Icons.Draw(keyRings[code - 1]), 56, 56, 112 / 44.0))
        );
    }

    /// <summary>By their numbers.</summary>
    private static readonly string[] keyRings =
    [
        "door",
        "book",
        "tower",
        "key",
        "cup",
        "candle",
        "feather",
        "rice",
        "stopwatch",
        "spoon",
        "stamp",
        "crown",
        "heart",
        "chair",
        "weapon-umbrella",
        "weapon-pan",
        "weapon-lantern",
        "weapon-hammer",
        "weapon-scissors",
        "honey",
        "jam",
        "acorn",
        "ink",
        "bookmark",
        "lens",
        "music",
        "broom",
        "tent",
        "wax",
        "thread",
    ];

    /// <summary>Who wants votes smiles.</summary>
    private static Package Candidate(JsonElement row)
    {
        string name = row.Text("image_name");
        // Here the image must stand at the end of the name, which is stricter than for the keepers
        // of the shops.
        var look = Fighters.All.First(fighter => name.EndsWith(fighter.Image)).Look;
        return Card($"vote_icon/{name}", 96, 96, () => FighterPackages.Face(look, PortraitFace.Six[1]));
    }

    /// <summary>
    /// The tower's code names both the file and the scene.
    /// </summary>
    private static Package Tower(JsonElement row) =>
        Card($"tower_list/list_{row.Text("code")}", 342, 96, () =>
            Vignette.Banner(Scenes.Named(row.Text("code")), 342, 96, row.Text("name"))
        );

    /// <summary>A floor, and a nearer look at it for the sign that greets whoever comes.</summary>
    private static IEnumerable<Package> TowerFloor(Stage stage)
    {
        // Scaling alone would push the picture to the right and down. The shift of 213 * (1 - 1.6)
        // = -127.8 and 120 * (1 - 1.6) = -72 keeps the centre in place: 213 * 1.6 - 127.8 = 213.
        // The clip then cuts what hangs over the edges.
        const double nearer = 1.6;
        yield return Card($"tower_bg/{stage.Name}", 426, 240, View);
        yield return Card($"tower_bg/{stage.Name}_op", 426, 240, () =>
            Clip("M0,0 H426 V240 H0Z", Group(View(), 213 * (1 - nearer), 120 * (1 - nearer), nearer))
        );

        // Inside this method View means this drawing, not the method of the class that makes
        // packages.
        string View() => Vignette.View(stage.Name, 426, 240);
    }

    private static IEnumerable<Package> Trade(JsonElement row)
    {
        // The code must match exactly, as both pictures are about this fighter: the first takes
        // the scene and the name, the second the description.
        var fighter = Fighters.All.First(fighter => fighter.Code == row.Text("unit_code"));
        yield return Card($"trade_banner/{row.Text("banner_name")}", 342, 120, () =>
            Vignette.Banner(Scenes.Named(fighter.Latin), 342, 120, fighter.Look.Name, "交換")
        );
        yield return Card($"trade_profile/{row.Text("profile_name")}", 372, 100, () =>
            ShopPictures.Introduction(fighter.Look.Row.Text("description"))
        );
    }

    /// <summary>
    /// Draws that share an image share its plate too, which shows the name from the first such row.
    /// 190 is the middle of the width.
    /// </summary>
    private static Package Gacha(JsonElement row) =>
        Card($"gacha_title_label/{row.Text("image_name")}", 380, 44, () => TitlePlate(190, 4, row.Text("name"), 330, 20));

    /// <summary>
    /// The same plate as for a draw, but the words come from "title".
    /// </summary>
    private static Package Bingo(JsonElement row) =>
        Card($"bingo_title/{row.Text("image_name")}", 380, 44, () => TitlePlate(190, 4, row.Text("title"), 330, 20));

    /// <summary>What hangs on both sides of the home screen at a festival.</summary>
    private static Package Ornament(int number) => Card($"home_layout_graphic/home_layout_graphic_000{number}", 200, 120, () => Stroke(
                "M0,8 Q100,56 200,8",
                4
            )
            + Stroke("M0,8 Q100,56 200,8", 1.8, Brass)
            + string.Concat(
                Enumerable
                    .Range(0, 5)
                    .Select(i =>
                    {
                        // Five places, 40 apart: 20, 60, 100, 140 and 180.
                        double x = 20 + i * 40;
                        // This is the curve of the cord itself, so that each piece hangs from it:
                        // at x = 20 it gives 8 + 24 * 0.36 = 16.64, in the middle 32. Whoever
                        // changes the path above must change this too.
                        double y = 8 + 24 * (1 - Math.Pow((x - 100) / 100, 2));
                        // Lanterns and pennants take turns, and the number shifts where they
                        // begin: ornament 1 has lanterns at the second and fourth place, ornament
                        // 2 at the first, third and fifth. The pennants' colours move on with the
                        // number as well.
                        return (i + number) % 2 == 0
                            ? Group(Ornaments.Lantern(), x, y, 0.5)
                            : Fill($"M{N(x - 13)},{N(y)} h26 l-13,24Z", SoulColours[(i + number) % SoulColours.Length], Outline(2));
                    })
            ));

    /// <summary>
    /// The path is put into lower case here, so names that differ only by case would end up as one
    /// path. The drawing is called inside the delegate, not when the package is made.
    /// </summary>
    internal static Package Card(string name, int width, int height, Func<string> draw) =>
        new("pictures/texture2d/" + name.ToLowerInvariant(), () => Drafts.Card(width, height, draw()));

    /// <summary>
    /// Keeps the same rule for paths as Card, but hands the drawing to Drafts.View.
    /// </summary>
    internal static Package View(string name, int width, int height, Func<string> draw) =>
        new("pictures/texture2d/" + name.ToLowerInvariant(), () => Drafts.View(width, height, draw()));

    /// <summary>What clients fetch by its address on the server, below "images", always as PNG.</summary>
    internal static Package Web(string name, int width, int height, Func<string> draw) =>
        new("pictures/images/" + name.ToLowerInvariant(), () => Drafts.WebPicture(width, height, draw()));
}
