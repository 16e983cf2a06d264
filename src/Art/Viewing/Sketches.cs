/*
 * Turns a short request such as clips:WHO:CLIP,CLIP into one PNG sheet. Write splits it at the
 * colons and picks a case by the first word and the number of pieces. Most cases list their cells
 * and hand them to Grid with a function that draws one; Grid returns the size and the SVG drawing,
 * which Write paints over a plain ground and saves. Where each subject fills a row, its cells come
 * in a run as long as the row, so the index modulo the columns tells the step.
 */
namespace Art;

/// <summary>People straight from their rules, without packing: for trying out shapes and poses within seconds.</summary>
internal static class Sketches
{
    /// <summary>
    /// Moving and Specials repeat each subject this often, lay out as many columns and take i %
    /// Frames as the step. The three must stay the same number, or the rows fall out of line.
    /// </summary>
    private const int Frames = 12;

    public static void Write(string name, string file)
    {
        // A request that fits no case throws before the file is touched. For scenes and furniture
        // the names only filter the whole list, so its order stays and an unknown name is left out
        // without a word; place throws when no stage has the name.
        var (width, height, drawing) = name.Split(':') switch
        {
            ["fighters"] => Standing(),
            ["portraits"] => Portraits(Fighters.All, 7),
            ["portraits", var people] => Portraits([.. people.Split(',').Select(Fighters.Named)], 5),
            ["moods", var people] => Moods(people.Split(',')),
            ["clips", var who, var clips] => Moving([.. clips.Split(',').Select(clip => (who, clip))]),
            ["clip", var clip, var people] => Moving([.. people.Split(',').Select(who => (who, clip))]),
            ["weapons", var people] => Moments(people.Split(',')),
            ["bands"] => Bands(),
            ["cards", var people] => Cards(people.Split(',')),
            ["scenes"] => Memories([.. Scenes.All], 5, 1),
            ["scenes", var names] => Memories([.. Scenes.All.Where(scene => names.Split(',').Contains(scene.Key))], 2, 2),
            ["banners"] => Banners([.. Scenes.All.Where(scene => scene.Key.Contains('_') && !scene.Key.StartsWith("memory"))]),
            ["enemies"] => Grid(Enemies.All, 7, 400, 460, (enemy, _) =>
                Clip("M0,0 H400 V460 H0Z", Group(EnemyPortrait.Draw(enemy), 200, 230))
            ),
            ["grounds"] => Grid([.. Ground.All.Values], 2, 1144, 648, (ground, _) => Clip("M0,0 H1136 V640 H0Z", ground.Whole())),
            ["ground", var ground] => (Stage.Width, Stage.Height, Ground.All[ground].Whole()),
            ["specials"] => Specials(LargeEffects.All),
            ["specials", var names] => Specials(names.Split(',')),
            ["furniture"] => Pieces(Designs.All),
            ["furniture", var names] => Pieces([.. Designs.All.Where(piece => names.Split(',').Contains(piece.Code))]),
            ["place", var place] => (Stage.Width, Stage.Height, Stage.All.First(stage => stage.Name == place).Whole()),
            ["controls", var names] => Controls(names.Split(',')),
            _ => throw new ArgumentException(
                """
                Sketches: fighters, portraits, portraits:WHO,WHO, moods:WHO,WHO, cards:WHO,WHO, bands,
                clips:WHO:CLIP,CLIP, clip:CLIP:WHO,WHO, weapons:WHO,WHO,
                scenes, scenes:NAME,NAME, banners, specials, specials:NAME,NAME, place:NAME, furniture, furniture:NAME,NAME, controls:NAME,NAME.
                WHO* has transformed.
                """
            ),
        };
        // The rectangle stands first because later shapes cover earlier ones.
        using var bitmap = Painter.Picture(Document(width, height, Rectangle(0, 0, width, height, 0, "#2A5A58") + drawing), 1);
        File.WriteAllBytes(file, Encoder.Png(bitmap));
    }

    /// <summary>
    /// Every other figure is drawn with the flag set and stands further right in its cell. As seven
    /// columns is an odd number, the flag alternates down the columns too.
    /// </summary>
    private static (int Width, int Height, string Drawing) Standing() =>
        Grid(Fighters.All, 7, 228, 240, (fighter, i) =>
            Group(Figure.Draw(fighter.Look, Handling.Of(fighter.Look).Rest, i % 2 == 1), i % 2 == 1 ? 140 : 84, 226, 1.56)
        );

    /// <summary>
    /// Fewer people than columns make the sheet narrower instead of leaving empty cells: three
    /// people asked for by name give 3 * 400 = 1200 pixels, not 2000.
    /// </summary>
    private static (int Width, int Height, string Drawing) Portraits(Fighter[] fighters, int columns) =>
        Grid(fighters, Math.Min(columns, fighters.Length), 400, 560, (fighter, _) =>
            Clip("M0,0 H400 V560 H0Z", Group(Portrait.Draw(fighter.Look, PortraitFace.Calm), 200, 240, 0.72))
        );

    /// <summary>Each person with all six feelings.</summary>
    private static (int Width, int Height, string Drawing) Moods(string[] people) =>
        Grid([.. people.SelectMany(who => PortraitFace.Six.Select(mood => (who, mood)))], 6, 400, 500, (one, _) =>
            Clip("M0,0 H400 V500 H0Z", Group(Portrait.Draw(Look(one.who), one.mood), 200, 230, 0.72))
        );

    private static (int Width, int Height, string Drawing) Moving((string Who, string Clip)[] rows) =>
        Grid([.. rows.SelectMany(row => Enumerable.Repeat(row, Frames))], Frames, 160, 230, (row, i) =>
        {
            var clip = Clips.Of(Look(row.Who)).Named(row.Clip);
            // The end of a loop is its beginning again, so its steps divide by 12 and stop one
            // short; other clips divide by 11 to show their very end. A duration of 1200 ends at
            // 1100 in a loop and at 1200 otherwise.
            double time = (double)clip.Duration * (i % Frames) / (clip.Loop ? Frames : Frames - 1);
            return Group(Figure.Draw(Look(row.Who), clip.At(time)), 70, 205, 1.4);
        });

    /// <summary>What the weapon decides: at rest, walking, and the moments of a blow and a spell.</summary>
    private static (int Width, int Height, string Drawing) Moments(string[] people)
    {
        (string Clip, int Time)[] moments = [("wait", 0), ("walk", 0), ("attack", 200), ("attack", 250), ("attack", 320), ("magic", 700)];
        return Grid([.. people.SelectMany(who => moments.Select(moment => (who, moment)))], moments.Length, 264, 236, (cell, i) =>
        {
            var look = Look(cell.who);
            var clip = Clips.Of(look).Named(cell.moment.Clip);
            // Only the attack at 320 shows a missile, and only for a look that has one. The shift
            // brings the x of the tip at contact to 92: a tip at 30 moves the missile by 62. It
            // joins the figure's group, so both are placed and scaled together.
            string missile =
                cell.moment is ("attack", 320) && Figure.Missile(look) is { } flying
                    ? Group(flying.Finish(), 92 - Figure.Tip(look, Handling.Of(look).Contact).x, 0)
                    : "";
            return Group(Figure.Draw(look, clip.At(cell.moment.Time)) + missile, 100, 218, 1.5);
        });
    }

    private static (int Width, int Height, string Drawing) Bands() =>
        Grid([.. CutInColours.Attributes], 2, CutIn.Width, CutIn.BandHeight + CutIn.Edge * 2, (attribute, _) =>
            Clip($"M0,0 H{CutIn.Width} V500 H0Z", CutIn.Band(attribute) + Group(CutIn.SpeedLines(attribute), 0, CutIn.Edge))
        );

    /// <summary>Every burst of each.</summary>
    private static (int Width, int Height, string Drawing) Cards(string[] people) =>
        Grid([.. people.SelectMany(who => Enumerable.Repeat(who, 5))], 5, CutIn.CardWidth, CutIn.CardHeight, (who, i) =>
            CutIn.Card(Look(who), i % 5)
        );

    /// <summary>
    /// At size 1 a picture of 426 by 240 sits 4 pixels inside its cell of 434 by 248, which leaves
    /// a gap between neighbours.
    /// </summary>
    private static (int Width, int Height, string Drawing) Memories(KeyValuePair<string, Scene>[] scenes, int columns, int size) =>
        Grid(scenes, columns, 434 * size, 248 * size, (scene, _) => Group(scene.Value.Draw(426, 240), 4, 4, size));

    /// <summary>What gathers, bursts and rests, in even steps.</summary>
    private static (int Width, int Height, string Drawing) Specials(string[] names) =>
        Grid([.. names.SelectMany(name => Enumerable.Repeat(name, Frames))], Frames, 300, 290, (name, i) =>
        {
            const int gathering = 3;
            int step = i % Frames;
            // The first three steps show the gathering at shares 0.25, 0.5 and 0.75, the other
            // nine the burst from 0.7 / 9 to 8.7 / 9.
            var (clip, share) =
                step < gathering
                    ? (LargeEffects.Gather(name), (step + 1.0) / (gathering + 1))
                    : (LargeEffects.Burst(name), (step - gathering + 0.7) / (Frames - gathering));
            // The share stays below 1, so the index stays inside any clip that has frames: of 20
            // frames, the gathering shows 5, 10 and 15, and the burst runs from 1 to 19.
            var (_, pieces) = clip.Frames[(int)(clip.Frames.Count * share)];
            return Group(
                string.Concat(pieces.Select(piece => $"<g opacity=\"{piece.Opacity:0.##}\" {piece.Joint.Transform}>{piece.Paint}</g>")),
                150,
                150
            );
        });

    /// <summary>With a short and a long title, in both heights.</summary>
    private static (int Width, int Height, string Drawing) Banners(KeyValuePair<string, Scene>[] scenes) =>
        Grid(scenes, 3, 700, 250, (scene, i) =>
            Group(Vignette.Banner(scene.Value, 342, i % 2 == 0 ? 96 : 120, i % 4 < 2 ? "燃える文庫" : "よその書庫の大そうじ"), 4, 4, 2)
        );

    /// <summary>Each piece as it is built, and turned.</summary>
    private static (int Width, int Height, string Drawing) Pieces(FurnitureKind[] pieces) =>
        Grid([.. pieces.SelectMany(kind => new[] { (kind, false), (kind, true) })], 8, 240, 260, (piece, _) =>
        {
            var (kind, turned) = piece;
            // The swapped sides serve only to centre the piece; Make and Front get the unswapped
            // ones and the flag. Width 2, depth 1 and height 1 put it at x 98, or 142 when turned,
            // and at y 119 both times, as the sum of the sides stays the same.
            var (width, depth) = turned ? (kind.Depth, kind.Width) : (kind.Width, kind.Depth);
            string drawing = kind.Make(kind.Width, kind.Depth, kind.Height, turned) + kind.Front?.Invoke(kind.Width, kind.Depth, turned);
            return Group(drawing, 120 - (width - depth) * 22, 130 - (width + depth - kind.Height * 2) * 11, 1.35);
        });

    /// <summary>Controls whose names begin so, in twice their size.</summary>
    private static (int Width, int Height, string Drawing) Controls(string[] names) =>
        Grid([.. ControlPictures.All().Where(control => names.Any(control.Name.StartsWith))], 6, 260, 300, (control, _) =>
            Group(control.Draw(control.Width, control.Height), 20, 12, Math.Min(2, 220.0 / control.Width))
        );

    /// <summary>
    /// Fills the sheet row by row and rounds the number of rows up: 8 cells in 7 columns make (8 +
    /// 6) / 7 = 2 rows, and cell 7 begins the second. Columns must be at least 1. Nothing is
    /// clipped here, so a drawing that could spill into its neighbours has to be clipped by the
    /// caller.
    /// </summary>
    private static (int Width, int Height, string Drawing) Grid<T>(
        T[] cells,
        int columns,
        int width,
        int height,
        Func<T, int, string> draw
    ) =>
        (
            columns * width,
            (cells.Length + columns - 1) / columns * height,
            string.Concat(cells.Select((cell, i) => Group(draw(cell, i), i % columns * width, i / columns * height)))
        );

    /// <summary>
    /// The star is cut off before the name is looked up. Asking for the transformed look of someone
    /// without one throws instead of drawing the usual look.
    /// </summary>
    private static Look Look(string who) =>
        who.EndsWith('*')
            ? Fighters.Named(who[..^1]).Transformed ?? throw new ArgumentException($"{who} never transforms.")
            : Fighters.Named(who).Look;
}
