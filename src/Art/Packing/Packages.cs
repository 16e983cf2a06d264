/*
 * Gathers the packages of places, fighters, enemies, icons and content pictures, and computes a
 * stamp by which a change in them can be noticed. All joins the results of one method per kind of
 * thing. Each package pairs a path with a function, so listing them draws nothing.
 */
namespace Art;

/// Everything that the game loads from this program, by the paths of its asset packages.
static class Packages
{
    /// <summary>
    /// Builds a new list on each read, which searches the content folder again; keep the result
    /// where it is needed more than once.
    /// </summary>
    public static IReadOnlyList<Package> All =>
        [.. Places(), .. Fighters.All.SelectMany(Fighter), .. Enemies.All.SelectMany(Enemy), .. Icons(), .. ContentPictures.All()];

    /// Changes with the program, which holds the drawings, and with the drawn files and fonts of the content.
    public static string Stamp()
    {
        string content = Path.Combine(Folders.Root, "content");
        // Files count by full path, length and write time, not by their contents, so touching a
        // file or moving the root changes the stamp too. Enumeration promises no order: without
        // the sort, the same files could give different stamps. A missing folder throws.
        var files = new[] { "fonts", "pictures" }
            .SelectMany(folder => new DirectoryInfo(Path.Combine(content, folder)).EnumerateFiles("*", SearchOption.AllDirectories))
            .Select(file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}")
            .Order(StringComparer.Ordinal);
        return $"{typeof(Packages).Module.ModuleVersionId} {Draft.HashOf(string.Concat(files))}";
    }

    static IEnumerable<Package> Fighter(Fighter fighter)
    {
        var look = fighter.Look;
        string image = fighter.Image;
        yield return new(Figure("char_chip", $"unit_sd_{image}_00"), () => Drafts.Figure(FigureStyle.Fighter, FighterMotions.All(look)));
        yield return new(Figure("battle_scene", $"unit_bt_{image}_00"), () =>
            Drafts.Figure(FigureStyle.SmallPortrait, PortraitMotions.ForBattle(look))
        );
        // This path does not end with "_control", so Figure cannot build it.
        yield return new($"figures/gameobject/face_scene/unit_pic_{image}_00/unit_pic_{image}_00", () =>
            Drafts.Figure(FigureStyle.Portrait, PortraitMotions.ForScenes(look))
        );
        yield return new($"pictures/texture2d/face_icon/unit_face_{image}", () => Drafts.Picture(96, 96, Face(look)));
    }

    static IEnumerable<Package> Enemy(Enemy enemy)
    {
        yield return new(Figure("enemy_chip", enemy.Code), () => Drafts.Figure(FigureStyle.Enemy(enemy), EnemyMotion.All(enemy)));
    }

    static IEnumerable<Package> Places() => Stage.All.Select(stage => new Package($"places/{stage.Name}", () => Drafts.Place(stage)));

    static IEnumerable<Package> Icons() =>
        Art.Icons.Names.Select(name => new Package($"pictures/texture2d/item_icon/{name}", () => Icon(name)));

    static Draft Icon(string name)
    {
        const double scale = 64 / 44.0; // the drawings reach 22 units to each side
        return Drafts.Picture(64, 64, Group(Art.Icons.Draw(name), 32, 32, scale));
    }

    /// <summary>
    /// The face of a grown man is set 5 units higher than others, at the same scale.
    /// </summary>
    static string Face(Look look) => CardFace.Draw(look, 47, PortraitFace.GrownMan(look) ? 37 : 42, 0.34);

    /// <summary>
    /// The name is both folder and file: "enemy_chip" and "x" give
    /// figures/gameobject/enemy_chip/x/x_control.
    /// </summary>
    static string Figure(string folder, string name) => $"figures/gameobject/{folder}/{name}/{name}_control";
}
