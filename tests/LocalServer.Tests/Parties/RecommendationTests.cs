using LocalServer.Parties;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Parties;

public class RecommendationTests
{
    [Theory]
    [InlineData("code_quest_main_0101_40")]
    [InlineData("code_quest_free_0102_03")]
    public async Task Those_may_go_who_are_recommended_and_the_main_party_is_whole(string code)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var masters = test.Server.World.Masters;
        var quest = masters.Get("quest_masters", code);
        var forces = quest.Numbers("allowed_groups").ToList();

        var parties = await Recommend(client, code, isSpecial: false);

        Assert.Equal(quest.Number("party_count_limit"), parties.Count);
        Assert.Equal(4, parties[0]["party_units"]!.Count());
        if (forces.Count > 0)
            Assert.All(Codes(parties), unit => Assert.Contains(masters.Get("unit_masters", unit).Number("group"), forces));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(9)]
    public async Task Each_season_of_the_arena_has_its_own_cost_limit_for_attack_and_defence(int kind)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var masters = test.Server.World.Masters;
        var party = await client.Ask(
            "parties/recommend",
            new
            {
                kind,
                kind_code = "a rival",
                pvp_code = "code_event_0003",
                main_attribute_kind = -1,
                group_kind = -1,
                is_special_effect = false,
            }
        );
        int cost = Codes((JArray)party.Expect()).Sum(unit => masters.Get("unit_masters", unit).Number("cost"));
        Assert.InRange(cost, 30, masters.Get("pvp_masters", "code_event_0003").Number("limit_cost"));
    }

    [Fact]
    public async Task All_parties_that_go_against_the_world_boss_are_put_together()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var parties = await client.Ask(
            "parties/recommend",
            new
            {
                kind = 7,
                kind_code = "code_world_boss_enemy_0001_01",
                main_attribute_kind = -1,
                group_kind = -1,
                is_special_effect = false,
            }
        );
        Assert.Equal(3, ((JArray)parties.Expect()).Count);
    }

    [Fact]
    public async Task Who_has_an_advantage_there_comes_first_when_the_player_asks_for_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var favoured = test
            .Server.World.Masters.All("sp_attack_masters")
            .Where(row => row.Text("sp_attack_item") == drop)
            .Select(row => row.Text("sp_attack_from"))
            .First(code => client.State["units"]!.Any(unit => (string?)unit["unit_code"] == code));

        Assert.Contains(favoured, Codes(await Recommend(client, "code_quest_main_0102_20", isSpecial: true)));
    }

    [Fact]
    public async Task The_strongest_leads_whatever_attribute_is_asked_for()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        var water = Fighters.New(masters, "code_unit_3403_01", test.Server.World.Now, playerId: 1);
        var light = Fighters.New(masters, "code_unit_3101_01", test.Server.World.Now, playerId: 1, level: 30, grade: 5);

        var party = Recommendation.Choose(masters, [water, light], [], wish: unit => unit == water ? 2 : 1, left: 100, partyCount: 1)[0];

        Assert.Contains(water, party.Units);
        Assert.Same(light, party.Units[party.Leader]);
    }

    /// <summary>The enemies there shrink from fire.</summary>
    [Fact]
    public async Task Whoever_is_new_and_strong_is_not_left_out_for_an_element()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        Unit New(string code, int level = 1) => Fighters.New(masters, code, test.Server.World.Now, level: level);
        var (strong, fire) = (New("code_unit_3332_01"), New("code_unit_3416_01"));

        var party = Recommendation.Choose(
            masters,
            [fire, strong],
            [],
            wish: _ => 0,
            left: 44,
            partyCount: 1,
            worth: new Opposition(masters, masters.Get("quest_masters", "code_quest_main_0101_40")).WorthOf
        )[0];

        Assert.Equal([strong], party.Units.OfType<Unit>());
    }

    [Fact]
    public async Task Somebody_dear_takes_no_place_from_two_who_are_stronger_together()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        Unit New(string code, int level, int grade = 1) => Fighters.New(masters, code, test.Server.World.Now, level: level, grade: grade);
        List<Unit> trained =
        [
            New("code_unit_3101_01", 4),
            New("code_unit_3312_01", 4, grade: 4),
            New("code_unit_3403_01", 4),
            New("code_unit_3415_01", 4),
        ];
        List<Unit> beginners = [New("code_unit_3405_01", 1), New("code_unit_3407_01", 1)];

        var party = Recommendation.Choose(masters, [.. beginners, .. trained], [], wish: _ => 0, left: 44, partyCount: 1)[0];

        Assert.Equal(trained.Select(unit => unit.UnitCode).Order(), party.Units.Select(unit => unit!.UnitCode).Order());
    }

    // Both stand in the rear. The stronger one has a healing skill too, but no room for it before his next grade.
    [Fact]
    public async Task Who_heals_is_somebody_who_can_do_so_already()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        Unit New(string code, int level) => Fighters.New(masters, code, test.Server.World.Now, level: level);

        var party = Recommendation.Choose(
            masters,
            [New("code_unit_3404_01", 40), New("code_unit_3101_01", 1)],
            [],
            wish: _ => 0,
            left: 44,
            partyCount: 1
        )[0];

        Assert.Equal(["code_unit_3101_01"], party.Units.OfType<Unit>().Select(unit => unit.UnitCode));
    }

    [Theory]
    [InlineData("code_quest_main_0103_50", "code_unit_3405_01")]
    [InlineData("code_quest_main_0104_50", "code_unit_3410_01")]
    public async Task Whom_the_enemies_resist_stays_behind_others_of_his_strength(string quest, string expected)
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        Unit New(string code, int level) => Fighters.New(masters, code, test.Server.World.Now, level: level);
        List<Unit> units = [New("code_unit_3405_01", 20), New("code_unit_3410_01", 24)];

        var party = Recommendation.Choose(
            masters,
            units,
            [],
            wish: _ => 0,
            left: 12,
            partyCount: 1,
            worth: new Opposition(masters, masters.Get("quest_masters", quest)).WorthOf
        )[0];

        Assert.Equal([expected], party.Units.OfType<Unit>().Select(unit => unit.UnitCode));
    }

    [Fact]
    public async Task Lent_fighters_do_not_keep_others_from_their_weapons()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var own = client.State["units"]!.First(unit => (int)unit["max_weapon_count"]! > 0)["id"];
        Assert.NotEmpty((await client.Post("weapons/recommend", new { unit_ids = new[] { own, -3 } }))["equipped_weapons"]!);
    }

    private const string drop = "code_item_1032_0001";

    private static async Task<JArray> Recommend(TestClient client, string quest, bool isSpecial) =>
        (JArray)
            (
                await client.Ask(
                    "parties/recommend",
                    new
                    {
                        kind = 0,
                        kind_code = quest,
                        main_attribute_kind = 11,
                        group_kind = -1,
                        is_special_effect = isSpecial,
                        drop_item_codes = new[] { drop },
                    }
                )
            ).Expect();

    private static IEnumerable<string> Codes(JArray parties) =>
        parties.SelectMany(party => party["party_units"]!).Select(unit => (string)unit["unit_code"]!);
}
