/*
 * Checks which fighters are recommended for a battle, at two levels. Some tests log in, send the
 * request a client would send and read the unit codes out of the JSON reply. Others call
 * Recommendation.Choose directly with fighters made for the purpose, so that levels, cost limit
 * and wishes are known exactly. Recommend and Codes serve the first kind, Read builds fighters
 * from short texts for the second. Each test starts its own server, whose clock or units it may
 * change before it asks.
 */
using LocalServer.Parties;
using LocalServer.Tests.Battles;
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
        // A quest without allowed_groups lets everyone go, so there is nothing to compare.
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
        // The lower bound matters as much as the limit: an empty or nearly empty party would keep
        // to any limit, but stays below 30.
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
    public async Task Where_all_must_have_one_attribute_it_is_the_one_that_is_asked_for()
    {
        await using var test = await TestServer.Start();
        const double daysToRule = 12;
        // The clock moves before the log-in, so that the session and the rows read afterwards
        // belong to the later day.
        test.Time.Advance(TimeSpan.FromDays(daysToRule).TotalSeconds);
        using var client = await test.LogIn();
        var masters = test.Server.World.Masters;
        // Only attributes that the player's own units have, so that each one asked for below can
        // be supplied.
        var all = client.State["units"]!.Select(unit => AttributeOf((string)unit["unit_code"]!)).Distinct().ToList();

        foreach (var asked in all)
            Assert.Equal([asked], await Recommended(asked, all));
        // With -1 no attribute is preferred, yet the party must still be of a single one. Taking
        // that one off the allowed list has to lead to another answer.
        var strongest = Assert.Single(await Recommended(-1, all));
        Assert.NotEqual([strongest], await Recommended(-1, all.Except([strongest])));

        // Gives the distinct attributes in the reply, so a single element means that the whole
        // party shares one.
        async Task<IEnumerable<int>> Recommended(int main, IEnumerable<int> others)
        {
            var party = await client.Ask(
                "parties/recommend",
                new
                {
                    kind = 10,
                    kind_code = "code_quest_score_attack_0021",
                    main_attribute_kind = main,
                    attribute_kinds = others,
                    group_kind = -1,
                    is_special_effect = false,
                }
            );
            return Codes((JArray)party.Expect()).Select(AttributeOf).Distinct();
        }

        int AttributeOf(string unit) => masters.Get("unit_masters", unit).Number("attribute_kind");
    }

    /// <summary>A beginner, who would only be in the way, stays at home all the same.</summary>
    [Fact]
    public async Task Who_has_an_advantage_there_comes_first_when_the_player_asks_for_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Takes a fighter who has the advantage for the drop and whom the player owns. First
        // throws if there is none, so the test cannot pass without a subject.
        var favoured = test
            .Server.World.Masters.All("sp_attack_masters")
            .Where(row => row.Text("sp_attack_item") == drop)
            .Select(row => row.Text("sp_attack_from"))
            .First(code => client.State["units"]!.Any(unit => (string?)unit["unit_code"] == code));

        Assert.Contains(favoured, Codes(await Recommend(client, "code_quest_main_0102_50", isSpecial: true)));
        // The favoured fighter falls to level 1 and all others rise to 40. The request is then
        // repeated unchanged, so only the levels can account for the different answer.
        await test.Server.World.Database.Run(records =>
            records.Of<Unit>(client.PlayerId).ForEach(unit => unit.JobLevel = unit.UnitCode == favoured ? 1 : 40)
        );
        Assert.DoesNotContain(favoured, Codes(await Recommend(client, "code_quest_main_0102_50", isSpecial: true)));
    }

    private const int fire = 10;
    private const int water = 11;
    /// <summary>
    /// Compared with attribute_kind like the two above. It is not among the kinds that Recommend
    /// lists, and serves the cases that ask for no element.
    /// </summary>
    private const int nothing = 0;

    /// <summary>Each fighter with his level and, where it is not the first, his affection: CODE:LEVEL:AFFECTION.</summary>
    public static readonly TheoryData<string, string, int, int, string> Choices = new()
    {
        // The four of the beginning, after two quests, when the first draw has just brought its LR and the lesson asks for water.
        { "a new LR comes along at once", $"{beginners} 3311:1", 48, water, "3101 3311 3312 3415" },
        { "another one too", $"{beginners} 3332:1", 48, water, "3101 3312 3332 3415" },
        { "and the third", $"{beginners} 3302:1", 48, water, "3101 3302 3312 3415" },
        { "whoever is weaker takes nobody's place", $"{beginners} 3414:1 3407:1", 48, nothing, "3101 3312 3403 3415" },
        {
            "two who are dear take no place from those who have been trained",
            $"{beginners} 3405:1 3407:1",
            44,
            nothing,
            "3101 3312 3403 3415"
        },
        { "he who heals has learned it already, however strong another will be", "3404:40 3101:1", 44, nothing, "3101" },
        { "somebody of the element comes along, though others are stronger", "3410:18 3411:20 3408:20", 60, fire, "3410 3411" },
        { "a second one only if he is as strong", "3404:20 3410:18 3411:20 3408:20", 60, fire, "3404 3408 3411" },
        { "nobody has to have the element", "3411:20 3408:20", 60, fire, "3408 3411" },
    };

    /// <summary>
    /// Four fighters already fill a party, so a case that adds one shows who has to give way: with
    /// 3311:1 added, 3403 stays at home. Only 3312 has a third number; the others take 1.
    /// </summary>
    private const string beginners = "3101:3 3312:3:4 3403:3 3415:3";

    [Theory]
    [MemberData(nameof(Choices))]
    public async Task The_strongest_come_who_fit_together_with_a_healer_and_the_element(
        string what,
        string own,
        int cost,
        int element,
        string expected
    )
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;

        // The wish is 0 for everyone, so that only strength, cost, healer and element decide. One
        // party is asked for, hence the first of the result.
        var party = Recommendation.Choose(
            masters,
            Read(own, test),
            [],
            wish: static _ => 0,
            cost,
            partyCount: 1,
            isAskedFor: unit => masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind") == element
        )[0];

        // In code_unit_3101_01 the characters 10 to 13 are 3101. Empty seats are dropped and the
        // codes sorted, so the order of seats does not matter.
        var chosen = string.Join(" ", party.Units.OfType<Unit>().Select(static unit => unit.UnitCode[10..14]).Order());
        Assert.True(chosen == expected, $"{what}: {chosen}");
    }

    /// <summary>One costly fighter behind the main party would leave all other seats empty.</summary>
    [Fact]
    public async Task What_the_main_party_leaves_is_shared_where_two_small_ones_do_more_than_a_great_one()
    {
        await using var test = await TestServer.Start();
        var units = Read("3101:11 3312:11 3415:11 3311:11 3231:1 3403:3 3407:1", test);

        // All three parties share the limit of 60, so whatever the main party spends is missing
        // from the other two.
        var parties = Recommendation.Choose(test.Server.World.Masters, units, [], wish: static _ => 0, left: 60, partyCount: 3);

        // The order counts: the main party comes first and is full, and the other two get one
        // fighter each instead of one of them staying empty.
        Assert.Equal([4, 1, 1], parties.Select(static party => party.Units.OfType<Unit>().Count()));
    }

    /// <summary>
    /// The text 3312:3:4 becomes code_unit_3312_01 at level 3 and grade 4. Without a third number
    /// the grade is 1.
    /// </summary>
    private static List<Unit> Read(string fighters, TestServer test) =>
        [
            .. fighters
                .Split(' ')
                .Select(fighter => fighter.Split(':'))
                .Select(parts =>
                    Fighters.New(
                        test.Server.World.Masters,
                        $"code_unit_{parts[0]}_01",
                        test.Server.World.Now,
                        level: int.Parse(parts[1]),
                        grade: parts.Length > 2 ? int.Parse(parts[2]) : 1
                    )
                ),
        ];

    /// <summary>As the lesson about parties has a new player do it, right after his first draw.</summary>
    [Fact]
    public async Task The_first_draw_shows_in_the_next_party()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players");
        // The player has only just been created, so the client logs in again before it fights.
        await client.LogIn("device");
        await client.Fight(test, "code_quest_main_0101_10");
        await client.Fight(test, "code_quest_main_0101_20", 0, client.Party);
        var draw = new { gacha_code = "code_gacha_0000_0001", is_repick = false };
        await client.Post("gachas/pick_tutorial", draw);
        // The draw is first picked and then applied with the same body. The last item of the reply
        // is taken as the fighter who has to turn up in the party.
        var best = (string?)(await client.Post("gachas/apply_temporary_items", draw))["items"]!.Last()["unit"]!["unit_code"];

        var parties = await Recommend(client, "code_quest_main_0101_30", isSpecial: false);

        Assert.Contains(best, Codes(parties));
    }

    [Fact]
    public async Task The_strongest_leads_whatever_attribute_is_asked_for()
    {
        await using var test = await TestServer.Start();
        var masters = test.Server.World.Masters;
        var water = Fighters.New(masters, "code_unit_3403_01", test.Server.World.Now, playerId: 1);
        var light = Fighters.New(masters, "code_unit_3101_01", test.Server.World.Now, playerId: 1, level: 30, grade: 5);

        // The weaker fighter has the higher wish, 2 against 1, and a limit of 100 leaves room for
        // both. So the wish brings the water fighter in, but must not make him leader.
        var party = Recommendation.Choose(masters, [water, light], [], wish: unit => unit == water ? 2 : 1, left: 100, partyCount: 1)[0];

        Assert.Contains(water, party.Units);
        // Leader is an index into Units, so the seat is looked up rather than assumed to be the
        // first.
        Assert.Same(light, party.Units[party.Leader]);
    }

    [Fact]
    public async Task Lent_fighters_do_not_keep_others_from_their_weapons()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // A unit that can carry a weapon at all, as otherwise an empty answer would prove nothing.
        // The -3 sent beside it stands for a lent fighter, who is not among the player's units.
        var own = client.State["units"]!.First(unit => (int)unit["max_weapon_count"]! > 0)["id"];
        Assert.NotEmpty((await client.Post("weapons/recommend", new { unit_ids = new[] { own, -3 } }))["equipped_weapons"]!);
    }

    /// <summary>
    /// Used both to find the favoured fighter and as the drop sent by Recommend. The two must
    /// agree, or the advantage would be looked for on another item.
    /// </summary>
    private const string drop = "code_item_1032_0001";

    /// <summary>
    /// Always asks for water first and always names the drop; callers vary only the quest and
    /// whether advantages count.
    /// </summary>
    private static async Task<JArray> Recommend(TestClient client, string quest, bool isSpecial) =>
        (JArray)
            (
                await client.Ask(
                    "parties/recommend",
                    new
                    {
                        kind = 0,
                        kind_code = quest,
                        main_attribute_kind = water,
                        // As long as a player chooses none, all others may come along.
                        attribute_kinds = (int[])[10, 11, 12, 20, 21, 30, 31],
                        group_kind = -1,
                        is_special_effect = isSpecial,
                        drop_item_codes = new[] { drop },
                    }
                )
            ).Expect();

    /// <summary>
    /// Runs all parties together, so a check on the result says that a fighter goes along, not in
    /// which party.
    /// </summary>
    private static IEnumerable<string> Codes(JArray parties) =>
        parties.SelectMany(party => party["party_units"]!).Select(unit => (string)unit["unit_code"]!);
}
