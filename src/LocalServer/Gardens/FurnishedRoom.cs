using LocalServer.Masters;

namespace LocalServer.Gardens;

/// <summary>Rooms that somebody has furnished already. The residents live in them.</summary>
public static class FurnishedRoom
{
    /// <summary>
    /// There are few, and many live in them: the next ones stand the other way round, and then between the walls and on the floor of another. The
    /// very first is as it is drawn.
    /// </summary>
    public static IEnumerable<Plan> Number(int number, MasterRows masters)
    {
        var rooms = masters.All("furnished_room_masters");
        var (rest, furniture) = Math.DivRem(number, rooms.Count);
        (rest, int side) = Math.DivRem(rest, 2);
        var (floor, walls) = Math.DivRem(rest, rooms.Count);
        return
        [
            .. PlansOf(walls).Where(static plan => plan.Category == FurnitureCategory.WallPaper),
            .. PlansOf(floor % rooms.Count).Where(static plan => plan.Category == FurnitureCategory.Floor),
            .. PlansOf(furniture).Where(static plan => !plan.IsSurface),
        ];

        IEnumerable<Plan> PlansOf(int room) => rooms[room].Lists("pieces").Select(piece => new Plan(piece, isMirrored: side == 1, masters));
    }

    /// <summary>A piece and its place: the code without its beginning, the cells to the right and to the left, and whether it is turned.</summary>
    /// <param name="isMirrored">Right and left are exchanged.</param>
    public sealed class Plan(IReadOnlyList<object> row, bool isMirrored, MasterRows masters)
    {
        public string Code { get; } = "code_furniture_" + (string)row[0];

        public bool IsSurface => Category is FurnitureCategory.Floor or FurnitureCategory.WallPaper;

        public Piece Place(Piece piece)
        {
            if (IsSurface)
                return piece;
            bool isTurned = (row.Count > 3 && (bool)row[3]) != isMirrored;
            var (x, y) = ((int)row[1] * Piece.Cell, (int)row[2] * Piece.Cell);
            if (isMirrored)
                (x, y) = (y, x);
            if (Category is not (FurnitureCategory.Wall or FurnitureCategory.Ceiling))
                piece.MoveTo(x, 0, -y, isTurned);
            else if (isTurned)
                piece.MoveTo(-Piece.Cell, HangsAt, -y, isTurned);
            else
                piece.MoveTo(x, HangsAt, Piece.Cell, isTurned);
            return piece;
        }

        private const int HangsAt = 2 * Piece.Cell;

        public FurnitureCategory Category => (FurnitureCategory)masters.Get("garden_object_masters", Code).Number("category");
    }
}
