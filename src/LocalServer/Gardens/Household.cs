using System.Globalization;
using LocalServer.Items;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Units;
using Rules.Lessons;

namespace LocalServer.Gardens;

/// <summary>The rooms of a player, and what they hold before he has touched them.</summary>
public static class Household
{
    /// <summary>In the order in which they open.</summary>
    public static List<Garden> Of(Call call) => call.Records.Of<Garden>(call.Player.Id);

    /// <summary>The fighters who live in the player's first room.</summary>
    public static List<int> FirstUnitIds(Call call) => Of(call) is [var first, ..] ? first.UnitIds : [];

    /// <summary>What stands in a room, in the order in which it was brought there.</summary>
    public static List<Piece> PiecesIn(Call call, Garden garden) =>
        call.Records.Of<Piece>(garden.PlayerId).FindAll(piece => piece.GardenId == garden.Id);

    public static Garden Own(Call call, int id) =>
        call.Records.Find<Garden>(id) is { } garden && garden.PlayerId == call.Player.Id && IsOpen(call, garden)
            ? garden
            : throw new Refusal("この部屋には、まだ入れません。");

    /// <summary>The places of the first world are numbered; the highest that the player has seen.</summary>
    public static int FurthestArea(Call call) =>
        new Journey(call)
            .Areas.Select(static area => area.AreaCode)
            .Where(static code => code.StartsWith(FirstWorld, StringComparison.Ordinal))
            .Select(static code => int.Parse(code[FirstWorld.Length..], CultureInfo.InvariantCulture))
            .DefaultIfEmpty(0)
            .Max();

    /// <summary>A player without rooms moves in: he finds a floor, a wallpaper, dust, and something to begin with.</summary>
    public static void Settle(Call call)
    {
        if (Of(call).Count > 0)
            return;
        foreach (var row in call.Masters.All("garden_masters"))
        {
            var garden = call.Records.Add(
                new Garden
                {
                    PlayerId = call.Player.Id,
                    GardenCode = row.Text("code"),
                    MaxCost = row.Number("max_cost"),
                }
            );
            Bring(call, garden, FirstFloor);
            Bring(call, garden, FirstWallPaper);
        }
        // A gift like any other, which missions count; floors and dust come with the house.
        Rewarding.Give(call, Furnishing.ItemOf(call.Masters, LessonThings.Furniture), 1);
        MoveIn(call, Of(call)[0]);
    }

    /// <summary>Something that is the player's from now on, and stands there.</summary>
    public static Piece Bring(Call call, Garden garden, string code)
    {
        Receive(call, code);
        return call.Records.Add(
            new Piece
            {
                PlayerId = garden.PlayerId,
                GardenId = garden.Id,
                GardenObjectCode = code,
                LastProducedAt = call.Now,
            }
        );
    }

    private const string FirstWorld = "code_area_main_01";
    private const string FirstFloor = "code_furniture_0301_01";
    private const string FirstWallPaper = "code_furniture_0401_01";

    /// <summary>Dorgan and Yuzuri talk in the room's lesson: they are the first to live there.</summary>
    private static readonly string[] firstUnits = ["code_unit_3312_01", "code_unit_3403_01"];

    private static readonly (int X, int Y)[] dusty = [(3, 5), (9, 3), (7, 10)];

    private static bool IsOpen(Call call, Garden garden) =>
        call.Masters.Get("garden_masters", garden.GardenCode).Number("area_code") <= FurthestArea(call);

    /// <summary>Whoever comes with the lesson behind him has furnished his first room, and asked his friends in.</summary>
    private static void MoveIn(Call call, Garden first)
    {
        bool hasFurnished = call.Player.HasHad(LessonKind.Room);
        first.UnitIds =
        [
            .. call
                .Records.Of<Unit>(call.Player.Id)
                .OrderBy(unit => !hasFurnished && !firstUnits.Contains(unit.UnitCode))
                .Take(hasFurnished ? GameLimits.RoomFighters : firstUnits.Length)
                .Select(static unit => unit.Id),
        ];
        if (hasFurnished)
            foreach (var plan in FurnishedRoom.Number(0, call.Masters).Where(static plan => !plan.IsSurface))
                plan.Place(Bring(call, first, plan.Code));
        else
            foreach (var (x, y) in dusty)
                Bring(call, first, LessonThings.Dust).MoveTo(x * Piece.Cell, 0, -y * Piece.Cell, inversed: false);
    }

    private static void Receive(Call call, string code) =>
        Inventory.Put(call.Records, call.Player.Id, Furnishing.ItemOf(call.Masters, code), 1, call.Now);
}
