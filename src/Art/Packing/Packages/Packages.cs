namespace Art;

/// <summary>Everything that the game loads from this program, by the paths of its asset packages.</summary>
internal static class Packages
{
    public static IReadOnlyList<Package> All =>
        [
            // The window of the very first start shows one of these while the rest is drawn.
            .. TitlePictures.All(),
            .. Stage.All.Select(stage => new Package($"places/{stage.Name}", () => Drafts.Place(stage))),
            .. FighterPackages.All(),
            .. Enemies.All.SelectMany(Enemy),
            .. EffectPackages.All(),
            .. GardenPackages.All(),
            .. MapPackages.All(),
            .. IconPackages.All(),
            .. StoryGrounds(),
            new("figures/title/logo", () => Drafts.Figure(FigureStyle.Sign, Logo.Clips())),
            .. RowPackages.All(),
            .. EventPackages.All(),
            .. ShopPackages.All(),
            .. ControlPackages.All(),
            .. ContentPictures.All(),
        ];

    /// <summary>A figure lies in a folder of its own name.</summary>
    public static string Figure(string folder, string name) => $"figures/gameobject/{folder}/{name}/{name}_control";

    /// <summary>
    /// Changes with the program, which holds the drawings, and with the drawn files, fonts and those rows of the content that pictures show.
    /// </summary>
    public static string Stamp() => $"{typeof(Packages).Module.ModuleVersionId} {Draft.HashOf(string.Concat(Sources().Select(Describe)))}";

    /// <summary>All files that pictures are made of, seen from the project's folder: it may move.</summary>
    public static IEnumerable<string> Sources() =>
        new[] { "fonts", "pictures" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Folders.Root, "content", folder), "*", SearchOption.AllDirectories))
            .Concat(MasterRows.Files)
            .Select(static file => Path.GetRelativePath(Folders.Root, file))
            .Order(StringComparer.Ordinal);

    private static string Describe(string file)
    {
        var info = new FileInfo(Path.Combine(Folders.Root, file));
        return $"{file} {info.Length} {info.LastWriteTimeUtc.Ticks}";
    }

    private static IEnumerable<Package> Enemy(Enemy enemy)
    {
        yield return new(Figure("enemy_chip", enemy.Code), () => Drafts.Figure(FigureStyle.Enemy(enemy), EnemyMotion.All(enemy)));
        yield return new($"figures/gameobject/face_scene/{enemy.Code}/{enemy.Code}", () =>
            Drafts.Figure(EnemyPortrait.Style(enemy), EnemyPortrait.Clips(enemy))
        );
        double scale = 76 / (enemy.Height + 20);
        yield return new($"pictures/texture2d/enemy_icon/{enemy.Code}", () =>
            Drafts.Picture(96, 96, Clip(RoundedPath(6, 6, 84, 84, 2.6), Group(EnemyBody.Draw(enemy), 48, 84, scale)))
        );
    }

    /// <summary>Places as flat pictures, behind the people of a story.</summary>
    private static IEnumerable<Package> StoryGrounds() =>
        Stage.Views.Select(stage => new Package(
            "pictures/texture2d/story_bg/" + (stage.Name is "study" or "library-hall" ? "" : "place-") + stage.Name,
            () => Drafts.Picture(Stage.Width, Stage.Height, stage.Whole())
        ));
}
