/*
 * Compares the cost limits that encounters report with those in the rank's row, and checks that
 * saving a defence keeps to the latter. The theory takes a function for each kind of battle and
 * runs it on the server inside test.Act, where the player's rank has just been set. The guards
 * test goes through the client's request and then reads the stored parties back.
 */
using LocalServer.Duels;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Towers;
using LocalServer.Units;

namespace LocalServer.Tests.Parties;

/// <summary>What parties may cost is decided by the server as the party screen shows it.</summary>
public class CostLimitTests
{
    private const int Rank = 10;

    /// <summary>Null for what the rank allows.</summary>
    public static TheoryData<string, Func<Call, int>, int?> Limits =>
        new()
        {
            { "a quest", call => new QuestEncounter().RulesOf(call, "code_quest_main_0101_40").MostCost, null },
            { "a season of the arena", call => new DuelEncounter().RulesOf(call, "code_pvp_0003").MostCost, 90 },
            { "a tower without a rule on cost", call => OfTower(call, ""), null },
            { "a tower with a rule on cost", call => OfTower(call, "code_tower_rule_choice_0001"), 60 },
        };

    /// <summary>
    /// The cases hold delegates, which xUnit cannot serialize, so they are not enumerated when
    /// tests are discovered.
    /// </summary>
    [Theory]
    [MemberData(nameof(Limits), DisableDiscoveryEnumeration = true)]
    public async Task A_season_s_and_a_tower_s_limit_stand_in_place_of_the_rank_s(string battle, Func<Call, int> limitOf, int? limit)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var (found, ofRank) = await test.Act(client, call =>
        {
            // Has to be set before limitOf runs, since some of the limits follow from the rank.
            call.Player.Rank = Rank;
            return (limitOf(call), Ranks.Row(Rank, call.Masters).Number("max_unit_cost"));
        });
        // A case without a number of its own expects the rank's max_unit_cost.
        Assert.True((limit ?? ofRank) == found, $"{battle}: {found}, not {limit ?? ofRank}");
    }

    /// <summary>Nobody sets out with those who guard the house: they are asked for it when they are posted.</summary>
    [Fact]
    public async Task Guards_keep_to_the_limit_of_the_rank()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var units = await test.Act(client, static call =>
        {
            call.Player.Rank = Rank;
            // The dearest come first, so that twelve of them surely go over the limit while four
            // still fit.
            return call
                .Records.Of<Unit>(call.Player.Id)
                .OrderByDescending(unit => Fighters.Cost(unit, call.Masters))
                .Select(static unit => unit.Id)
                .ToList();
        });

        Assert.Contains("コストオーバー", await client.Refused("parties/set_parties", Guards(12)));
        await client.Post("parties/set_parties", Guards(4));
        // The next four take the place of the first: the check below finds units 4 to 7 and nobody
        // else.
        await client.Post("parties/set_parties", Guards(4, from: 4));

        var guards = await test.Act(client, static call => Rivals.Parties(call, call.Player.Id).SelectMany(static party => party.UnitIds));
        Assert.Equal(units[4..8], guards);

        // Units go as one flat list, and each full party in it needs a leader entry: with four
        // seats to a party, twelve units make three.
        object Guards(int count, int from = 0) =>
            new
            {
                kind = (int)PartyKind.DuelDefence,
                groups = units.GetRange(from, count),
                leaders = Enumerable.Repeat(new { leader_index = 0 }, count / Layout.Places),
            };
    }

    /// <summary>
    /// The rule is put straight on the run of a new climb, and the limit is then asked for the step
    /// where that run stands.
    /// </summary>
    private static int OfTower(Call call, string rule)
    {
        var run = new Climb(call, "code_tower_0004").Run;
        run.RuleChoiceCode = rule;
        return new TowerEncounter().RulesOf(call, run.CurrentStepCode).MostCost;
    }
}
