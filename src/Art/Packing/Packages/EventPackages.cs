/*
 * Reads the master rows of events, buttons, contest periods and towers and makes the pictures and
 * text templates that they name. All runs through the tables in turn: Event makes an event's
 * banners, Button its signs, doors and things, and Place the templates of its grounds with the
 * picture they show. Buttons know only their section, so EventOf leads from there to the event
 * whose folder holds the picture. Rows are read and paths built while All is put together; the
 * drawings wait for Prepare.
 */
using System.Text;
using System.Text.Json;

namespace Art;

/// <summary>What the rows of an event name: its name and banners, its buttons, and the places where it happens.</summary>
internal static class EventPackages
{
    /// <summary>A way into another room, in the size of the rows' cells. Own = every event has its own picture of it.</summary>
    private sealed record Door(string Words, int Width = 153, int Height = 116, bool Own = true);

    /// <summary>
    /// Button looks here by kind, after quests and signs have been dealt with. A kind that gets
    /// that far without an entry throws and stops the whole list, so a new kind of button needs a
    /// door or a sign.
    /// </summary>
    private static readonly Dictionary<EventButton, Door> Doors = new()
    {
        [EventButton.Raid] = new("レイド", 316, 112),
        [EventButton.Tower] = new("塔"),
        [EventButton.DamageRanking] = new("順位戦"),
        [EventButton.Gacha] = new("ガチャ", Own: false),
        [EventButton.Shop] = new("商店", Own: false),
        [EventButton.TeamBattleLeft] = new("", 230, 180),
        [EventButton.TeamBattleRight] = new("", 230, 180),
        [EventButton.EventChange] = new("別の催し", 120, 92),
        [EventButton.Vote] = new("投票", 316, 112, Own: false),
    };

    /// <summary>
    /// Keyed by the image name of the button, whatever its kind. Own puts the picture into the
    /// event's folder instead of the common one.
    /// </summary>
    private static readonly Dictionary<string, (string Icon, bool Own)> Signs = new()
    {
        ["btn_free_area"] = ("map", true),
        ["btn_counter"] = ("shop", false),
        ["btn_achievement"] = ("mission", false),
        ["btn_ranking"] = ("cup", false),
        ["btn_reward"] = ("gift", false),
        ["btn_tutorial"] = ("help", false),
        ["btn_story"] = ("book", false),
        ["btn_movie"] = ("film", false),
        ["btn_story_looking_back"] = ("eye", true),
    };

    private static readonly Depth Near = new(Ink, 0, 1.9);
    private static readonly Light Evening = Light.Named("dusk");

    /// <summary>
    /// Both tables are read once, when the class is first used, and then searched for each event
    /// and button.
    /// </summary>
    private static readonly JsonElement[] Sections = MasterRows.All("event_section_masters");
    private static readonly JsonElement[] Buttons = MasterRows.All("event_section_button_masters");

    /// <summary>
    /// Buttons without an image are passed over, and so are those for which Button gives null.
    /// Several events can name the same shared button and arrive at the same path; DistinctBy keeps
    /// the first, so the first row decides what a shared door shows. Air is painted once for each
    /// hour that occurs, in strips 8 wide, and the templates from Place refer to it by the same
    /// name.
    /// </summary>
    public static IEnumerable<Package> All() =>
        [
            .. MasterRows.Read("event_masters", "image_name").SelectMany(Event),
            .. Buttons.Where(row => row.Text("image_name") != "").Select(Button).OfType<Package>().DistinctBy(package => package.Path),
            .. WayOut(),
            // Rows of contests name no picture of their own.
            RowPackages.Card("event/event_common/btn_pvp", 153, 116, () => EventPictures.Door(Scenes.Named("btn_pvp"), 153, 116, "闘技場")),
            .. MasterRows.Read("clan_period_masters", "image_name").Select(Period),
            .. MasterRows
                .Read("tower_masters", "code")
                .Where(tower => (TowerKind)tower.Number("kind") == TowerKind.Event)
                .SelectMany(EventTower),
            .. TowerSteps.All(),
            .. Ground.All.SelectMany(ground => Place(ground.Key, ground.Value)),
            .. Ground
                .All.Values.Select(ground => ground.Hour)
                .Distinct()
                .Select(hour => new Package($"pictures/texture2d/event_bg/air_{hour}", () =>
                    Drafts.Picture(8, Stage.Height, Ground.Air(hour, 8))
                )),
            .. Lessons.All(),
        ];

    /// <summary>
    /// A button points to its section and the section to its event. A button whose section is
    /// missing throws.
    /// </summary>
    private static string EventOf(JsonElement row) =>
        Sections.First(section => section.Text("code") == row.Text("event_section_code")).Text("event_code");

    private static EventButton KindOf(JsonElement button) => (EventButton)button.Number("kind");

    private static IEnumerable<Package> Event(JsonElement row)
    {
        string code = row.Text("code");
        string name = row.Text("name");
        string folder = $"event/{code}/";
        // Its people fill a wide picture, and none of them is to be cut in half.
        const double far = 0.8;
        var scene = Scenes.Named("event_" + row.Text("image_name"));
        // Worked out before the first package is handed out, since the kinds of buttons decide
        // which banners the event gets.
        EventButton[] kinds = [.. Buttons.Where(button => EventOf(button) == code).Select(KindOf)];
        yield return RowPackages.View(folder + "button/event_howto", 584, 292, () => scene.Draw(584, 292));
        yield return RowPackages.Card(folder + "button/btn_event_howto", 200, 56, () =>
            Text(100, 36, "行ってみる", 22, Ink, 800, Sans, "middle")
        );
        yield return RowPackages.Card(folder + "button/event_logo", 300, 172, () => EventPictures.Logo(name, row.Text("image_name")));
        yield return RowPackages.Card(folder + "event_clan_banner", 342, 96, () => Vignette.Banner(scene, 342, 96, name, "闘技場", far));
        // Named by the image of the row and not by its code, and it lies outside the event's own
        // folder.
        yield return RowPackages.Web($"event/banner_event_{row.Text("image_name")}", 342, 120, () =>
            Vignette.Banner(scene, 342, 120, name, zoom: far)
        );
        // Quest and raid banners exist only for events with such a button; the raid banner shows
        // the common raid scene instead of the event's.
        if (kinds.Contains(EventButton.Quest))
        {
            yield return RowPackages.Card(folder + "button/event_quest_banner", 342, 96, () =>
                Vignette.Banner(scene, 342, 96, name, "クエスト", far)
            );
            yield return RowPackages.Card(folder + "button/event_quest_base", 204, 114, EventPictures.Base);
        }
        if (kinds.Contains(EventButton.Raid))
            yield return RowPackages.Card(folder + "button/event_quest_raid_banner", 342, 96, () =>
                Vignette.Banner(Scenes.Named("btn_raid"), 342, 96, name, "レイド")
            );
        // Only for events with a score attack. The scene is drawn without its parts, under a veil
        // of 55 percent night.
        if (row.Text("score_attack_code") != "")
            // Behind a list: whoever stood there would lose his head to its rows.
            yield return RowPackages.Card(folder + "event_sp_score_attack_quest_list_bg", 568, 320, () =>
                (scene with { Parts = "" }).Draw(568, 320) + Rectangle(0, 0, 568, 320, 0, Night, "fill-opacity=\"0.55\"")
            );
    }

    /// <summary>
    /// Decides in this order: quest things, then signs by image name, then doors by kind. Null
    /// means that the button needs no picture from here.
    /// </summary>
    private static Package? Button(JsonElement row)
    {
        var kind = KindOf(row);
        string image = row.Text("image_name");
        string code = EventOf(row);
        // An image "icon/well" gives the thing "well"; anything after a further slash is ignored.
        // The folder takes the last four characters of the event's code, so a code that ends with
        // 0012 leads to event_map_0012. Place writes its ground under the same kind of name.
        if (kind == EventButton.Quest)
            return image.Split('/') is ["icon", var thing, ..]
                ? new($"pictures/gameobject/event_bg/event_map_{code[^4..]}/{thing}", () =>
                    Drafts.Card(200, 170, Group(Things.Draw(thing, Near, Evening, 1), 100, 156))
                )
                : null; // somebody stands there
        // What several events share lies in a folder of its own.
        string Path(bool own) => $"event/{(own ? code + "/button" : "event_common")}/{image}";
        // Comes before the doors, because a sign's kind may have no entry there.
        if (Signs.TryGetValue(image, out var sign))
            return RowPackages.Card(Path(sign.Own), 60, 62, () => EventPictures.Sign(sign.Icon));
        var door = Doors[kind];
        // Gacha doors are shared, except where the row names an item: then the event gets a
        // picture in its own folder.
        bool costsItem = kind == EventButton.Gacha && row.Text("item_code") != "";
        return RowPackages.Card(Path(door.Own || costsItem), door.Width, door.Height, () =>
            EventPictures.Door(Behind(row), door.Width, door.Height, door.Words)
        );
    }

    /// <summary>Towers and other events show themselves.</summary>
    private static Scene Behind(JsonElement row)
    {
        // The target is looked up as it stands, then without "code_", so "code_x" also finds the
        // scene "x". If neither is known, the button's own image names the scene.
        string target = row.Text("kind_code");
        return Scenes.All.GetValueOrDefault(target)
            ?? Scenes.All.GetValueOrDefault(target.Replace("code_", ""))
            ?? Scenes.Named(row.Text("image_name"));
    }

    /// <summary>Stands where a part of the event has no missions yet.</summary>
    private static Package Period(JsonElement row) =>
        RowPackages.Card("clan_achievement_title/" + row.Text("image_name"), 540, 240, () =>
            EventPictures.Lesson(Scenes.Named(row.Text("image_name")), row.Text("tab_name"))
        );

    /// <summary>The way from the page of a tower to another event: a frame, and what is in it.</summary>
    private static IEnumerable<Package> WayOut() =>
        [
            RowPackages.Card("event_tower/button/btn_event_map", 136, 108, () =>
                Fill(PlatePath(3, 3, 130, 100, 9), BrassFill, Outline(2.4)) + Fill(PlatePath(9, 9, 118, 88, 8), Night, Outline(1.4))
            ),
            RowPackages.Card("event_tower/button/btn_event_change", 120, 92, () =>
                EventPictures.Door(Scenes.Named("btn_event_change"), 120, 92, "別の催し")
            ),
        ];

    /// <summary>
    /// Called only for towers of the kind Event. The three pictures are named by the tower's code,
    /// and the two doors show the same scene.
    /// </summary>
    private static IEnumerable<Package> EventTower(JsonElement row)
    {
        string code = row.Text("code");
        string name = row.Text("name");
        yield return RowPackages.Card($"event_tower/banner/banner_{code}", 316, 112, () =>
            EventPictures.Door(Scenes.Named(code), 316, 112, "塔")
        );
        yield return RowPackages.Card($"event_tower/window/window_{code}", 380, 44, () => TitlePlate(190, 4, name, 330, 20));
        // The door gets no words of its own, because the tower's name is written over it.
        yield return RowPackages.Card($"event_tower/reward_banner/banner_{code}", 240, 72, () =>
            EventPictures.Door(Scenes.Named(code), 240, 72, "") + OutlinedText(16, 55, name, 20, Sunlit, Ink, 6, 900, Serif, "start")
        );
    }

    private static Package Template(string name, string text) =>
        new("figures/gameobject/" + name, () => new(text, () => [(".txt", Encoding.UTF8.GetBytes(text))]));

    /// <summary>
    /// Templates like those that are written by hand: the place, the air of the hour and the things of the event; and the place to fight in.
    /// </summary>
    private static IEnumerable<Package> Place(string name, Ground ground)
    {
        // Names that begin with "tower" go to the folder of towers; only the template moves, while
        // its pictures stay in event_bg.
        string folder = name.StartsWith("tower") ? "bg_tower" : "event_bg";
        // The indent of the closing quotes is cut from each line, which leaves the lines with ">"
        // four spaces in, and the empty last line gives the text its final line break. Air and
        // Things refer to pictures made in All and at the end of this method: rename them
        // together.
        string text = $"""
            use templates/eventpage/EventGround {name}
                > Layers place=places/{ground.Where}
                > Air picture=texture2d/event_bg/air_{ground.Hour}
                > Things picture=texture2d/event_bg/{name}

            """;
        yield return Template($"{folder}/{name}/{name}", text);
        // Only event maps are fought in. The battle place is named by the last four characters, so
        // event_map_0012 gives bg/0012.
        if (name.StartsWith("event_map_"))
        {
            // The study's wall reaches down to the faces: whoever fought in it would hang in the air.
            string field = ground.Where == "study" ? "library-hall" : ground.Where;
            yield return Template("bg/" + name[^4..], $"use templates/battle/Place {name}\n    > Layers place=places/{field}\n");
        }
        // Painted at the full size of the stage, for the Things line of the template above.
        yield return RowPackages.Card("event_bg/" + name, Stage.Width, Stage.Height, ground.Draw);
    }
}
