namespace Art;

/// <summary>Furniture, floors and walls of the room. A piece is named furniture_CCKK_NN: category, kind, design.</summary>
internal static class GardenPackages
{
    private static readonly (string Light, string Dark)[] Floors =
    [
        ("#C08A55", "#AD7645"),
        ("#8E6A58", "#7A5648"),
        ("#9DB0A2", "#7F958A"),
        ("#E4D6B8", "#A9855E"),
        ("#3E4E7C", "#303E66"),
    ];
    private static readonly string[] Papers = [Teal, "#7C3448", "#4A4478", "#2F5B48", "#C9AE78"];

    public static IEnumerable<Package> All() =>
        [
            // The open book on which every room stands. Its back corner lies where that of the walls does.
            new("pictures/interface/room-book", () => Drafts.Picture(1120, 760, Group(Room.Book(), 560, 174))),
            .. Furniture.Kinds.Concat(Designs.All).SelectMany(Piece),
            .. Floors.SelectMany((floor, i) => Surface("floor", $"furniture_0301_0{i + 1}", 540, 14, Room.Floor(floor.Light, floor.Dark))),
            .. Papers.SelectMany((paper, i) => Surface("wall", $"furniture_0401_0{i + 1}", 450, 174, Room.Walls(paper))),
            .. Papers.Select(
                (paper, i) =>
                    new Package($"pictures/texture2d/garden_gallery/furniture_0401_0{i + 1}", () =>
                        Drafts.View(568, 320, Group(Gallery.Draw(paper), 0, 0, 0.5))
                    )
            ),
        ];

    /// <summary>
    /// The picture of a piece is its part "chip", and "chip_f" what stands before its guests; the turned piece is built anew. The origin is the back corner of the footprint.
    /// </summary>
    private static IEnumerable<Package> Piece(FurnitureKind kind)
    {
        // The guardian's stone stands in rooms in the last of its stages.
        string figure = kind.Code.StartsWith("99", StringComparison.Ordinal) ? kind.Code + "_004" : kind.Code;
        yield return new($"figures/gameobject/garden_object/furniture_{figure}", () => Draw(kind, false));
        yield return new($"figures/gameobject/garden_object/furniture_{figure}_r", () => Draw(kind, true));
        yield return new($"pictures/texture2d/garden_thumbnail/th_furniture_{kind.Code}", () => Thumbnail(kind));
    }

    private static Draft Draw(FurnitureKind kind, bool turned)
    {
        var (width, depth) = turned ? (kind.Depth, kind.Width) : (kind.Width, kind.Depth);
        string shadow = kind.OnWall || kind.Hanging ? "" : Carpenter.Shadow(width, depth, kind.Height);
        string drawing = kind.Make(kind.Width, kind.Depth, kind.Height, turned);
        var pieces = new List<PuppetPiece>();
        if (shadow != "")
            pieces.Add(new("shadow", PieceLayer.Under, Joint.Start, shadow, "", shadow));
        pieces.Add(new("chip", PieceLayer.Body, Joint.Start, PieceDrawing.Content(drawing), "", drawing));
        if (kind.Front?.Invoke(kind.Width, kind.Depth, turned) is { } front)
            pieces.Add(new("chip_f", PieceLayer.Over, Joint.Start, PieceDrawing.Content(front), "", front));
        return Drafts.Figure(FigureStyle.Sign, [new("wait", 1000, true, null, null, false, [(0, pieces)])]);
    }

    private static Draft Thumbnail(FurnitureKind kind)
    {
        double across = (kind.Width + kind.Depth) * Iso.HalfCellWidth;
        double down = (kind.Width + kind.Depth) * Iso.HalfCellHeight + kind.Height * Iso.StepHeight;
        double scale = Math.Min(1.4, 82 / Math.Max(across, down));
        double x = 48 - (kind.Width - kind.Depth) * Iso.HalfCellWidth / 2 * scale;
        double y = 48 + (kind.Height * Iso.StepHeight - down / 2) * scale;
        return Drafts.Picture(
            96,
            96,
            Group(kind.Make(kind.Width, kind.Depth, kind.Height, false) + kind.Front?.Invoke(kind.Width, kind.Depth, false), x, y, scale)
        );
    }

    /// <summary>Floor and walls fill the whole room; their back corner lies in the middle, so many units below the upper edge.</summary>
    private static IEnumerable<Package> Surface(string part, string name, int height, int corner, string drawing)
    {
        yield return new($"pictures/texture2d/garden_{part}/{name}", () => Drafts.Picture(1056, height, Group(drawing, 528, corner)));
        yield return new($"pictures/texture2d/garden_thumbnail/th_{name}", () =>
            Drafts.Picture(96, 96, Clip(RoundedPath(6, 6, 84, 84, 4), Group(drawing, 48, part == "floor" ? -60 : 62, 0.6)))
        );
    }
}
