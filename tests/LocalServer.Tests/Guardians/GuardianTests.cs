/*
 * Posts fighters as the guardian of a player and checks what the server keeps, refuses and derives
 * from it: the stone in the garden, the places for HP, the recommended posting and the defense. A
 * posting is one JSON object with a unit id for each role and a list of ids for HP, where 0 leaves
 * a place empty. Tests start from Empty, fill in single places and send the whole; Posted turns an
 * answer back into a plain list of ids. The client's own Player shows a change only after another
 * login.
 */
using LocalServer.Guardians;
using LocalServer.Players;
using LocalServer.Residents;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Guardians;

public class GuardianTests
{
    /// <summary>
    /// These are the names used in requests and answers alike, and both helpers below are built on
    /// them. The places for HP are missing here because they travel as a list and not as a single
    /// id.
    /// </summary>
    private static readonly string[] Roles =
    [
        "offense_unit_id",
        "defense_unit_id",
        "magic_offense_unit_id",
        "magic_defense_unit_id",
        "attr1_resistance_unit_id",
        "attr10_resistance_unit_id",
        "attr11_resistance_unit_id",
        "attr12_resistance_unit_id",
        "attr20_resistance_unit_id",
        "attr21_resistance_unit_id",
    ];

    [Fact]
    public async Task A_fighter_is_posted_once_and_stays_where_he_was_posted()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.State["units"]!.Select(unit => (int)unit["id"]!).ToList();
        Assert.Empty(Posted(client.Player["guardian_base"]!));

        var sent = Empty();
        (sent["defense_unit_id"], sent["hp_unit_ids"]) = (units[0], new JArray(0, units[1]));
        await client.Post("guardians/set_units", sent);

        await client.LogIn("device");
        var kept = client.Player["guardian_base"]!;
        Assert.Equal(units[0], (int)kept["defense_unit_id"]!);
        // The 0 in front is kept, so a fighter stays in the very place he was given and does not
        // move up.
        Assert.Equal([0, units[1]], kept["hp_unit_ids"]!.Select(id => (int)id));

        // The first fighter already defends, so giving him a second role is refused.
        sent["attr10_resistance_unit_id"] = units[0];
        await client.Refused("guardians/set_units", sent);
        // Takes the place of the doubled id, so that the unknown fighter is now the only reason to
        // refuse.
        sent["attr10_resistance_unit_id"] = 999_999;
        await client.Refused("guardians/set_units", sent);
    }

    [Fact]
    public async Task Whoever_posts_a_guardian_finds_its_stone_where_nothing_stood()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // A posting without anybody is accepted but brings no stone.
        await client.Post("guardians/set_units", Empty());
        await client.LogIn("device");
        Assert.DoesNotContain(await Pieces(), IsStone);

        await client.Post("guardians/set_recommended_units");
        // Two logins, because the stone must not be set a second time.
        await client.LogIn("device");
        await client.LogIn("device");

        var pieces = await Pieces();
        var stone = Assert.Single(pieces, IsStone);
        // The stone itself is the one piece at its position, so it was put on no other. Only x and
        // z are compared, and JSON values are equal by content.
        Assert.Single(pieces, piece => (piece["position_x"], piece["position_z"]).Equals((stone["position_x"], stone["position_z"])));
        await client.Refused($"garden_objects/{stone["id"]}/remove");

        async Task<List<JToken>> Pieces() => [.. (await client.Get("gardens"))["gardens"]![0]!["objects"]!];

        static bool IsStone(JToken piece) => (string?)piece["garden_object_code"] == "code_furniture_9901_01";
    }

    [Fact]
    public async Task Places_for_HP_open_with_the_rank()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The third place for HP is closed at rank 9 and open at 10. The same posting is sent both
        // times, so nothing but the rank can make the difference.
        await test.Act(client, call => call.Player.Rank = 9);
        var sent = Empty();
        sent["hp_unit_ids"] = new JArray(0, 0, (int)client.State["units"]![0]!["id"]!);

        await client.Refused("guardians/set_units", sent);
        await test.Act(client, call => call.Player.Rank = 10);
        await client.Post("guardians/set_units", sent);
    }

    [Fact]
    public async Task The_best_are_recommended_and_everybody_who_lives_here_has_a_guardian()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();

        var recommended = await client.Post("guardians/set_recommended_units");

        var posted = Posted(recommended);
        Assert.Equal(posted.Count, posted.Distinct().Count());
        Assert.All(Roles, role => Assert.True((int)recommended[role]! > 0, role));
        await client.LogIn("device");
        // The lists can be compared as they are, since Posted goes through the roles in a fixed
        // order.
        Assert.Equal(posted, Posted(client.Player["guardian_base"]!));
        // Residents have never posted anybody by a request, yet their roles must come out filled.
        var residents = await test.Act(client, call =>
            call.Records.All<Resident>()
                .ConvertAll(resident => GuardianRoles.Of(call.Records, call.Masters, call.Records.Find<Player>(resident.PlayerId)!))
        );
        Assert.All(residents, guardian => Assert.True(guardian.HpUnitIds[0] > 0 && guardian.OffenseUnitId > 0));
    }

    [Fact]
    public async Task Whoever_withstands_plain_blows_makes_the_guardian_harder_to_hurt()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = client.State["units"]!.ToDictionary(unit => (string)unit["unit_code"]!, unit => (int)unit["id"]!);
        var sent = Empty();
        sent["defense_unit_id"] = units["code_unit_3101_01"];
        await client.Post("guardians/set_units", sent);
        // Measured with the defender already posted, so that the second posting differs by the
        // resistance alone.
        var without = await Defense();
        // Adds 80 thousandths to the defense. The expected value is multiplied first and then cut
        // to a whole number: 1234 would become 1332, not 1332.72.
        sent["attr1_resistance_unit_id"] = units["code_unit_3311_01"];
        await client.Post("guardians/set_units", sent);

        // He keeps off 8 %.
        Assert.Equal(without * 1080 / 1000, await Defense());

        Task<int> Defense() => test.Act(client, call => GuardianStrength.Of(call, call.Player).Defense);
    }

    /// <summary>
    /// Makes a new object at each call, so a test can change its own freely. Every role is present
    /// with 0, as a full posting is sent and not only what changes.
    /// </summary>
    private static JObject Empty() => new(Roles.Select(role => new JProperty(role, 0)).Append(new JProperty("hp_unit_ids", new JArray())));

    /// <summary>
    /// Empty places are left out, so an empty result means that nobody is posted.
    /// </summary>
    private static List<int> Posted(JToken guardian) =>
        [.. Roles.Select(role => (int)guardian[role]!).Concat(guardian["hp_unit_ids"]!.Select(id => (int)id)).Where(id => id > 0)];
}
