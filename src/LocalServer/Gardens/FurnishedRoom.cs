using LocalServer.Masters;

namespace LocalServer.Gardens;

/// <summary>Rooms that somebody has furnished already. The residents live in them.</summary>
public static class FurnishedRoom
{
    /// <summary>There are few: further numbers begin anew.</summary>
    public static IEnumerable<Plan> Number(int number, MasterRows masters)
    {
        var rooms = masters.All("furnished_room_masters");
        return rooms[number % rooms.Count].Lists("pieces").Select(piece => new Plan(piece, masters));
    }

    /// <summary>A piece and its place: the code without its beginning, the cells to the right and to the left, and whether it is turned.</summary>
    public sealed class Plan(IReadOnlyList<object> row, MasterRows masters)
    {
        public string Code { get; } = "code_furniture_" + (string)row[0];

        public bool IsSurface => Category is FurnitureCategory.Floor or FurnitureCategory.WallPaper;

        public Piece Place(Piece piece)
        {
            if (IsSurface)
                return piece;
            bool isTurned = row.Count > 3 && (bool)row[3];
            var (x, y) = ((int)row[1] * Piece.Cell, (int)row[2] * Piece.Cell);
            if (Category is not (FurnitureCategory.Wall or FurnitureCategory.Ceiling))
                piece.MoveTo(x, 0, -y, isTurned);
            else if (isTurned)
                piece.MoveTo(-Piece.Cell, HangsAt, -y, isTurned);
            else
                piece.MoveTo(x, HangsAt, Piece.Cell, isTurned);
            return piece;
        }

        private const int HangsAt = 2 * Piece.Cell;

        private FurnitureCategory Category => (FurnitureCategory)masters.Get("garden_object_masters", Code).Number("category");
    }
}
