using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Gardens;

/// <summary>
/// How pieces come into a room and leave it. The bag counts what a player owns, standing or stored: with nothing in storage, the next one is
/// taken from another room.
/// </summary>
public static class Furnishing
{
    public const int RoomSize = GameLimits.RoomCells * Piece.Cell;

    /// <summary>Puts up something that the player owns.</summary>
    /// <param name="place">Its code and where it is to stand, as clients send it.</param>
    public static Piece Put(Call call, Garden garden, Parameters place)
    {
        string code = place.Text("garden_object_code");
        var row = RowOf(call, code);
        int owned = Inventory.Count(call, ItemOf(call.Masters, code));
        if (owned == 0)
            throw new Refusal("その家具は、持っていません。");
        var standing = PiecesOf(call).FindAll(piece => piece.GardenObjectCode == code);
        if (IsSurface(row))
            return Cover(call, garden, row, standing, isStored: standing.Count < owned);
        // The first in the order of the rooms.
        var taken = standing.Count < owned ? null : standing.Find(piece => piece.GardenId != garden.Id);
        if (standing.Count >= owned && taken is null)
            throw new Refusal("その家具は、すべてこの部屋に置いてあります。");
        ExpectRoomFor(call, garden, row);
        var piece = taken ?? New(call, garden, code);
        // What it has made meanwhile comes along.
        piece.GardenId = garden.Id;
        Place(piece, row, place);
        return piece;
    }

    public static void Move(Call call, Piece piece, Parameters place)
    {
        if (!IsSurface(piece.Row(call.Masters)))
            Place(piece, piece.Row(call.Masters), place);
    }

    /// <summary>Back into storage.</summary>
    public static void Remove(Call call, Piece piece)
    {
        var row = piece.Row(call.Masters);
        if (IsSurface(row) || (FurnitureKind)row.Number("kind") == FurnitureKind.Crystal)
            throw new Refusal("これは、しまえません。");
        call.Records.Remove(piece);
    }

    public static Row RowOf(Call call, string code) =>
        call.Masters.Find("garden_object_masters", code) ?? throw Refusal.Unreadable("garden_object_code");

    /// <summary>By which the bag counts a piece.</summary>
    public static string ItemOf(MasterRows masters, string code) =>
        masters
            .All("item_masters")
            .First(item => item.Number("kind") == (int)ItemKind.Furniture && item.Text("kind_code") == code)
            .Text("code");

    public static int Cost(Call call, Garden garden) =>
        Household.PiecesIn(call, garden).Sum(piece => piece.Row(call.Masters).Number("cost"));

    private static bool IsSurface(Row row) =>
        (FurnitureCategory)row.Number("category") is FurnitureCategory.Floor or FurnitureCategory.WallPaper;

    private static List<Piece> PiecesOf(Call call) => [.. Household.Of(call).SelectMany(garden => Household.PiecesIn(call, garden))];

    private static Piece New(Call call, Garden garden, string code) =>
        call.Records.Add(
            new Piece
            {
                PlayerId = garden.PlayerId,
                GardenId = garden.Id,
                GardenObjectCode = code,
                LastProducedAt = call.Now,
            }
        );

    /// <summary>A room has one floor and one wallpaper. The old one goes into storage, or to the room from which the new one comes.</summary>
    private static Piece Cover(Call call, Garden garden, Row row, List<Piece> standing, bool isStored)
    {
        var old = Household.PiecesIn(call, garden).Find(piece => piece.Row(call.Masters).Number("category") == row.Number("category"))!;
        if (old.GardenObjectCode == row.Text("code"))
            return old;
        int difference = row.Number("cost") - old.Row(call.Masters).Number("cost");
        ExpectCost(call, garden, difference);
        if (isStored)
        {
            call.Records.Remove(old);
            return New(call, garden, row.Text("code"));
        }
        var taken = standing[0];
        ExpectCost(call, call.Records.Find<Garden>(taken.GardenId)!, -difference);
        (old.GardenId, taken.GardenId) = (taken.GardenId, garden.Id);
        return taken;
    }

    private static void ExpectRoomFor(Call call, Garden garden, Row row)
    {
        int kind = row.Number("kind");
        int limit = call.Masters.All("garden_object_kind_masters").First(known => known.Number("kind") == kind).Number("limit");
        if (Household.PiecesIn(call, garden).Count(piece => piece.Row(call.Masters).Number("kind") == kind) >= limit)
            throw new Refusal("この種類の家具は、この部屋にはもう置けません。");
        ExpectCost(call, garden, row.Number("cost"));
    }

    private static void ExpectCost(Call call, Garden garden, int more)
    {
        if (more > 0 && Cost(call, garden) + more > garden.MaxCost)
            throw new Refusal("部屋のコストが足りません。");
    }

    private static void Place(Piece piece, Row row, Parameters place)
    {
        bool isTurned = place.Flag("inversed");
        var (x, y, z) = (place.Number("position_x"), place.Number("position_y"), place.Number("position_z"));
        int width = row.Number(isTurned ? "depth" : "width") * Piece.Cell;
        int depth = row.Number(isTurned ? "width" : "depth") * Piece.Cell;
        if (x < -Piece.Cell || x > RoomSize - width || z > Piece.Cell || z < depth - RoomSize || y is < 0 or > RoomSize)
            throw Refusal.Unreadable("position");
        piece.MoveTo(x, y, z, isTurned);
    }
}
