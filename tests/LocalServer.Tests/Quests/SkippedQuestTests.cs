/*
 * Holds the speed ticket, which clears a quest without a battle, to the daily limit, to the forces
 * a quest admits and to the counting of achievements. Each test calls Prepare first, which clears
 * the way up to the quest, hands out ten tickets and lets a day pass. Then it posts to
 * battles/use_speed_ticket with the body that Skip builds, and looks at the reply or the refusal.
 */
using LocalServer.Items;
using LocalServer.Quests;
using LocalServer.Tests.Battles;
using LocalServer.Units;

namespace LocalServer.Tests.Quests;

/// <summary>Whoever reads over a quest is held to what holds for those who fight it.</summary>
public class SkippedQuestTests
{
    /// <summary>It can be cleared twice a day.</summary>
    [Fact]
    public async Task A_battle_that_was_begun_does_not_come_on_top_of_the_day_s_last()
    {
        const string quest = "code_quest_free_0102_02";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Prepare(test, client, quest);
        // The battle must begin before the tickets are used: at that moment the day still has room
        // for it. The two skips then fill the day, so the limit has to be checked again at the
        // finish.
        var start = await client.Post(
            "battles/start",
            new
            {
                code = quest,
                party_kind = 0,
                unit_ids = client.Party,
            }
        );

        await client.Post("battles/use_speed_ticket", Skip(quest, 2, client.Party));

        await client.Refused("battles/finish", new { from_client = PlayedBattle.Report(test, start) });
        Assert.Contains("今日は", await client.Refused("battles/use_speed_ticket", Skip(quest, 1, client.Party)));
    }

    [Fact]
    public async Task Only_the_forces_go_that_may_go_there()
    {
        const string quest = "code_quest_free_0102_03";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Prepare(test, client, quest);
        var (allowed, other) = await test.Act(client, static call =>
        {
            // Splits the units by whether their force is 1 or 3. First throws if either side is
            // empty, so the player needs at least one unit of each.
            var units = call
                .Records.Of<Unit>(call.Player.Id)
                .ToLookup(unit => Fighters.Force(unit, call.Masters) is 1 or 3, unit => unit.Id);
            return (units[true].First(), units[false].First());
        });

        // One unit that may not go spoils the whole party. The same request without it succeeds,
        // so the refusal was owed to that unit and not to the quest or the tickets.
        Assert.Contains("行けない闘士", await client.Refused("battles/use_speed_ticket", Skip(quest, 1, allowed, other)));
        await client.Post("battles/use_speed_ticket", Skip(quest, 1, allowed));
    }

    /// <summary>They are quests cleared and beasts beaten, too.</summary>
    [Fact]
    public async Task Battles_that_are_skipped_are_battles_won()
    {
        const string quest = "code_quest_free_0102_02";
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await Prepare(test, client, quest);

        var reply = await client.Post("battles/use_speed_ticket", Skip(quest, 2, client.Party));

        // Two skips in one request count as two victories, not as one request.
        var ofToday = reply["updated_achievements"]!.Single(static goal => (string?)goal["achievement_code"] == "code_achievement_0040");
        Assert.Equal(2, (int)ofToday["kind_amount"]!);
    }

    /// <summary>He has cleared it yesterday, and has all that it takes.</summary>
    private static async Task Prepare(TestServer test, TestClient client, string quest)
    {
        await test.Act(client, call =>
        {
            // The day has to pass after the clearing, or those clears could take up some of the
            // two that the quest allows today. The login comes last, so that the client knows its
            // new state.
            new Journey(call).ClearUpTo(quest);
            Inventory.Put(call.Records, call.Player.Id, ItemCodes.SpeedTicket(call.Masters), 10, call.Now);
        });
        test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        await client.LogIn("device");
    }

    private static object Skip(string quest, int count, params int[] units) =>
        new
        {
            quest_code = quest,
            num = count,
            unit_ids = units,
        };
}
