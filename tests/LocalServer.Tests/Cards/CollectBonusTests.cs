/*
 * Follows one card collection from the gift of its cards to its effect in battle. HP and party
 * power are measured before the reward is taken and again after it and a new login, so the order
 * of these steps carries the test.
 */
using LocalServer.Duels;
using LocalServer.Rankings;
using LocalServer.Rewards;

namespace LocalServer.Tests.Cards;

public class CollectBonusTests
{
    /// <summary>Three different cards bring 0.50 % HP and SP. It counts from when it is taken, and once.</summary>
    [Fact]
    public async Task A_collection_makes_fighters_stronger_once_its_reward_is_taken()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        foreach (var card in (string[])["0001", "0002", "0003"])
            await test.Act(client, call => Rewarding.Give(call, "code_item_1140_" + card, 1));
        await client.LogIn("device");
        Assert.Empty(client.Player["memorial_collect_bonus"]!);
        Assert.Empty(await client.List("memorial_cards/memorial_collect_bonus_attribute"));
        var before = await Hp();
        // Single holds only if the three ways of reckoning power agree, as equal numbers fall
        // together in the set.
        var power = Assert.Single(await Powers());

        await client.Post("achievements/complete_all", new { category = 9 });
        // The second claim must add nothing; counted twice, the bonus would read 1.00.
        await client.Post("achievements/complete_all", new { category = 9 });

        Assert.Equal(
            ["hp 0.50", "mp 0.50"],
            (await client.List("memorial_cards/memorial_collect_bonus_attribute")).Select(bonus => $"{bonus[0]} {bonus[1]}")
        );
        await client.LogIn("device");
        // The total is told in hundredths of a percent: 50 is 0.50 %, the 0.005 used below.
        Assert.Equal(50, (int)client.Player["memorial_collect_bonus"]!["total_hp"]!);
        // The bonus is reckoned from HP without weapons and then added to the full HP. With 1,250
        // of its own, a fighter gains 6.25, rounded to 6.
        Assert.Equal(before.Full + (int)Math.Round(before.Own * 0.005), (await Hp()).Full);
        Assert.True(Assert.Single(await Powers()) > power);

        // Whoever tells how strong his party is tells the same.
        Task<HashSet<int>> Powers() => test.Act(client, call =>
            {
                var (player, party) = (call.Player, RankedParty.Usual(call, call.Player)!);
                return new HashSet<int> { Strength.Of(call, player), (int)party["power"]!, Rivals.Power(call, player) };
            });

        // Begins a battle only to read the first fighter's HP from the answer; no report is handed
        // in.
        async Task<(int Full, int Own)> Hp()
        {
            var unitIds = client.Party;
            var start = await client.Post(
                "battles/start",
                new
                {
                    code = "code_quest_main_0101_20",
                    party_kind = 0,
                    unit_ids = unitIds,
                }
            );
            var fighter = start["local_battle"]!["player_data"]!["party_units"]![0]!;
            return ((int)fighter["max_hp"]!, (int)fighter["max_hp_without_weapons"]!);
        }
    }
}
