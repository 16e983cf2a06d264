using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Gardens;

/// <summary>The stone of a player's guardian. Nobody can buy it: it comes by itself to the first room of whoever has posted one.</summary>
public static class GuardianStone
{
    /// <summary>Puts it where nothing stands. A room that is full gets it on another day.</summary>
    public static void Raise(Call call)
    {
        var row = call.Masters.All("garden_object_masters").First(static row => (FurnitureKind)row.Number("kind") == FurnitureKind.Crystal);
        if (
            Inventory.Count(call, Furnishing.ItemOf(call.Masters, row.Text("code"))) > 0
            || Household.Of(call) is not [var first, ..]
            || FreePlace(call, first, row) is not var (x, y)
        )
            return;
        Household.Bring(call, first, row.Text("code")).MoveTo(x, 0, -y, inversed: false);
    }

    /// <summary>The one that lies furthest back, so that it hides as little as possible.</summary>
    private static (int X, int Y)? FreePlace(Call call, Garden garden, Row row)
    {
        var taken = Household.PiecesIn(call, garden).Select(piece => FootprintOf(piece, piece.Row(call.Masters))).ToList();
        for (int away = 0; away <= 2 * Furnishing.RoomSize; away += Piece.Cell)
        for (int x = 0; x <= away; x += Piece.Cell)
        {
            var wanted = new Footprint(x, away - x, row.Number("width") * Piece.Cell, row.Number("depth") * Piece.Cell);
            if (wanted.Right <= Furnishing.RoomSize && wanted.Front <= Furnishing.RoomSize && !taken.Exists(wanted.Meets))
                return (wanted.X, wanted.Y);
        }
        return null;
    }

    /// <summary>Nothing for what hangs or lies flat.</summary>
    private static Footprint FootprintOf(Piece piece, Row row) =>
        row.Number("height") == 0
        || (FurnitureCategory)row.Number("category")
            is FurnitureCategory.Floor
                or FurnitureCategory.WallPaper
                or FurnitureCategory.Wall
                or FurnitureCategory.Ceiling
            ? default
            : new Footprint(
                piece.PositionX,
                -piece.PositionZ,
                row.Number(piece.Inversed ? "depth" : "width") * Piece.Cell,
                row.Number(piece.Inversed ? "width" : "depth") * Piece.Cell
            );

    private readonly record struct Footprint(int X, int Y, int Width, int Depth)
    {
        public int Right => X + Width;

        public int Front => Y + Depth;

        public bool Meets(Footprint other) => X < other.Right && other.X < Right && Y < other.Front && other.Y < Front;
    }
}
