/*
 * Plays the special score attack, in which parties are bound by a limit on each fighter's cost and
 * may contain lent fighters whom the player does not own. Open has to come first, since it moves
 * the clock to a day on which the event runs; Party, Battle and Enter then build or send the
 * requests for laying out a party, fighting and entering the event. Scores feed a ranking for each
 * limit, a total and a common contribution, and the tests compare what the entry, the login and
 * the rankings say about them. Some reach into the records through test.Act to set a score or to
 * see what was stored.
 */
using LocalServer.Battles;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.ScoreAttacks;
using LocalServer.Tests.Battles;
using LocalServer.Units;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.ScoreAttacks;

public class SpecialScoreAttackTests
{
    /// <summary>
    /// The fresh player has no copy of this one: his party comes back with unit_id 0 and is known
    /// by its code.
    /// </summary>
    private const string Lent = "code_unit_3419_01";
    /// <summary>
    /// Costs more than 12, so it is refused under Limit, yet it may fight under 35.
    /// </summary>
    private const string Dear = "code_unit_3101_01";
    /// <summary>
    /// Sets the limit of 12. The party kind that goes with a limit is 1000 plus the limit: 1012
    /// here, 1035 for 35.
    /// </summary>
    private const string Limit = "code_score_option_0002_02";

    [Fact]
    public async Task A_party_with_a_lent_fighter_is_there_again_at_the_next_login()
    {
        await using var test = await TestServer.Start(ReadyPlayer.Fresh);
        using var client = await test.LogIn();
        await client.Post("players", new { os_type = 2 });
        await client.LogIn("device");
        // The same party is refused now and accepted after Open, so it is the date alone that
        // stands in the way.
        Assert.Equal("イベント期間が終了しました", await client.Refused("parties/set_sp_score_attack_party", Party(Lent)));
        Open(test);
        await client.Post("parties/set_sp_score_attack_party", Party(Lent));

        Assert.Equal(
            "制限コストを超えている闘士が存在するため適用できません",
            await client.Refused("parties/set_sp_score_attack_party", Party(Dear))
        );
        await client.Refused("parties/set_sp_score_attack_party", Party("code_unit_9999_01"));

        // Two refused parties have followed the accepted one. What the login shows must still be
        // the accepted one, so a refusal may not overwrite it.
        await client.LogIn("device");
        var party = client.Player["all_parties"]!.Single(party => (int)party["kind"]! == 1012);
        // Of the four places sent, the three empty ones are not returned. The one that is left
        // keeps its index 1, because Party puts the fighter in the second place.
        var place = Assert.Single(party["party_units"]!);
        Assert.Equal((0, Lent, 1), ((int)place["unit_id"]!, (string?)place["unit_code"], (int)place["unit_index"]!));
        var member = Assert.Single(client.Player["current_sp_score_attack_members"]!);
        Assert.Equal((12, Limit), ((int)member["cost"]!, (string?)member["option_codes"]![0]));
    }

    [Fact]
    public async Task Parties_are_put_together_and_put_aside_within_the_limit()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        var wishes = JObject.FromObject(
            new
            {
                kind = 1012,
                kind_code = "",
                is_sp_score_attack = true,
                option_code = Limit,
            }
        );
        var answer = await client.Send(HttpMethod.Post, "parties/recommend", wishes);
        var codes = answer.Expect()[0]!["party_units"]!.Select(unit => (string)unit["unit_code"]!).ToArray();
        Assert.Equal(4, codes.Length);
        // The recommendation fills four places, and each fighter's cost is looked up in the game's
        // own rows instead of being taken from the answer.
        Assert.All(codes, code => Assert.InRange(Samples.Masters.Get("unit_masters", code).Number("cost"), 1, 12));

        var name = new
        {
            preset_kind = (int)PresetKind.SpecialScoreAttack,
            party_preset_id = 0,
            unit_codes = codes,
            leader_index = 2,
        };
        var kept = await client.Post("party_preset/register_sp_score_attack_party", name);
        Assert.Equal(codes, kept["party_units"]!.Select(unit => (string)unit["unit_code"]!));
        var all = (
            await client.Ask("party_preset/get_preset_party_info", new { preset_kind = (int)PresetKind.SpecialScoreAttack })
        ).Expect();
        // What is read back later must equal the answer to the registration in full, and one
        // registration may leave only one preset.
        Assert.True(JToken.DeepEquals(kept, Assert.Single(all)));
    }

    [Fact]
    public async Task Who_is_recommended_keeps_to_the_rule_that_was_just_chosen()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        // option_code gives the limit on cost, while option_codes adds the rule just chosen.
        // Without that rule the same request fills four places; with it, two.
        var wishes = new
        {
            kind = 1012,
            kind_code = "",
            is_sp_score_attack = true,
            option_code = Limit,
            // Two at most.
            option_codes = new[] { "code_score_option_0002_12" },
        };
        var answer = await client.Ask("parties/recommend", wishes);
        Assert.Equal(2, answer.Expect()[0]!["party_units"]!.Count());
    }

    [Fact]
    public async Task Everybody_fights_with_raised_copies_and_works_at_one_number()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        test.Time.Advance(TimeSpan.FromDays(2).TotalSeconds);
        await client.Post("parties/set_sp_score_attack_party", Party(Lent));
        // Serves as the base for the rise measured after the fight. No reward may be due yet, for
        // the player has no score of his own.
        var before = await Enter(client);
        Assert.Empty(before["rewards"]!);

        // Battle gives an empty place the id 0, a unit the player owns its real id and any other
        // one 20,000 plus its place. A lent fighter in the second place would thus be sent as
        // 20,001, and the server has to go by unit_codes.
        var start = await client.Post(
            "battles/start",
            Battle(client, 1035, "code_score_option_0002_01", "", Lent, "code_unit_3101_01", "")
        );
        var result = await client.FightInHall(test, start);

        var score = result["score_attack_result"]!;
        Assert.Equal((true, true), ((bool)result["won"]!, (bool)score["updatedPoint"]!));
        Assert.NotEmpty(score["completed_quests"]!);
        var after = await Enter(client);
        // The player adds a thousandth of his score, so 250,000 points would add 250. The rise may
        // be larger because the residents go on while the clock moves: at 700,000 a day they make
        // about 486 a minute, which puts the upper bound at some 18 minutes.
        Assert.InRange(
            (int)after["total_contribution_point"]! - (int)before["total_contribution_point"]!,
            (int)score["final_score"]! / 1000,
            9000
        );
        // The entry lists one place for each limit and the total at the end.
        var (own, total) = (after["ranking_results"]!.First(place => (int)place["cost"]! == 35), after["ranking_results"]!.Last());
        Assert.Equal(((int)score["final_score"]!, Lent), ((int)own["score"]!, (string?)own["display_unit_code"]));
        // He has fought under one limit only, so the total equals that score; a limit without a
        // fight shows -1.
        Assert.Equal((true, (int)score["final_score"]!), ((bool)total["is_total"]!, (int)total["score"]!));
        Assert.Equal(-1, (int)after["ranking_results"]!.First(place => (int)place["cost"]! == 4)["score"]!);

        await client.LogIn("device");
        Assert.Equal((int)score["final_score"]! / 1000, (int)client.Player["sp_score_attack_contributions"]!.Single()["point"]!);
        var ranking = await client.Get("rankings?kind=1000&kind_code=code_ranking_0014&category=total_sp_score_attack");
        Assert.Equal((int)total["rank"]!, (int)ranking["self_ranking"]!["rank"]!);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(9)]
    public async Task Whoever_has_a_place_under_a_limit_has_kept_to_it(int limit)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        // A week gives the residents time to take their places in the rankings.
        test.Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
        await client.LogIn("device");

        // For the limit 4 this asks for kind 1004 and category 4.
        var ranking = await client.Get($"rankings?kind={1000 + limit}&kind_code=code_ranking_0014&category={limit}");

        // Assert.All passes on an empty list, so the places and the fighters in each must first be
        // shown to exist, or the check of the costs would prove nothing.
        Assert.NotEmpty(ranking["rankings"]!);
        Assert.All(ranking["rankings"]!, place => Assert.NotEmpty(Samples.RankedCodes(place)));
        Assert.All(ranking["rankings"]!.SelectMany(Samples.RankedCodes), code =>
            Assert.InRange(Samples.Masters.Get("unit_masters", code).Number("cost"), 1, limit)
        );
    }

    [Fact]
    public async Task A_reward_asks_for_what_all_have_reached_and_for_a_score_of_ones_own()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        // Gives the player the score of his own that a reward requires, without a fight.
        await test.Act(client, call => Standing.Raise(call, SpecialTerm.Open(call).Board(SpecialTerm.Total), 25_000));
        // The residents reach 700,000 a day.
        test.Time.Advance(TimeSpan.FromDays(1.5).TotalSeconds);
        await client.LogIn("device");
        var entered = await Enter(client);
        // Two borders of the four.
        int[] borders = [100_000, 500_000, 1_500_000, 4_000_000];
        // Counts the borders from the total that the entry reports, since the residents' sum is
        // not exact. At about 1,050,000 after a day and a half, two are passed, which makes four
        // rewards and 500,000 as the last border received.
        var steps = borders.Count(step => step <= (int)entered["total_contribution_point"]!);
        // Each border brings two rewards. That steps is above zero has to be settled here, because
        // borders[steps - 1] is read next.
        Assert.Equal((true, 2 * steps), (steps > 0, entered["rewards"]!.Count()));
        Assert.Equal(borders[steps - 1], (int)entered["last_received_point"]!);
        // Entering hands out what is due, so entering again at the same total must bring nothing.
        Assert.Empty((await Enter(client))["rewards"]!);
        await client.LogIn("device");
        Assert.Equal(borders[steps - 1], (int)client.Player["sp_score_attack_contributions"]![0]!["last_received_point"]!);

        // Leads to fifteen and a half days after the start, when the event is over.
        test.Time.Advance(TimeSpan.FromDays(14).TotalSeconds);
        // The second login is there to show that the present for the final rank, whose subject
        // ends in 位, is not sent twice.
        await client.LogIn("device");
        await client.LogIn("device");
        var presents = await test.Act(client, call =>
            PresentBox
                .Waiting(call.Records, call.Player.Id, call.Now)
                .Where(present => present.Subject.StartsWith("特別ことば比べ"))
                .Select(present => present.Subject)
                .ToList()
        );
        Assert.Single(presents, subject => subject.EndsWith('位'));
        // All five borders are reached by then, the last one too.
        Assert.Contains("特別ことば比べ、受け取り忘れの報酬", presents);
        // Five borders with two rewards each: those not fetched by entering have come as a present
        // and count as received, so nothing is left for a later entry.
        Assert.Equal(10, await test.Act(client, call => SpecialTerm.Shown(call)!.Standing.Received.Count));
        Assert.Empty((await Enter(client))["rewards"]!);
        Assert.Equal("イベント期間が終了しました", await client.Refused("battles/start", Battle(client, 1012, Limit, Lent)));
    }

    [Theory]
    [InlineData("制限コストを超えている闘士が存在するため適用できません", 1012, Limit, Dear)]
    [InlineData("このパーティには、いない闘士がいます。", 1012, Limit, "code_unit_9999_01")]
    [InlineData("パーティが編成されていません。パーティ編成をしてください", 1012, Limit, "")]
    [InlineData(null, 1012, "code_score_option_0002_16", Lent)]
    public async Task Nobody_fights_beyond_his_limit(string? message, int kind, string option, string unit)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        test.Time.Advance(3600 * 8);
        // The cases are a fighter above the limit, a code that does not exist, an empty party, and
        // an option that is refused with kind 1012. For the last one message is null: the refusal
        // counts, not its wording.
        var refused = await client.Refused("battles/start", Battle(client, kind, option, unit));
        if (message is not null)
            Assert.Equal(message, refused);
    }

    /// <summary>The others neither learn anything nor lend anything, whatever the client names or has laid out.</summary>
    [Fact]
    public async Task Only_those_count_who_fight()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Open(test);
        test.Time.Advance(3600 * 8);
        var (leader, passive, other) = await test.Act(client, static call =>
        {
            // Ids above zero keep the player's own units and drop the lent ones. The first becomes
            // the leader with a passive ability to lend, the second the one who really fights.
            var able = SpecialScoreAttack.Allowed(call, Limit).FindAll(static unit => unit.Id > 0);
            return (able[0].UnitCode, Fighters.LeaderPassives(able[0], call.Masters).Last(), able[1]);
        });
        // Lays out a party in which the leader stands first with his passive ability chosen, so
        // that there is something which could wrongly reach the fight.
        await client.Post(
            "parties/set_sp_score_attack_party",
            new
            {
                kind = 1012,
                unit_codes = new[] { leader, other.UnitCode, "", "" },
                leader_info = new { leader_index = 0, selected_passive_ability_code = passive },
                option_codes = new[] { Limit },
            }
        );
        var order = JObject.FromObject(Battle(client, 1012, Limit, "", other.UnitCode, "", ""));
        // Names all the player's units by id, while unit_codes names a single fighter in the
        // second place. The ids must not bring the others in.
        order["unit_ids"] = new JArray(client.State["units"]!.Select(static unit => unit["id"]));

        var start = await client.Post("battles/start", order);

        // Looks into the stored battle itself: Single demands that one fighter was taken along,
        // and his passive ability must be empty although the party laid out had a leader's chosen.
        var fighter = await test.Act(client, static call =>
            call.Records.All<HallBattle>().Single().Snapshot["player_data"]!["party_units"]!.Single()
        );
        Assert.Equal("", (string?)fighter["passive_ability_code"]);
        // The result names the one who fought and nobody else, so the others gain nothing from it.
        Assert.Equal([other.Id], (await client.FightInHall(test, start))["units"]!.Select(static unit => (int)unit["id"]!));
    }

    /// <summary>Clients number the lent ones as they like.</summary>
    private static object Battle(TestClient client, int kind, string option, params string[] units) =>
        new
        {
            code = "code_score_attack_battle_0002_01_01",
            party_kind = kind,
            unit_ids = units.Select(
                (unit, place) =>
                    unit.Length == 0
                        ? 0
                        : (int?)client.State["units"]!.FirstOrDefault(own => (string?)own["unit_code"] == unit)?["id"] ?? 20_000 + place
            ),
            unit_codes = units,
            option_codes = new[] { option },
        };

    /// <summary>
    /// This request is more than a look: it also hands out the rewards that are due, so what a call
    /// returns depends on the calls before it.
    /// </summary>
    private static Task<JObject> Enter(TestClient client) =>
        client.Get("sp_score_attacks?kind_code=code_score_attack_0002&score_attack_code=code_score_attack_0002");

    /// <summary>
    /// leader_index has to point at the place where the unit stands, which is the second of the
    /// four.
    /// </summary>
    private static object Party(string unit) =>
        new
        {
            kind = 1012,
            unit_codes = new[] { "", unit, "", "" },
            leader_info = new { leader_index = 1, selected_passive_ability_code = (string?)null },
            option_codes = new[] { Limit },
        };

    /// <summary>Moves the clock to the next day on which it is open.</summary>
    private static void Open(TestServer test)
    {
        // Loads the rows anew for each day, because Samples.On builds them for a given date. The
        // clock moves by whole days and so keeps its time of day, and it stays put if the event is
        // already open. The loop counts on such a day lying ahead.
        while (
            !Samples
                .On(test.Time.GetUtcNow().Date)
                .Get("score_attack_masters", "code_score_attack_0002")
                .IsOpen(test.Time.GetUtcNow().DateTime)
        )
            test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
    }
}
