/*
 * Plays score attacks on a test server, from the single fight to the end of a term with its
 * classes, coins, crowns and rankings. Fight sends what Order builds, has the battle fought in the
 * hall and returns the score part of the result; Stand skips the fighting and writes class and
 * score into the member's record. Days and terms pass by advancing test.Time, and a login
 * afterwards brings the news of a finished term. Tests that read client.Player log in again first,
 * so that they see the state after their last step.
 */
using LocalServer.Items;
using LocalServer.Presents;
using LocalServer.ScoreAttacks;
using LocalServer.Tests.Battles;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.ScoreAttacks;

public class ScoreAttackTests
{
    private const string Coin = "code_item_0010_0006";

    [Fact]
    public async Task A_victory_brings_points_and_more_for_what_one_takes_upon_oneself()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var plain = await Fight(test, client);
        Assert.True((int)plain["final_score"]! > 0);
        Assert.True((bool)plain["updatedPoint"]!);
        var harder = await Fight(test, client, "code_score_option_0001_18", "code_score_option_0001_10");
        Assert.Equal(1.43, (double)harder["total_score_rate"]!);
        // The first order is refused for one option by itself, the second for two options
        // together. The third has four fighters where three are the most, and there the wording is
        // checked as well.
        await client.Refused("battles/start", Order(client, 3, "code_score_option_0001_05"));
        await client.Refused("battles/start", Order(client, 3, "code_score_option_0001_01", "code_score_option_0001_02"));
        Assert.Contains("三人まで", await client.Refused("battles/start", Order(client, 4)));
    }

    [Fact]
    public async Task A_quest_brings_its_finds_once_a_day_and_later_without_a_fight()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Before the first victory there is no quest whose finds could be fetched without a fight.
        Assert.Equal("未受取の報酬があるクエストがありません", await client.Refused("score_attacks/skip"));
        var first = await Fight(test, client);
        Assert.Contains(Coin, Codes(first["reward_items"]!));
        Assert.Equal(1, (int)Assert.Single(first["completed_quests"]!)["daily_count"]!);
        // The second victory of the same day still counts as one but brings no finds, and with
        // nothing left to fetch skipable is false.
        Assert.Empty((await Fight(test, client))["reward_items"]!);
        await client.LogIn("device");
        Assert.False((bool)client.Player["score_attack_member"]!["skipable"]!);

        test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        await client.LogIn("device");
        Assert.True((bool)client.Player["score_attack_member"]!["skipable"]!);
        // Today's victory takes nothing from the other quests.
        await test.Act(client, static call => ScoreTerm.Open(call)!.Member().MaxDifficulty = 2);
        // With MaxDifficulty at 2 there is more to fetch than the quest just fought. The coin
        // therefore comes twice on this day, once by the fight and once by the skip; after that
        // the skip is refused and another victory brings nothing.
        Assert.Contains(Coin, Codes((await Fight(test, client))["reward_items"]!));
        Assert.True((bool)(await client.Get("score_attacks/borders"))["skipable"]!);
        Assert.Contains(Coin, Codes((await client.Ask("score_attacks/skip")).Expect()));
        Assert.False((bool)(await client.Get("score_attacks/borders"))["skipable"]!);
        await client.Refused("score_attacks/skip");
        Assert.Empty((await Fight(test, client))["reward_items"]!);
    }

    /// <summary>By the same lines that the player sees from the first day on.</summary>
    [Theory]
    [InlineData(1, "highest_border", 0, 3)]
    [InlineData(1, "higher_border", 0, 2)]
    [InlineData(1, "higher_border", -1, 1)]
    [InlineData(3, "keep_border", 0, 3)]
    [InlineData(3, "keep_border", -1, 2)]
    public async Task A_term_ends_in_the_class_that_its_lines_promise(int from, string line, int beside, int to)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The lines depend on the class, so the player is put into it with a token score before
        // they are asked for. Only then can the score be set on the line or one point beside it.
        // From class 1, the higher line itself leads to 2 and one point less stays at 1; from
        // class 3, one point below the keeping line leads down to 2.
        await Stand(test, client, from, 1);
        var score = (int)(await client.Get("score_attacks/borders"))[line]! + beside;
        await Stand(test, client, from, score);
        test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        // Taking beside off again gives the line as it was read on the first day; a day later it
        // must not have moved.
        Assert.Equal(score - beside, (int)(await client.Get("score_attacks/borders"))[line]!);
        var coins = await Coins(test, client);

        // With the day already passed this makes sixteen, enough for the term to be over at the
        // next login.
        test.Time.Advance(TimeSpan.FromDays(15).TotalSeconds);
        var told = (await client.LogIn("device"))["score_attack_login_result"]!;

        // Coins for the score come from whole division: a score of 4,999 would bring 49. Those for
        // the class are added on top and are not part of coin_num, so a player who ends in class 3
        // gets 30 more.
        Assert.Equal((from, to, score / 100), ((int)told["from"]!, (int)told["to"]!, (int)told["coin_num"]!));
        // Ten a class for coming.
        Assert.Equal(coins + score / 100 + 10 * to, await Coins(test, client));
        Assert.Equal((to, 0), ((int)client.Player["score_attack_member"]!["grade"]!, (int)client.Player["score_attack_member"]!["score"]!));
        test.Time.Advance(60);
        // A finished term is told and paid once; the next login must neither repeat the news nor
        // add coins.
        Assert.Empty((await client.LogIn("device"))["score_attack_login_result"]!);
        Assert.Equal(coins + score / 100 + 10 * to, await Coins(test, client));
    }

    /// <summary>Logins enrol a player long before he fights.</summary>
    [Fact]
    public async Task The_lowest_class_is_paid_for_after_the_first_term_with_a_fight()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Lets a whole term go by without a fight. The login then enrols the player in the next
        // one, where a score of 1 stands for having fought.
        test.Time.Advance(TimeSpan.FromDays(16).TotalSeconds);
        await client.LogIn("device");
        await test.Act(client, static call => ScoreTerm.Open(call)!.Member().Score = 1);
        test.Time.Advance(TimeSpan.FromDays(16).TotalSeconds);
        Assert.Equal(20, await Settle());
        Assert.Equal(0, await Settle());

        // As older games have left it.
        await test.Act(client, static call =>
            call.Records.Of<ScoreMember>(call.Player.Id).Single(static member => member.ToldAt is not null).HighestGrade = 1
        );
        // Single has also made sure that just one term has been told so far. With HighestGrade
        // back at 1 the first call makes up for the lowest class by a present of 20, and the
        // second must not send another.
        await Settle();
        await Settle();
        var forgotten = await test.Act(client, static call =>
            call.Records.Of<Present>(call.Player.Id).Where(static present => present.Subject.StartsWith("ことば比べ")).ToList()
        );
        Assert.Equal(20, Assert.Single(forgotten).AttachNum);

        // Returns what one settlement adds to FreePower, so a repeated call that pays nothing
        // gives 0.
        Task<int> Settle() => test.Act(client, static call =>
            {
                var before = call.Player.FreePower;
                TermEnd.Settle(call);
                return call.Player.FreePower - before;
            });
    }

    [Fact]
    public async Task A_crown_is_worn_wherever_others_see_its_player()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Stand touches the member's record alone. The ranking's board is kept apart from it and
        // has to be raised to the same score for class 1, or the player would have no place there.
        await Stand(test, client, 1, 9_999_999);
        await test.Act(client, static call => LocalServer.Rankings.Standing.Raise(call, ScoreTerm.Open(call)!.Ranking(1).Board, 9_999_999));
        test.Time.Advance(TimeSpan.FromDays(16).TotalSeconds);
        await client.LogIn("device");
        // Gives the player a place in a tower's ranking too, so that the crown can be looked for
        // in a list that has nothing to do with score attacks.
        await test.Act(client, call => LocalServer.Rankings.TowerRanking.Note(call, "code_tower_0004", 5));

        int own = (int)client.Player["score_attack_crown_kind"]!;
        Assert.Equal(3, own);
        Assert.Equal(
            own,
            (int)(await client.Get("rankings?kind=1&kind_code=code_tower_0004"))["self_ranking"]!["score_attack_crown_kind"]!
        );
        // Copies the public profile through Json, so that the crown is checked under the name by
        // which it is sent.
        var seen = await test.Act(client, call => LocalServer.Storage.Json.Copy(LocalServer.Players.Profile.Public(call.Player)));
        Assert.Equal(own, (int)seen["score_attack_crown_kind"]!);
    }

    [Fact]
    public async Task Every_class_has_its_ranking_and_who_has_never_fought_has_nothing_to_hear()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        test.Time.Advance(TimeSpan.FromDays(8).TotalSeconds);
        await client.LogIn("device");
        var own = await Fight(test, client);
        var (term, mostMembers) = await test.Act(client, call =>
            (ScoreTerm.Open(call)!.Row.Text("code"), ScoreTerm.Open(call)!.Rules.MostMembers)
        );
        for (var grade = 1; grade <= 5; grade++)
        {
            var ranking = await client.Get($"rankings?kind=11&kind_code={term}&category={grade}");
            Assert.InRange(ranking["rankings"]!.Count(), 8, 13);
            Assert.All(ranking["rankings"]!, place => Assert.InRange(Samples.RankedCodes(place).Count, 1, mostMembers));
            // The power shown for a place must be that of its first party.
            Assert.All(ranking["rankings"]!, place => Assert.Equal((int)place["parties"]![0]!["power"]!, (int)place["ranker_power"]!));
            // The player fought in class 1, so his score is looked for in that ranking. Both sides
            // are read as text, which makes a number and a string in the JSON compare alike.
            if (grade == 1)
                Assert.Equal((string?)own["final_score"], (string?)ranking["self_ranking"]!["value"]);
        }
        // This player logs in while the term runs but does not fight, so its end has no result for
        // him.
        using var idle = await test.LogIn("idle");
        test.Time.Advance(TimeSpan.FromDays(15).TotalSeconds);
        Assert.Empty((await idle.LogIn("idle"))["score_attack_login_result"]!);
    }

    private static async Task Stand(TestServer test, TestClient client, int grade, int score) => await test.Act(client, call =>
        {
            // HighestGrade is put at 5, the last class, so that no class which these tests reach
            // lies above it.
            var member = ScoreTerm.Open(call)!.Member();
            (member.Grade, member.Score, member.HighestGrade) = (grade, score, 5);
        });

    private static Task<int> Coins(TestServer test, TestClient client) => test.Act(client, call => Inventory.Count(call, Coin));

    /// <summary>
    /// A reward without an item gives null instead of failing, so that the others can still be
    /// searched.
    /// </summary>
    private static IEnumerable<string?> Codes(JToken rewards) => rewards.Select(reward => (string?)reward["item"]?["item_code"]);

    private static async Task<JToken> Fight(TestServer test, TestClient client, params string[] options)
    {
        var result = await client.FightInHall(test, await client.Post("battles/start", Order(client, 3, options)));
        // Callers rely on a victory, so a lost fight fails here. The battle's ordinary reward has
        // to be empty, because the finds are listed in the score attack's own result.
        Assert.True((bool)result["won"]!);
        Assert.Empty(result["reward"]!["items"]!);
        return result["score_attack_result"]!;
    }

    /// <summary>The easiest quest of the term that runs.</summary>
    private static object Order(TestClient client, int fighters, params string[] options) =>
        new
        {
            code = "code_score_attack_battle_0001_02_01",
            party_kind = 10,
            unit_ids = client.State["units"]!.Take(fighters).Select(unit => (int)unit["id"]!),
            option_codes = options,
        };
}
