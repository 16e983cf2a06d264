/*
 * Paints overviews of the built pictures, figures and places onto one bitmap each and saves them
 * as PNG. Write is the way in: it finds a sheet by its name, or lets Special read a name with
 * colons, and then runs the function it got. Those functions lay out a grid and hand a drawing
 * action to Paint, which makes the bitmap and runs the action at once. Everything is read from
 * under Folders.Build, so the build must have written its files before a sheet is asked for.
 */
using SkiaSharp;

namespace Art;

/// <summary>Pictures of what was packed, for looking at: they are made from the files that the game loads.</summary>
internal static class ContactSheets
{
    private static readonly SKColor Ground = SKColor.Parse("#2A5A58");

    /// <summary>
    /// Only functions are kept here, so no folder or figure is read until its sheet is asked for,
    /// and a missing one stops that sheet alone. The keys are also the names listed when a name is
    /// unknown.
    /// </summary>
    private static readonly Dictionary<string, Func<SKBitmap>> Sheets = new()
    {
        ["fighters"] = () => Standing([.. Fighters.All.Select(fighter => Chip(fighter))], 260, 330),
        ["clips"] = () => AllClips(Chip(Fighters.Named("Ceres"))),
        ["enemies"] = () => Standing([.. Enemies.All.Select(enemy => Chip(enemy))], 360, 440),
        ["enemy-portraits"] = () => LargeEnemies(),
        ["events"] = () =>
            Pictures(
                [
                    .. new[] { 1, 2, 3, 4, 5 }.Select(number => $"event/code_event_000{number}/button"),
                    "event/event_common",
                    "event_tower/banner",
                ],
                300,
                6
            ),
        ["shops"] = () => Pictures(["card_pack", "pack_icon", "battle_pass"], 160, 10),
        ["draws"] = () => Pictures([.. Directory.GetDirectories(Path.Combine(Folders.Build, "pictures", "images", "gacha"))], 300, 6),
        ["portraits"] = () => Portraits([.. Fighters.All.Take(10)]),
        ["portraits-2"] = () => Portraits([.. Fighters.All.Skip(10).Take(10)]),
        ["portraits-3"] = () => Portraits([.. Fighters.All.Skip(18)]),
        ["items"] = () => Pictures(["item_icon", "skill_icon", "passive_icon", "buff_icon", "weapon_icon"], 64, 20),
        ["faces"] = () => Pictures(["face_icon", "enemy_icon"], 96, 14),
        ["cards"] = () => Pictures(["unit_card"], 154, 10),
        ["cutins"] = () => Pictures(["xb_cutin_chara"], 310, 7),
        ["bands"] = () => Pictures(["cutin"], 568, 4),
        ["furniture"] = () => Pictures(["garden_thumbnail"], 96, 12),
        ["room"] = FurnishedRoom,
        ["controls"] = () => Pictures(["../controls"], 90, 16),
        ["banners"] = () =>
            Pictures(
                [
                    "raid_group_button",
                    "training_camp",
                    "tower_list",
                    "trade_banner",
                    "skill_name",
                    "gacha_title_label",
                    "bingo_title",
                    "home_layout_graphic",
                    "tips",
                ],
                300,
                6
            ),
        ["memories"] = () => Pictures(["memorialstory", "shop_face"], 300, 6),
        ["maps"] = () => Pictures(["ui_bg/1", "ui_bg/2", "ui_bg/3"], 760, 2),
        ["areas"] = () => Pictures(["area_symbol", "bg_area", "stamp", "clan_icon"], 130, 10),
        ["title"] = Title,
        ["effects"] = () => EffectFrames(),
        ["bursts"] = () => Portraits([.. Fighters.All.Take(10)], "01"),
        ["places"] = () => Places(),
    };

    public static IEnumerable<string> Names => Sheets.Keys;

    /// <summary>
    /// The bitmap belongs to this method once draw returns. The file is written last, so an unknown
    /// name or a missing picture throws before an existing file is touched.
    /// </summary>
    public static void Write(string name, string file)
    {
        // A listed name wins; the rest goes to Special, which throws for a pattern it does not
        // know.
        var draw = Sheets.TryGetValue(name, out var sheet) ? sheet : () => Special(name);
        using var bitmap = draw();
        File.WriteAllBytes(file, Encoder.Png(bitmap));
    }

    /// <summary>"clips:Becca", "clip:Becca:attack" or "place:town".</summary>
    private static SKBitmap Special(string name) =>
        name.Split(':') switch
        {
            ["clips", var who] => AllClips(Find(who)),
            ["clip", var who, var clip] => OneClip(Find(who), clip),
            ["place", var place] => Paint(Stage.Width * 2, Stage.Height * 2, canvas => Place(canvas, place, new(0, 0, 2272, 1280))),
            _ => throw new ArgumentException($"There is no sheet {name}; there are {string.Join(", ", Names)}."),
        };

    /// <summary>
    /// Enemies are searched first, by exact body name, so an enemy hides a fighter of the same
    /// name. If several share a body, the first is shown.
    /// </summary>
    private static string Find(string who) =>
        Enemies.All.FirstOrDefault(enemy => enemy.Body == who) is { } enemy ? Chip(enemy) : Chip(Fighters.Named(who));

    private static string Chip(Fighter fighter) => Figure($"char_chip/unit_sd_{fighter.Image}_00/unit_sd_{fighter.Image}_00_control");

    private static string Chip(Enemy enemy) => Figure($"enemy_chip/{enemy.Code}/{enemy.Code}_control");

    /// <summary>
    /// Where figures of game objects lie; the logo is kept elsewhere, and Title builds that path
    /// itself.
    /// </summary>
    private static string Figure(string path) => Path.Combine(Folders.Build, "figures", "gameobject", path);

    /// <summary>Every second one looks to the other side.</summary>
    private static SKBitmap Standing(string[] figures, int width, int height)
    {
        const int columns = 7;
        // Rounds up, so that a last row that is not full still gets its space: 8 figures make 2
        // rows.
        int rows = (figures.Length + columns - 1) / columns;
        return Paint(columns * width, rows * height, canvas =>
        {
            for (int i = 0; i < figures.Length; i++)
            {
                using var view = new FigureView(figures[i]);
                // Tall figures shrink to 88 percent of the cell and small ones grow at most
                // twofold: in a cell 330 high, a figure of 200 is drawn at about 1.45.
                float scale = (float)Math.Min(2, height * 0.88 / view.Figure.Height);
                // The anchor is the middle of the cell, 30 above its lower edge. The row is i /
                // columns in whole numbers, so the ninth figure (i = 8) in cells of 260 by 330
                // stands at 390, 630.
                view.Draw(
                    canvas,
                    i % 2 == 0 ? "wait" : "wait_R",
                    0,
                    (i % columns + 0.5f) * width,
                    i / columns * height + height - 30,
                    scale
                );
            }
        });
    }

    /// <summary>
    /// The canvas has room for ten, five to a row; callers must not pass more, as the rest would
    /// fall below its edge.
    /// </summary>
    private static SKBitmap Portraits(Fighter[] fighters, string burst = "00") => Paint(2272, 1280, canvas =>
        {
            for (int i = 0; i < fighters.Length; i++)
            {
                string name = $"unit_pic_{fighters[i].Image}_{burst}";
                using var view = new FigureView(Figure($"face_scene/{name}/{name}"));
                var target = SKRect.Create(i % 5 * 454, i / 5 * 640, 454, 640);
                canvas.Save();
                // Portraits are larger than their cells. Clips only ever narrow, so without the
                // Save before and the Restore after, the second cell would be cut down to nothing.
                canvas.ClipRect(target);
                // The first row shows story_01 throughout; the second goes through story_02 to
                // story_06, one for each fighter, as i runs from 5 to 9.
                view.Draw(canvas, i < 5 ? "story_01" : $"story_0{i - 3}", 0, target.MidX, target.Top + 300, 0.85f);
                canvas.Restore();
            }
        });

    /// <summary>
    /// A fixed grid of 7 by 3, enough for 21 enemies.
    /// </summary>
    private static SKBitmap LargeEnemies() => Paint(7 * 400, 3 * 460, canvas =>
        {
            for (int i = 0; i < Enemies.All.Length; i++)
            {
                using var view = new FigureView(Figure($"face_scene/{Enemies.All[i].Code}/{Enemies.All[i].Code}"));
                view.Draw(canvas, "unit_wait", 0, i % 7 * 400 + 200, i / 7 * 460 + 230, 1);
            }
        });

    /// <summary>A row for each clip, its frames at even steps.</summary>
    private static SKBitmap AllClips(string path)
    {
        const int cell = 200;
        const int count = 12;
        using var view = new FigureView(path);
        float scale = (float)Math.Min(1.25, cell * 0.6 / view.Figure.Height);
        // Clips that look to the other side are left out, except attack_R, which is added as the
        // last row. The query is lazy and runs twice, for the count and for the drawing, both
        // while view is still open.
        var clips = view
            .Figure.Clips.Where(clip => !clip.Key.EndsWith("_R"))
            .Concat(view.Figure.Clips.Where(clip => clip.Key == "attack_R"));
        return Paint(count * cell, clips.Count() * cell, canvas =>
        {
            int row = 0;
            foreach (var (name, clip) in clips)
            {
                // Counted up before drawing, so row * cell is the lower edge of the current row
                // and the figure stands 24 above it.
                row++;
                for (int i = 0; i < count; i++)
                {
                    // A loop ends where it begins, so its end is left out; a clip that plays once
                    // is shown to its last moment. With a length of 1.2, the twelfth frame is at
                    // 1.1 in a loop and at 1.2 otherwise.
                    double time = (double)clip.Length * i / (clip.Loop ? count : count - 1);
                    view.Draw(canvas, name, time, (i + 0.5f) * cell, row * cell - 24, scale);
                }
            }
        });
    }

    /// <summary>A clip as large as on a sharp screen, in twelve frames.</summary>
    private static SKBitmap OneClip(string path, string name)
    {
        const int width = 440;
        const int height = 460;
        using var view = new FigureView(path);
        return Paint(width * 4, height * 3, canvas =>
        {
            for (int i = 0; i < 12; i++)
            {
                // Dividing by 11 puts the first frame at the start and the twelfth at the very
                // end, here for loops too. The figure is scaled to a height of 280, but never
                // beyond 2.8.
                view.Draw(
                    canvas,
                    name,
                    view.Figure.Clips[name].Length * i / 11.0,
                    (i % 4 + 0.5f) * width,
                    i / 4 * height + 420,
                    (float)Math.Min(2.8, 280 / view.Figure.Height)
                );
            }
        });
    }

    /// <summary>All pictures of some folders, each fitted into a square.</summary>
    private static SKBitmap Pictures(string[] folders, int cell, int columns)
    {
        // Folders keep the order in which they were given, and files are sorted only within each.
        // Subfolders are not searched. A rooted folder replaces the whole start of the path, as
        // Path.Combine does, and "../controls" steps out of texture2d.
        string[] files =
        [
            .. folders.SelectMany(folder =>
                Directory
                    .GetFiles(Path.Combine(Folders.Build, "pictures", "texture2d", folder))
                    .Where(file => Path.GetExtension(file) is ".png" or ".webp")
                    .Order()
            ),
        ];
        // Cells are doubled for sharpness unless the sheet would be wider than 2600: 64 by 20
        // columns gives 2560 and is doubled, 96 by 14 gives 2688 and is not.
        int pixels = cell * 2 * columns > 2600 ? cell : cell * 2;
        // Leaves 4 free on each side of a picture, which is the 4 added to its place below.
        int size = pixels + 8;
        return Paint(columns * size, (files.Length + columns - 1) / columns * size, canvas =>
        {
            for (int i = 0; i < files.Length; i++)
            {
                using var picture = SKImage.FromEncodedData(files[i]);
                // The smaller ratio keeps the proportions and fits both sides: 600 by 200 in a
                // square of 300 gives 0.5, so 300 by 100. Small pictures are enlarged, and all
                // start at the upper left of their cell.
                float scale = Math.Min((float)pixels / picture.Width, (float)pixels / picture.Height);
                var place = SKRect.Create(i % columns * size + 4, i / columns * size + 4, picture.Width * scale, picture.Height * scale);
                canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        });
    }

    /// <summary>The room with some of its furniture, from back to front.</summary>
    private static SKBitmap FurnishedRoom() => Paint(Stage.Width * 2, Stage.Height * 2, canvas =>
        {
            Place(canvas, "garden", SKRect.Create(0, 0, Stage.Width * 2, Stage.Height * 2));
            // The room's own scale, doubled because the canvas has twice the size of the stage.
            const float zoom = 0.82f * 2;
            // The number is how far below the top of the picture its corner lies. Taking it off
            // the height puts that corner at 1136, 360, the same origin from which the furniture
            // is placed below.
            foreach (var (part, corner) in new[] { ("wall", 174), ("floor", 14) })
            {
                string name = part == "wall" ? "furniture_0401_01" : "furniture_0301_01";
                // The name is matched with any extension, and the first hit is taken; without one,
                // the index throws.
                string file = Directory.GetFiles(Path.Combine(Folders.Build, "pictures", "texture2d", "garden_" + part), name + ".*")[0];
                using var picture = SKImage.FromEncodedData(file);
                float width = picture.Width / 2f * zoom;
                canvas.DrawImage(
                    picture,
                    SKRect.Create(568 * 2 - width / 2, 180 * 2 - corner * zoom, width, picture.Height / 2f * zoom),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                );
            }
            // Painted in just this order, without sorting by place: what comes later covers what
            // came before, so a new piece must go in where it belongs in depth.
            foreach (
                var (name, x, y) in new[]
                {
                    ("0107_01", 1.0, 0.0),
                    ("0101_01", 5, 0),
                    ("0110_01", 12, 0),
                    ("0103_01_r", 0, 3),
                    ("0202_01", 6, 5),
                    ("0104_01", 6, 4),
                    ("0105_01", 7, 7),
                    ("0106_01", 10, 7),
                    ("0701_01", 1, 13),
                    ("0102_01", 5, 13),
                    ("0108_01", 12, 9),
                }
            )
            {
                using var view = new FigureView(Figure($"garden_object/furniture_{name}"));
                // Turns a place on the room's grid into an offset from the corner, before the zoom
                // is applied.
                var (left, top) = Iso.At(x, y);
                view.Draw(canvas, "wait", 0, 1136 + (float)left * zoom, 360 + (float)top * zoom, zoom);
            }
        });

    private static SKBitmap Title() => Paint(Stage.Width * 2, Stage.Height * 2, canvas =>
        {
            Place(canvas, "title", SKRect.Create(0, 0, Stage.Width * 2, Stage.Height * 2));
            using var logo = new FigureView(Path.Combine(Folders.Build, "figures", "title", "logo"));
            // The logo is in screen coordinates, so the scale of 2 and the origin 0,0 make it fit
            // the doubled stage beneath it.
            logo.Draw(canvas, "in", 1.5, 0, 0, 2);
        });

    /// <summary>Every effect in six moments.</summary>
    private static SKBitmap EffectFrames()
    {
        const int cell = 200;
        // Two effects share a row, six cells each, so there is room for 18. The fourth (i = 3)
        // takes the right half of the second row.
        return Paint(cell * 12, cell * 9, canvas =>
        {
            for (int i = 0; i < Effects.All.Length; i++)
            {
                string name = "battle_effect_" + Effects.All[i].Key;
                using var view = new FigureView(Figure($"ec/{name}/{name}_control"));
                for (int j = 0; j < 6; j++)
                {
                    // The middle of each sixth, so neither the first nor the last instant is
                    // shown: a length of 0.6 gives 0.05, 0.15 and on to 0.55.
                    double time = view.Figure.Clips["anime_1"].Length * (j + 0.5) / 6;
                    view.Draw(canvas, "anime_1", time, (i % 2 * 6 + j + 0.5f) * cell, (i / 2 + 0.5f) * cell, 2);
                }
            }
        });
    }

    /// <summary>
    /// Three places to a row of 3 * 568 = 1704; adding 2 before dividing rounds the rows up, so 7
    /// places get 3.
    /// </summary>
    private static SKBitmap Places() => Paint(1704, (Stage.All.Length + 2) / 3 * 320, canvas =>
        {
            for (int i = 0; i < Stage.All.Length; i++)
                Place(canvas, Stage.All[i].Name, SKRect.Create(i % 3 * 568, i / 3 * 320, 568, 320));
        });

    private static void Place(SKCanvas canvas, string name, SKRect target) =>
        StageView.Draw(canvas, Path.Combine(Folders.Build, "places", name), target);

    /// <summary>
    /// The caller owns the bitmap and must dispose of it. draw has finished when this returns, so
    /// callers may let it use views that they close right afterwards.
    /// </summary>
    private static SKBitmap Paint(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(Ground);
        draw(canvas);
        return bitmap;
    }
}
