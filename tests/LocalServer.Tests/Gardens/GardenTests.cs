/*
 * Checks the player's rooms: furnishing, buying, trees that bear coins, fighters who live there,
 * talks, and the rooms of residents. Each test starts its own server and client, with a player who
 * is ready to play unless `ReadyPlayer.Fresh` asks for a new one. Most go through the client's
 * requests, while `Give` and `Owned` reach into the records to fill the storage and to count it.
 * What `Rooms` returns is a snapshot, so it has to be asked again after a change, although an old
 * one still serves for a room's id.
 */
using LocalServer.Gardens;
using LocalServer.Items;
using LocalServer.Residents;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Gardens;

public class GardenTests
{
    /// <summary>
    /// Stands in the first room from the start and is for sale, so it serves for moving as well as
    /// for buying.
    /// </summary>
    private const string Shelf = "code_furniture_0107_01";
    /// <summary>
    /// The floor that a room falls back to when its own is taken away.
    /// </summary>
    private const string Plain = "code_furniture_0301_01";
    private const string Tree = "code_furniture_0701_01";
    /// <summary>
    /// What furniture is paid with and what the tree bears. It is not the coin of the events.
    /// </summary>
    private const string Coin = "code_item_1030_0001";

    /// <summary>Also when his client says before that he has had the room's lesson.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_new_player_finds_dust_two_friends_and_a_gift(bool saysThatHeHasFurnished)
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        // A fresh player has to be created by this request before the login that the checks rely
        // on.
        await client.Post("players");
        if (saysThatHeHasFurnished)
            await client.Get($"tutorials/{(int)LessonKind.Room}");
        await client.LogIn("device");

        var rooms = await Rooms(client);

        // The order matters to all the other tests, which pick rooms by index: 0 is white, 1 red,
        // 2 blue and 3 green.
        Assert.Equal(["white", "red", "blue", "green"], rooms.Select(room => (string)room["garden_code"]!));
        Assert.All(rooms.Skip(1), room => Assert.Equal(2, room["objects"]!.Count()));
        // Three pieces of dust, the same furniture that the shop refuses to sell further down.
        Assert.Equal(3, CountOf(rooms[0], "code_furniture_0201_03"));
        // The two who talk in the room's lesson.
        var atHome = rooms[0]["units"]!.Select(guest => client.State["units"]!.First(unit => (int)unit["id"]! == (int)guest["unit_id"]!));
        Assert.Equal(["code_unit_3312_01", "code_unit_3403_01"], atHome.Select(static unit => (string?)unit["unit_code"]));
        Assert.Contains(client.State["items"]!, item => (string?)item["item_code"] == "code_item_1007_0025");
        // The list of fighters is empty, so it is the green room itself that is refused to a new
        // player, not somebody sent there.
        await client.Refused("garden_units", new { garden_id = rooms[3]["id"], unit_ids = Array.Empty<int>() });
    }

    [Fact]
    public async Task What_is_not_in_storage_comes_from_the_first_other_room()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var rooms = await Rooms(client);
        int placed = CountOf(rooms[0], Shelf);
        await Give(test, client, Shelf, 1);

        // One shelf lies in storage and is used up first, so the white room keeps all of its own.
        await Put(client, rooms[1], Shelf);
        Assert.Equal(placed, CountOf((await Rooms(client))[0], Shelf));
        // Now the storage is empty. The shelf must come from the white room, the first in order,
        // and not from the red one, which has one too: the counts become one less, 1 and 1.
        await Put(client, rooms[2], Shelf, 30);
        rooms = await Rooms(client);
        Assert.Equal([placed - 1, 1, 1], rooms.Take(3).Select(room => CountOf(room, Shelf)));

        var shelf = rooms[2]["objects"]!.First(piece => (string?)piece["garden_object_code"] == Shelf);
        // The same piece may be moved to 50, but 500 lies outside the room. The refused move must
        // leave the piece where it can still be removed.
        await client.Post($"garden_objects/{shelf["id"]}/move", Place(rooms[2], Shelf, 50));
        await client.Refused($"garden_objects/{shelf["id"]}/move", Place(rooms[2], Shelf, 500));
        await client.Post($"garden_objects/{shelf["id"]}/remove", Place(rooms[2], Shelf));
        Assert.Equal(0, CountOf((await Rooms(client))[2], Shelf));
    }

    /// <summary>
    /// Buys one piece from the shop with event coins put straight into the inventory, and expects
    /// the mission's count to rise by exactly one.
    /// </summary>
    [Fact]
    public async Task Furniture_from_an_events_shop_counts_for_the_missions_that_ask_for_some()
    {
        const string mission = "code_achievement_0086";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, static call => Inventory.Put(call.Records, call.Player.Id, "code_item_1032_0001", 150, call.Now));
        var before = await Count();

        (await client.Ask("shops", new { shop_item_id = 81, buy_num = 1 })).Expect();

        Assert.Equal(before + 1, await Count());

        // A mission that is not listed counts as 0, so the comparison also works if it first
        // appears with the purchase.
        async Task<int> Count() =>
            (int?)
                (await client.Get("achievements"))["achievements"]!
                    .FirstOrDefault(static goal => (string?)goal["achievement_code"] == mission)
                    ?["kind_amount"]
            ?? 0;
    }

    [Fact]
    public async Task The_gift_in_a_new_room_counts_once_for_the_missions_that_ask_for_furniture()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        await client.LogIn("device");
        // The rooms are asked for between two logins, so that a gift counted at more than one of
        // these steps would show as more than 1.
        await Rooms(client);
        await client.LogIn("device");

        // One asks for a single piece, the other for five.
        Assert.Equal([1, 1], new[] { "code_achievement_0091", "code_achievement_0084" }.Select(Count));

        // A missing mission gives null, which differs from 1 and so fails the check.
        int? Count(string mission) =>
            (int?)client.Player["achievements"]!.FirstOrDefault(goal => (string?)goal["achievement_code"] == mission)?["kind_amount"];
    }

    [Fact]
    public async Task Two_rooms_change_their_floors()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        const string tiles = "code_furniture_0301_04";
        await Give(test, client, tiles, 1);
        var rooms = await Rooms(client);
        // Lays the single set of tiles in the white room, where it takes the place of the plain
        // floor.
        await Put(client, rooms[0], tiles);

        // None is left in storage, so the tiles are taken from the white room, which must not be
        // left bare and gets the plain floor back. That gives one plain floor and no tiles there,
        // and the reverse in the red room.
        await Put(client, rooms[1], tiles);

        rooms = await Rooms(client);
        Assert.Equal([(1, 0), (0, 1)], rooms.Take(2).Select(room => (CountOf(room, Plain), CountOf(room, tiles))));
    }

    [Fact]
    public async Task A_room_takes_no_more_than_its_cost_and_no_more_of_a_kind_than_its_limit()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Nine are given so that the storage can't be the reason for a refusal: after five are put
        // up, four are left.
        await Give(test, client, Shelf, 9);
        var red = (await Rooms(client))[1];
        // The shelves stand at 0, 20, 40, 60 and 80. The sixth is one more than the limit for its
        // kind.
        for (int i = 0; i < 5; i++)
            await Put(client, red, Shelf, i * 20);
        await client.Refused("garden_objects", Place(red, Shelf));

        const string bed = "code_furniture_0103_01";
        await Give(test, client, bed, 9);
        // The room's limit is lowered in the records so that a bed no longer fits beside what is
        // there. One expansion must then be enough for the same bed.
        await test.Act(client, call => call.Records.Find<Garden>((int)red["id"]!)!.MaxCost = 21);
        await client.Refused("garden_objects", Place(red, bed));
        await client.Post("gardens/expand_cost", new { garden_id = red["id"], count = 1 });
        await Put(client, red, bed);
    }

    /// <summary>
    /// Two shelves are bought for the storage and a third is bought and put up at once, which makes
    /// 600 for three, or 200 each. The red room shows one, as the other two stay in storage.
    /// </summary>
    [Fact]
    public async Task Furniture_is_paid_for_and_dust_is_not_for_sale()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => Inventory.Put(call.Records, client.PlayerId, Coin, 1000, call.Now));
        int before = await Owned(test, client, Coin);

        await client.Post("gardens/buy", new { garden_object_code = Shelf, quantity = 2 });
        var red = (await Rooms(client))[1];
        await client.Post("gardens/buy_and_put", new { garden_id = red["id"], garden_object = Place(red, Shelf) });

        Assert.Equal(before - 600, await Owned(test, client, Coin));
        Assert.Equal(1, CountOf((await Rooms(client))[1], Shelf));
        await client.Refused("gardens/buy", new { garden_object_code = "code_furniture_0201_03", quantity = 1 });
        // What can't be put up is not paid for either.
        await client.Refused("gardens/buy_and_put", new { garden_id = red["id"], garden_object = Place(red, Shelf, 500) });
        // Neither refusal has cost anything, so the sum is the same as before them.
        Assert.Equal(before - 600, await Owned(test, client, Coin));
    }

    [Fact]
    public async Task What_a_tree_has_borne_is_collected_once()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var tree = (await Rooms(client))[0]["objects"]!.First(piece => (string?)piece["garden_object_code"] == Tree);
        string produce = $"garden_objects/{tree["id"]}/produce";
        // Nothing has been borne yet, and collecting nothing is refused instead of answered with
        // an empty list.
        await client.Refused(produce);

        test.Time.Advance(70 * 60);
        int before = await Owned(test, client, Coin);
        // In whichever room it stands by then.
        Assert.Equal((int)tree["id"]!, (int)(await Put(client, (await Rooms(client))[1], Tree))["id"]!);
        var made = await client.Post(produce);

        Assert.Equal(before + 10, await Owned(test, client, Coin));
        Assert.Equal(200, (int)made["items"]![0]!["item"]!["num"]!);
        // Collecting starts the tree's time anew, so a second request at once finds nothing.
        await client.Refused(produce);
    }

    [Fact]
    public async Task A_tree_lasts_as_long_for_whoever_collects_each_fruit_by_itself()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var room = (await Rooms(client))[0];
        var row = Samples.Masters.Get("garden_object_masters", Tree);
        int id = (int)room["objects"]!.First(piece => (string?)piece["garden_object_code"] == Tree)["id"]!;
        int broken = 0;
        for (int fruit = 0; fruit < 320; fruit++)
        {
            // The interval is in minutes and the clock takes seconds. Each turn lets exactly one
            // fruit grow, the smallest load that can be collected.
            test.Time.Advance(60 * row.Number("produce_interval"));
            if (!(bool)(await client.Post($"garden_objects/{id}/produce"))["lost"]!)
                continue;
            broken++;
            // A broken tree is gone, so another is given and put up. Its new id must be used from
            // then on, or the next request would ask for a tree that no longer exists.
            await Give(test, client, Tree, 1);
            id = (int)(await Put(client, room, Tree))["id"]!;
        }

        // One on an average; were each visit a full load's, sixteen.
        Assert.InRange(broken, 0, 7);
    }

    [Fact]
    public async Task What_a_tree_has_borne_is_not_lost_when_it_is_put_away()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var room = (await Rooms(client))[0];
        var tree = room["objects"]!.First(piece => (string?)piece["garden_object_code"] == Tree);
        test.Time.Advance(70 * 60);
        int before = await Owned(test, client, Coin);

        await client.Post($"garden_objects/{tree["id"]}/remove", Place(room, Tree));
        // The coins of a tree that is put away go to the present box, so they are in the inventory
        // only once the presents are received.
        await client.Post("present_boxes/receive_all", new { kind = 1, page = 1 });

        Assert.Equal(before + 10, await Owned(test, client, Coin));
    }

    [Fact]
    public async Task A_fighter_lives_in_one_room()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var rooms = await Rooms(client);
        var moving = rooms[0]["units"]![0]!["unit_id"]!;

        // Sends a fighter from the white room to the red one without taking him out first. He must
        // vanish from the one and be alone in the other.
        await client.Post("garden_units", new { garden_id = rooms[1]["id"], unit_ids = new[] { moving } });

        rooms = await Rooms(client);
        Assert.DoesNotContain(rooms[0]["units"]!, unit => (int)unit["unit_id"]! == (int)moving);
        Assert.Equal((int)moving, (int)Assert.Single(rooms[1]["units"]!)["unit_id"]!);
    }

    [Fact]
    public async Task Nobody_moves_house_from_a_camp()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var rooms = await Rooms(client);
        var away = client.State["units"]!.Skip(4).Take(5).Select(unit => (int)unit["id"]!).ToList();
        // The first of the five moves in before the camp starts, as nobody can do so afterwards.
        await client.Post("garden_units", new { garden_id = rooms[1]["id"], unit_ids = away.Take(1) });
        await client.Post("training_camps/start", new { code = "code_training_camp_0001", unit_ids = away });

        // Two ways to move during a camp, both refused: the second fighter joining the red room,
        // and the first changing to the white one. Naming again the one who already lives there
        // changes nothing and is allowed.
        await client.Refused("garden_units", new { garden_id = rooms[1]["id"], unit_ids = away.Take(2) });
        await client.Refused("garden_units", new { garden_id = rooms[0]["id"], unit_ids = away.Take(1) });
        // Who lives there is expected back.
        await client.Post("garden_units", new { garden_id = rooms[1]["id"], unit_ids = away.Take(1) });
    }

    /// <summary>
    /// The first talk brings 10 power, and neither a repetition nor a talk whose fighters are not
    /// there is accepted.
    /// </summary>
    [Fact]
    public async Task A_talk_is_heard_and_rewarded_once_by_those_whose_fighters_are_there()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        int power = await test.Act(client, call => call.Player.FreePower);

        await client.Post("garden_special_talks/play", new { code = "code_garden_special_talk_0001" });

        Assert.Equal(power + 10, await test.Act(client, call => call.Player.FreePower));
        await client.Refused("garden_special_talks/play", new { code = "code_garden_special_talk_0001" });
        await client.Refused("garden_special_talks/play", new { code = "code_garden_special_talk_0002" });
        await client.LogIn("device");
        // Of the three requests just one may have left an entry.
        Assert.Single(client.Player["garden_special_talks"]!);
    }

    [Fact]
    public async Task Residents_live_in_furnished_rooms_with_their_parties()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The id -1 names no particular player, and a furnished room must come back all the same.
        var somebody = await client.Get("gardens/other_garden_info?player_id=-1");
        Assert.InRange(somebody["garden_objects"]!.Count(), 10, 40);
        int resident = await test.Act(client, call => call.Records.All<Resident>()[0].PlayerId);
        var room = await client.Get($"gardens/other_garden_info?player_id={resident}");
        var party = await test.Act(client, call => call.Records.Of<Unit>(resident).ConvertAll(unit => unit.UnitCode));
        // Compares the codes in order, so the guests must stand in the same order as the
        // resident's units in the records.
        Assert.Equal(party, room["units"]!.Select(unit => (string)unit["unit_code"]!));
    }

    [Fact]
    public async Task Few_residents_live_in_rooms_that_look_alike()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var residents = await test.Act(client, call => call.Records.All<Resident>().ConvertAll(resident => resident.PlayerId));
        HashSet<string> rooms = [];
        // Rooms are compared by the whole text of their furniture, so two count as alike only if
        // everything in it agrees. The set keeps each text once.
        foreach (int resident in residents)
            rooms.Add((await client.Get($"gardens/other_garden_info?player_id={resident}"))["garden_objects"]!.ToString());
        // At least four fifths must differ: of 50 residents, 40 different rooms are enough.
        // Integer division rounds the bound down.
        Assert.InRange(rooms.Count, residents.Count * 4 / 5, residents.Count);
    }

    private static async Task<JArray> Rooms(TestClient client) => (JArray)(await client.Get("gardens"))["gardens"]!;

    private static int CountOf(JToken room, string code) => room["objects"]!.Count(piece => (string?)piece["garden_object_code"] == code);

    /// <summary>
    /// Puts furniture into the storage without paying. The inventory knows it by an item's code, so
    /// the furniture's code is translated first.
    /// </summary>
    private static Task Give(TestServer test, TestClient client, string code, int count) =>
        test.Act(client, call => Inventory.Put(call.Records, client.PlayerId, Furnishing.ItemOf(call.Masters, code), count, call.Now));

    /// <summary>
    /// Reads the records and not the client's copy, so it is current without a new login.
    /// </summary>
    private static Task<int> Owned(TestServer test, TestClient client, string item) =>
        test.Act(client, call => Inventory.Count(call, item));

    /// <summary>
    /// Returns the answer, whose id is that of the piece now standing in the room: an old one if it
    /// was moved, a new one otherwise.
    /// </summary>
    private static Task<JObject> Put(TestClient client, JToken room, string code, int x = 0) =>
        client.Post("garden_objects", Place(room, code, x));

    /// <summary>
    /// The same body serves for putting up, moving, removing and buying. `x` alone is varied, as it
    /// is enough to place a piece inside the room or beyond it.
    /// </summary>
    private static JObject Place(JToken room, string code, int x = 0) =>
        new()
        {
            ["garden_id"] = room["id"],
            ["garden_object_code"] = code,
            ["inversed"] = false,
            ["position_x"] = x,
            ["position_y"] = 0,
            ["position_z"] = 0,
        };
}
