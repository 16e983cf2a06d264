using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Presents;
using LocalServer.Requests;
using LocalServer.Rewards;
using LocalServer.Shops;
using LocalServer.TrainingCamps;
using LocalServer.Units;
using Rules.Formulas;

namespace LocalServer.Gardens;

/// <summary>The rooms in which a player's fighters live: who lives there, what stands in them, and what that brings.</summary>
public sealed class GardenRoutes : Subject
{
    private const int PerMille = 1000;

    public override void Add(Routes routes)
    {
        routes.Read("gardens", View);
        routes.Post("gardens/buy", Buy);
        routes.Post("gardens/buy_and_put", BuyAndPut);
        routes.Post("gardens/expand_cost", Expand);
        routes.Post("garden_units", SetUnits);
        routes.Post("garden_objects", call => new { Furnishing.Put(call, GardenOf(call), call.Values).Id });
        routes.Post("garden_objects/{}/move", Move);
        routes.Post("garden_objects/{}/remove", Remove);
        routes.Post("garden_objects/{}/produce", call => Produce(call, PieceOf(call, call.Id)));
        // No screen asks for these three: each room is saved piece by piece, and no stamina gathers there.
        routes.Post("gardens", static _ => throw new Refusal("部屋は、家具をひとつ動かすたびに保存されます。"));
        routes.Post("gardens/receive_garden_ap", static call => new { call.Player.Ap });
        routes.Post("gardens/produce", call => Produce(call, PieceOf(call, call.Values.Number("object_id"))));
    }

    public override void Add(Holdings holdings) => holdings.Add(ItemKind.Furniture, new StoreRoom());

    /// <summary>Whoever has no rooms yet moves in before his things are counted: what stands there is his.</summary>
    public override object OfPlayer(Call call)
    {
        Household.Settle(call);
        return new { CurrentAreaCode = Household.FurthestArea(call) };
    }

    private static object View(Call call)
    {
        Household.Settle(call);
        return new
        {
            Ap = 0,
            CurrentAreaCode = Household.FurthestArea(call),
            Gardens = Household
                .Of(call)
                .Select(garden => new
                {
                    garden.Id,
                    garden.GardenCode,
                    Cost = Furnishing.Cost(call, garden),
                    garden.MaxCost,
                    Objects = Household.PiecesIn(call, garden),
                    Units = garden.UnitIds.Select(static id => new { UnitId = id }),
                }),
            NextChallengeAchievement = (object?)null,
            HuntingStatus = 0,
        };
    }

    private static object Buy(Call call)
    {
        Pay(call, call.Values.Text("garden_object_code"), call.Values.Count("quantity", int.MaxValue));
        return Progress.Tell(call);
    }

    private static object BuyAndPut(Call call)
    {
        var place = call.Values.Object("garden_object") ?? throw Refusal.Unreadable("garden_object");
        Pay(call, place.Text("garden_object_code"), 1);
        return new { Furnishing.Put(call, GardenOf(call), place).Id, UpdatedAchievements = Progress.Moved(call) };
    }

    private static void Pay(Call call, string code, int count)
    {
        var row = Furnishing.RowOf(call, code);
        string item = Furnishing.ItemOf(call.Masters, code);
        if (!IsSold(call, row))
            throw new Refusal("この家具は、今は売られていません。");
        if (row.Number("limit") is > 0 and var limit && count > limit - Inventory.Count(call, item))
            throw new Refusal("これ以上購入することができません");
        Purchasing.Pay(call, new Offer(code, new Price(row.Text("currency_item_code"), row.Number("price"))), count);
        Rewarding.Give(call, item, count);
    }

    private static bool IsSold(Call call, Row row) =>
        (FurnitureKind)row.Number("kind") != FurnitureKind.Crystal
        && row.Number("price") > 0
        && (row.Flag("is_sold_always") || row.IsOpen(call.Now));

    /// <summary>Each stone plate lets a little more stand in the room.</summary>
    private static object? Expand(Call call)
    {
        var garden = GardenOf(call);
        int count = call.Values.Count("count");
        Inventory.Take(call, ItemCodes.First(call.Masters, ItemKind.RoomPlate), count);
        garden.MaxCost += count;
        return null;
    }

    /// <summary>Nobody lives in two rooms: who moves in here leaves the other one, whether its list is sent or not.</summary>
    private static object? SetUnits(Call call)
    {
        var garden = GardenOf(call);
        var ids = call.Values.Numbers("unit_ids");
        if (ids.Count > GameLimits.RoomFighters || ids.Distinct().Count() != ids.Count)
            throw Refusal.Unreadable("unit_ids");
        ids.ForEach(id => UnitRoutes.Own(call, id));
        // Only newcomers have to be at home: those who live here already may be at the camp.
        if (ids.Except(garden.UnitIds).Intersect(Camps.Of(call).SelectMany(static party => party.UnitIds)).Any())
            throw new Refusal("合宿に出撃中の闘士は配備できません");
        foreach (var other in Household.Of(call))
            other.UnitIds = [.. other.UnitIds.Except(ids)];
        garden.UnitIds = ids;
        return null;
    }

    private static object? Move(Call call)
    {
        Furnishing.Move(call, PieceOf(call, call.Id), call.Values);
        return null;
    }

    /// <summary>What the piece has made and nobody has collected lies among the presents then.</summary>
    private static object? Remove(Call call)
    {
        var piece = PieceOf(call, call.Id);
        Furnishing.Remove(call, piece);
        if (StacksOn(call, piece) is > 0 and var stacks)
        {
            foreach (var made in ProductsOf(call, piece, stacks))
                PresentBox.Put(call.Records, call.Player.Id, "しまった家具にあった品", made.ItemCode, made.Num, call.Now);
            PresentBox.TellCount(call);
        }
        return null;
    }

    /// <summary>Hands out what a piece has made since the last time. It may break over it.</summary>
    private static object Produce(Call call, Piece piece)
    {
        var row = piece.Row(call.Masters);
        int most = row.Number("max_stack_count");
        int stacks = StacksOn(call, piece);
        if (stacks == 0)
            throw new Refusal("まだ、何もできていません。");
        var items = ProductsOf(call, piece, stacks).Select(made => Rewarding.Give(call, made.ItemCode, made.Num)).ToList();
        // The time since the last whole product counts on, unless the piece was full and had stopped.
        piece.LastProducedAt = stacks == most ? call.Now : piece.LastProducedAt.AddMinutes(stacks * row.Number("produce_interval"));
        // The row tells the chance for a full load: whoever collects each product by itself does not wear the piece out sooner.
        bool isLost = call.World.Chance.Next(PerMille * most) < row.Number("lost_ratio") * stacks;
        if (isLost)
        {
            call.Records.Remove(piece);
            Inventory.Take(call, Furnishing.ItemOf(call.Masters, piece.GardenObjectCode), 1);
        }
        return new
        {
            Items = items,
            Lost = isLost,
            piece.LastProducedAt,
        };
    }

    private static int StacksOn(Call call, Piece piece)
    {
        var row = piece.Row(call.Masters);
        return GardenProduction.Stacks(piece.LastProducedAt, call.Now, row.Number("produce_interval"), row.Number("max_stack_count"));
    }

    private static IEnumerable<GivenItem> ProductsOf(Call call, Piece piece, int stacks) =>
        call
            .Masters.All("garden_product_masters")
            .Where(product => product.Text("object_code") == piece.GardenObjectCode && product.IsOpen(call.Now))
            .Select(product => new GivenItem(product.Text("item_code"), product.Number("item_count") * stacks));

    private static Garden GardenOf(Call call) => Household.Own(call, call.Values.Number("garden_id"));

    private static Piece PieceOf(Call call, int id) =>
        call.Records.Find<Piece>(id) is { } piece && piece.PlayerId == call.Player.Id
            ? piece
            : throw new Refusal("その家具は、もうありません。");

    /// <summary>Missions ask for furniture, wherever it comes from.</summary>
    private sealed class StoreRoom : Bag
    {
        public override Reward Give(Call call, Row row, int count)
        {
            Progress.Count(call, GoalKind.Furniture, count);
            return base.Give(call, row, count);
        }
    }
}
