namespace Art;

/// <summary>A place as a pile of layers, wider than the screen by a margin on both sides, so that the view can swing.</summary>
internal sealed record Stage(string Name, Func<double, IEnumerable<StageLayer>> Draw)
{
    public const int Width = 1136;
    public const int Height = 640;
    public const int Margin = 24;

    public static readonly Stage[] All =
    [
        .. Places.All.Select(place => new Stage(place.File, width => Places.Layers(place, width))),
        new("study", Study),
        new("garden", Garden),
        new("summoning", width => Centred(Summoning.Layers(), width)),
        new("title", width => Centred(TitleStage.Layers(), width)),
        new("title-harbour", width => Centred(TitleStage.Layers(atHarbour: true), width)),
    ];

    /// <summary>Those that are complete without anything on them.</summary>
    public static IEnumerable<Stage> Views => All.Where(stage => stage.Name is not ("garden" or "title" or "title-harbour"));

    /// <summary>All layers in one picture, as wide as the screen.</summary>
    public string Whole() => string.Concat(Draw(Width).Select(layer => layer.Drawing));

    /// <summary>Drawn for the screen alone, in the middle of a wider stage.</summary>
    private static IEnumerable<StageLayer> Centred(IEnumerable<StageLayer> layers, double width) =>
        layers.Select(layer => layer with { Drawing = Group(layer.Drawing, (width - Width) / 2) });

    private static IEnumerable<StageLayer> Study(double width)
    {
        yield return new("room", Stretched(Scenery.Study(), width));
        yield return StageLayer.Lantern(290, 84, 0.62);
        yield return StageLayer.Lantern(846, 112, 0.7);
    }

    /// <summary>
    /// The empty room without floor and walls, which the player chooses. Its back corner lies at (568, 180), at 0.82 of its size.
    /// </summary>
    private static IEnumerable<StageLayer> Garden(double width)
    {
        yield return new("desk", Stretched(Room.Backdrop(), width));
        yield return new("book", Group(Room.Book(), width / 2, 180, 0.82));
    }

    /// <summary>Rooms are drawn for the screen alone; a little wider hides their edges.</summary>
    private static string Stretched(string room, double width) => $"<g transform=\"scale({width / Width:0.####},1)\">{room}</g>";
}
