/*
 * Checks how heights reached in a tower become a ranking, against a server that each test starts
 * for itself. Heights come in through a climb or TowerRanking.Note inside test.Act, or are written
 * straight into library.db, and are read back with the rankings requests. A board belongs to a
 * term, numbered by count: the common tower's ends after a week, the event tower's lasts longer.
 * Whoever edits the file has to keep to the order Stop, Change, Restart and a new LogIn.
 */
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Towers;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Rankings;

public class RankingTests
{
    private const string Tower = "code_tower_0001";
    /// <summary>
    /// Without a count this asks for the term in which the test clock stands; with one added it
    /// asks for the term of that number.
    /// </summary>
    private const string Path = $"rankings?kind=1&kind_code={Tower}";
    private const string EventTower = "code_tower_0002";
    private const string EventPath = $"rankings?kind=1&kind_code={EventTower}";
    /// <summary>
    /// In seconds, as the test clock counts: a week is 7 * 86,400 = 604,800.
    /// </summary>
    private const int Day = 24 * 3600;

    [Fact]
    public async Task A_player_has_a_place_once_he_has_climbed_and_keeps_it_in_the_week_after()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Empty((await client.Get(Path))["self_ranking"]!);

        await test.Act(client, call =>
        {
            // Two steps up, a reset and one step more: the last climb ends at 1, but the ranking
            // has to show the best, which is 2.
            var climb = new Climb(call, Tower);
            climb.Advance();
            climb.Advance();
            climb.Reset();
            climb.Advance();
        });
        var now = await client.Get(Path);
        Assert.Equal("2", (string?)now["self_ranking"]!["value"]);
        var reached = now["rankings"]!.Select(static place => int.Parse((string)place["value"]!)).ToList();
        Assert.Equal(reached.OrderDescending(), reached);

        test.Time.Advance(7 * Day);
        var next = await client.Get(Path);
        Assert.Equal((int)now["count"]! + 1, (int)next["count"]!);
        Assert.Empty(next["self_ranking"]!);
        Assert.Equal("2", (string?)(await client.Get($"{Path}&count={now["count"]}"))["self_ranking"]!["value"]);
    }

    [Fact]
    public async Task An_events_tower_is_ranked_as_long_as_its_event_goes_on()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => TowerRanking.Note(call, EventTower, 9));
        // A week would begin a new term for the common tower. Here the 4 still falls into the term
        // of the 9 and must not replace it.
        test.Time.Advance(7 * Day);
        await test.Act(client, call => TowerRanking.Note(call, EventTower, 4));

        var now = await client.Get(EventPath);
        Assert.Equal("9", (string?)now["self_ranking"]!["value"]);
        // Only this player has noted a height, so the server itself fills in the others, at least
        // 50 of them.
        Assert.True(now["rankings"]!.Count() > 50, "Nobody else has climbed.");

        test.Time.Advance(31 * Day);
        var next = await client.Get(EventPath);
        Assert.Equal((int)now["count"]! + 1, (int)next["count"]!);
        Assert.Empty(next["self_ranking"]!);
    }

    [Fact]
    public async Task Players_and_residents_stand_in_one_order_wherever_one_looks_at_it()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // Others who have come between the residents, some of them as far as the player.
            foreach (var (index, height) in new[] { 30, 9, 8, 8, 8, 8, 3, 1 }.Index())
            {
                // Note writes for whoever the call stands for. The call takes on each newcomer in
                // turn and must return to the client's player before his own 8, or the last
                // newcomer would get it.
                call.Become(call.Records.Add(Anyone(index)));
                TowerRanking.Note(call, Tower, height);
            }
            call.Become(call.Records.Find<Player>(client.PlayerId)!);
            TowerRanking.Note(call, Tower, 8);
        });

        var result = (await client.Get($"rankings/multiple_ranking?kind=1&kind_code={Tower}&previous_kind_code=-1"))["present"]!;

        var places = result["rankings"]!.ToList();
        // Equal heights share no rank: the four newcomers with 8 and the player with his 8 take
        // five different ones, without a gap.
        Assert.Equal(Enumerable.Range(1, places.Count), places.Select(place => (int)place["rank"]!));
        var own = places.FindIndex(place => (int)place["ranker_id"]! == client.PlayerId);
        Assert.Equal(places[own], result["self_ranking"], JToken.EqualityComparer);
        // Ten places before him, his own and ten after: at index 25 he would see 15 to 35. Skip
        // takes a negative count as 0, so this holds only if at least ten stand before him.
        Assert.Equal(places.Skip(own - 10).Take(21), result["self_rankings"]!, JToken.EqualityComparer);
    }

    [Fact]
    public async Task A_hundred_thousand_players_keep_nobody_waiting()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call => TowerRanking.Note(call, Tower, 12));
        await test.Stop();
        // Copies the newest record under 100,000 keys with heights from 0 to 29: n = 75 goes to
        // player 1015 with 15. The height noted above is the pattern, without which nothing would
        // be added, and the JOIN leaves out rows whose player does not exist.
        Change(
            test,
            """
            WITH RECURSIVE others(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM others WHERE n < 100000)
            INSERT INTO place (player_id, key, record)
            SELECT player.id, 'other ' || n, json_set(place.record, '$.value', n % 30) FROM others, (SELECT record FROM place ORDER BY id DESC LIMIT 1) AS place
                JOIN player ON player.id = 1000 + n % 60;
            """
        );
        await test.Restart();
        using var again = await test.LogIn();

        // This first reading bears what is made only once after a start. The second is measured,
        // and 5,000,000 bytes leave it 50 for each of the 100,000 places.
        await again.Get(Path);
        var before = await Allocated();
        await again.Get(Path);
        // Whoever reads them all makes a hundred thousand records. Time would tell the same, but not on a busy machine.
        Assert.InRange(await Allocated() - before, 1, 5_000_000);

        // The counter belongs to one thread, so it is read where the database does its work. On
        // the test's own thread it would miss what is allocated there.
        Task<long> Allocated() => test.Server.World.Database.Run(static _ => GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public async Task What_was_climbed_in_an_older_game_still_counts()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var term = TowerTerms.Begin(test.Server.World.Masters, test.Server.World.Now);
        await test.Stop();
        // Puts the file into the form of version 2, with the height as position in tower_mark and
        // no place table; the restart has to bring the 7 to where the ranking reads it. The mark
        // lies in the running term, since no count is asked for. With $$ only double braces are
        // filled in, and those of the JSON stay.
        Change(
            test,
            $$"""
            DROP TABLE IF EXISTS place;
            CREATE TABLE tower_mark (id INTEGER PRIMARY KEY AUTOINCREMENT, player_id INTEGER NOT NULL, key TEXT UNIQUE, record TEXT NOT NULL);
            CREATE INDEX tower_mark_of_player ON tower_mark (player_id);
            INSERT INTO tower_mark (player_id, key, record) VALUES ({{client.PlayerId}}, '{{client.PlayerId}} {{Tower}} {{term:yyyyMMdd}}',
                '{"tower_code":"{{Tower}}","term":"{{term:yyyy/MM/dd HH:mm:ss}}","position":7,"reached_at":"{{term:yyyy/MM/dd HH:mm:ss}}"}');
            PRAGMA user_version=2;
            """
        );
        await test.Restart();
        using var again = await test.LogIn();

        Assert.Equal("7", (string?)(await again.Get(Path))["self_ranking"]!["value"]);
        await test.Act(again, call => TowerRanking.Note(call, Tower, 9));
        Assert.Equal("9", (string?)(await again.Get(Path))["self_ranking"]!["value"]);
    }

    [Fact]
    public async Task Of_the_weeks_in_an_events_tower_the_best_one_counts()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Stop();
        var week = TowerTerms.Begin(test.Server.World.Masters, test.Server.World.Now);
        // One row for each week, which the restart has to join into one place for the event. The
        // 30 lies in the older week, so keeping the newest row would show 12.
        Change(
            test,
            string.Concat(
                new[] { (week.AddDays(-7), 30), (week, 12) }.Select(reached =>
                    $$"""
                        INSERT INTO place (player_id, key, record)
                        VALUES ({{client.PlayerId}}, '{{client.PlayerId}} {{EventTower}} {{reached.Item1:yyyyMMdd}}', json_object(
                            'board', '{{EventTower}} {{reached.Item1:yyyyMMdd}}', 'value', {{reached.Item2}}, 'at', '{{reached.Item1.AddDays(
                            5
                        ):yyyy/MM/dd HH:mm:ss}}'));
                        """
                )
            ) + "PRAGMA user_version=5;"
        );
        await test.Restart();
        using var again = await test.LogIn();

        Assert.Equal("30", (string?)(await again.Get(EventPath))["self_ranking"]!["value"]);
    }

    private static Player Anyone(int index) =>
        new()
        {
            Name = $"だれか{index}",
            DisplayId = $"{index}",
            PlayerCh = "",
            PlayerBattleCh = "",
            PlayerPrivateChatCh = "",
        };

    /// <summary>Changes the file of a server that has ended.</summary>
    private static void Change(TestServer test, string sql)
    {
        // Without pooling, disposing of the connection closes the file, and nothing here holds it
        // when the server starts again. System.IO.Path is written out because the constant Path
        // hides it in this class.
        using var connection = new SqliteConnection($"Data Source={System.IO.Path.Combine(test.Folder, "library.db")};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
