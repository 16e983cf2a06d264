using LocalServer.Duels;
using LocalServer.Quests;
using LocalServer.Requests;
using LocalServer.Towers;

namespace LocalServer.Tests.Parties;

/// <summary>What parties may cost is decided by the server as the party screen shows it.</summary>
public class CostLimitTests
{
    private const int Rank = 10;
    private const int OfRank = 62;

    public static TheoryData<string, Func<Call, int>, int> Limits =>
        new()
        {
            { "a quest", call => new QuestEncounter().RulesOf(call, "code_quest_main_0101_40").MostCost, OfRank },
            { "a season of the arena", call => new DuelEncounter().RulesOf(call, "code_pvp_0003").MostCost, 90 },
            { "a tower without a rule on cost", call => OfTower(call, ""), OfRank },
            { "a tower whose rule allows more than the rank", call => OfTower(call, "code_tower_rule_choice_0001"), 60 },
        };

    [Theory]
    [MemberData(nameof(Limits), DisableDiscoveryEnumeration = true)]
    public async Task A_season_s_and_a_tower_s_limit_stand_in_place_of_the_rank_s(string battle, Func<Call, int> limitOf, int limit)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var found = await test.Act(client, call =>
        {
            call.Player.Rank = Rank;
            return limitOf(call);
        });
        Assert.True(limit == found, $"{battle}: {found}, not {limit}");
    }

    private static int OfTower(Call call, string rule)
    {
        var run = new Climb(call, "code_tower_0004").Run;
        run.RuleChoiceCode = rule;
        return new TowerEncounter().RulesOf(call, run.CurrentStepCode).MostCost;
    }
}
