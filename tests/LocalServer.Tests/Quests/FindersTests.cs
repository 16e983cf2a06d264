/*
 * Pins down what the fighters and weapons of a party add to the spoils of a quest. Each test
 * starts a server of its own, logs a client in and asks its questions inside test.Act, where the
 * call gives records, masters and player directly, so no battle has to be fought. Finders is built
 * anew from a list of unit ids for each question, and its answers hang on those ids, on the
 * weapons those units bear and on the time. A test that needs another date moves test.Time before
 * the Act that asks.
 */
using LocalServer.Quests;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Quests;

public class FindersTests
{
    private const string Becca = "code_unit_3311_01";
    private const string Umbrella = "code_weapon_3403_01";

    /// <summary>Who promises to find more does so, and nobody else.</summary>
    [Fact]
    public async Task A_campaigns_fighters_and_weapons_bring_one_more_of_its_things()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            var units = call.Records.Of<Unit>(client.PlayerId);
            var other = units.Find(static unit => unit.UnitCode != Becca)!;
            // The fighter joins only if the player does not have her yet, so the test holds
            // whichever units a ready player starts with.
            var becca = units.Find(static unit => unit.UnitCode == Becca)
                ?? Fighters.Join(call.Records, call.Masters, client.PlayerId, Becca, call.Now);
            Assert.Equal(1, new Finders(call, [becca.Id, other.Id]).More("code_item_1032_0001"));
            // The bonus belongs to single item codes: the same fighter brings one more of
            // 1032_0001 and none of 1032_0003.
            Assert.Equal(0, new Finders(call, [becca.Id]).More("code_item_1032_0003"));
            Assert.Equal(0, new Finders(call, [other.Id]).More("code_item_1032_0001"));
            var lost = call.Masters.Get("quest_masters", "code_quest_free_0102_01");
            Assert.True(new Finders(call, [becca.Id]).HaveFighterFor(lost));
            Assert.False(new Finders(call, [other.Id]).HaveFighterFor(lost));
        });
        // While the queue of lost things is open.
        test.Time.Advance(TimeSpan.FromDays(12).TotalSeconds);
        await test.Act(client, call =>
        {
            var bearer = call.Records.Of<Unit>(client.PlayerId)[0];
            // A weapon counts through its bearer, so UnitId has to be set before Finders is built.
            Armoury.Add(call, Umbrella, 1)[0].UnitId = bearer.Id;
            Assert.Equal(1, new Finders(call, [bearer.Id]).More("code_item_1033_0001"));
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Money_that_is_found_is_told_with_the_pay(bool isGuest)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // Gain both pays out and reports. The 500 must show up in the reply and as the
            // difference in the player's purse, and must not be listed among the items as well.
            int before = call.Player.Money;
            var gain = JObject.FromObject(new Spoils(call, call.Masters.Get("quest_masters", "code_quest_raid_0003"), isGuest).Gain([]));
            Assert.Equal((500, 500), ((int)gain["Money"]!, call.Player.Money - before));
            Assert.DoesNotContain(gain["Items"]!, static find =>
                (string?)find.SelectToken("RewardItem.Item.ItemCode") == "code_item_0000_0001"
            );
        });
    }

    [Fact]
    public async Task A_weapon_finds_more_to_the_end_of_a_battle_that_began_in_time()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            var end = call.Masters.Get("drop_bonus_masters", "code_drop_bonus_0001").Time("end_at")!.Value;
            // Leaves the clock 30 seconds past the end of the bonus. A battle begun one minute
            // before that moment started 30 seconds before the end, so it still counts, while
            // without BattleBegan the present time decides and HaveWeapon is false.
            test.Time.Advance((end - call.Now).TotalSeconds + 30);
        });

        await test.Act(client, call =>
        {
            var bearer = call.Records.Of<Unit>(call.Player.Id)[0];
            call.Records.Add(
                new Weapon
                {
                    PlayerId = call.Player.Id,
                    WeaponCode = "code_weapon_3402_01",
                    UnitId = bearer.Id,
                }
            );
            Assert.False(new Finders(call, [bearer.Id]).HaveWeapon);
            call.BattleBegan = call.Now.AddMinutes(-1);
            Assert.True(new Finders(call, [bearer.Id]).HaveWeapon);
        });
    }
}
