/*
 * Checks that a player's data survives older file versions, wrong clocks, damaged files and a full
 * disk, by running a server on a folder and starting it again. The usual path is to play through a
 * client, stop the server, alter the database, its copy or the clock, restart, and log in to see
 * what is left. Change runs raw SQL on library.db and needs the server stopped; lowering
 * user_version there makes the next start treat the file as an older game's. Time in the game
 * moves only through test.Time, while the age of library.db.yesterday is set as a real file time.
 */
using System.IO.Compression;
using System.Text.RegularExpressions;
using LocalServer.Draws;
using LocalServer.Duels;
using LocalServer.Goals;
using LocalServer.Guilds;
using LocalServer.Payments;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Shops;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.WorldBosses;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Rules.Formulas;
using Rules.Masters;

namespace LocalServer.Tests.Storage;

/// <summary>What lies in the player's folder outlives clocks, disks and versions.</summary>
public class OldFilesTests
{
    /// <summary>
    /// What games left behind that wrote the first and the third kind of file: somebody has drawn, climbed, fought and ended the game. Beside
    /// it lies what their server told him that he had.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public async Task Whoever_played_an_older_game_goes_on_with_all_that_he_had(int version)
    {
        // The server is started and stopped only to get a folder of its own for the test. The
        // folder is then deleted, because extracting over files of the same name would throw and a
        // fresh database must not mix with the archived one.
        await using var test = await TestServer.Start();
        await test.Stop();
        Directory.Delete(test.Folder, recursive: true);
        await ZipFile.ExtractToDirectoryAsync(
            Path.Combine(GameFolder.Root, $"tests/LocalServer.Tests/Storage/games/{version}.zip"),
            test.Folder
        );
        await test.Restart();
        test.Time.Advance(600);

        using var client = await test.LogIn("old device");
        using var had = File.OpenText(Path.Combine(test.Folder, "had.json"));
        // Json.NET would otherwise turn texts that look like dates into date tokens, and the
        // comparison below would no longer see them as they were written.
        using var reader = new JsonTextReader(had) { DateParseHandling = DateParseHandling.None };
        // Lost walks the old state and reports what the new one lacks. Objects are compared field
        // by field, and fields that are only in the new state don't matter. An entry of a list
        // counts as kept if some entry of the new list covers it, whatever its place: [1, 2]
        // against [2, 1, 3] loses nothing, [1, 4] loses the 4. Anything else must be deeply equal,
        // so a field that is gone is reported with its path and old value.
        Assert.Empty(Lost(await JToken.ReadFromAsync(reader), client.State));
        var climbed = await client.Get("rankings?kind=1&kind_code=code_tower_0001");
        Assert.Equal("1", (string?)climbed["self_ranking"]!["value"]);
        await test.Server.World.Database.Run(records =>
            Assert.All(records.All<Resident>().ConvertAll(resident => records.Find<Player>(resident.PlayerId)!), static player =>
            {
                // Residents have player records of their own, found through PlayerId; these must
                // have a group from 1 to 4 after the upgrade.
                Assert.InRange(player.Group, 1, 4);
                // The guild name must be some text followed by a full-width bracket with 図書館の住人・
                // and a further name in it. Since [^／]+ forbids the full-width slash, a name with
                // several parts still joined by slashes would fail.
                Assert.Matches("^[^／]+（図書館の住人・[^／]+）$", player.GuildName);
            })
        );
    }

    /// <summary>Also whoever has joined in the middle of it: nobody had told him that he must help.</summary>
    [Fact]
    public async Task Whoever_hunts_while_the_game_becomes_a_newer_one_has_his_part()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var member = await test.LogIn("member");
        await Guilds.GuildTests.Found(owner, "早寝の会");
        await owner.Get("huntings");
        test.Time.Advance(60);
        // The hunt is taken out before the restart, because its id, hit points and barrier are
        // needed for the blow that is struck afterwards.
        var hunt = await test.Act(owner, static call => Hunting.Of(call).Hunt);
        await member.Post($"guilds/{hunt.GuildId}/join");
        await test.Stop();
        // Makes the file look like one of version 14: the two fields are cut out of the stored
        // JSON, and the lower user_version lets the next start fill in what is missing. Both
        // belong together, as without the version the start would have no reason to touch the
        // hunt.
        Change(test, "UPDATE hunt SET record = json_remove(record, '$.begun_at', '$.helpers'); PRAGMA user_version = 14");
        await test.Restart();

        await test.Act(owner, call =>
        {
            // The status is set by hand so that the test does not depend on the phase the hunt is
            // in after the restart. One blow as large as all hit points and the barrier then ends
            // it.
            Hunting.Of(call).Hunt.Status = HuntStatus.Hunting;
            Hunting.Of(call).Strike(hunt.Id, hunt.Hp, hunt.BarrierHp);
        });

        // The member joined but never struck, so a present for the alliance's hunt can reach him
        // only if the upgrade counted him among those who take part.
        Assert.Contains((await member.Get("present_boxes"))["receivable_present_boxes"]!, static present =>
            ((string)present["subject"]!).StartsWith("同盟の討伐", StringComparison.Ordinal)
        );
    }

    /// <summary>He had not looked yet, and nobody had noted that the spoils are his.</summary>
    [Fact]
    public async Task Whose_beast_fell_before_the_game_became_a_newer_one_hears_of_it()
    {
        await using var test = await TestServer.Start();
        using var owner = await test.LogIn("owner");
        using var late = await test.LogIn("late");
        await Guilds.GuildTests.Found(owner, "早寝の会");
        await owner.Get("huntings");
        test.Time.Advance(60);
        var hunt = await test.Act(owner, static call => Hunting.Of(call).Hunt);
        await late.Post($"guilds/{hunt.GuildId}/join");
        // The latecomer looks at the hunt while the beast still stands and never strikes it. The
        // owner strikes below and does not look again before the restart, so the two should hear
        // different things afterwards.
        await late.Get("huntings");
        await test.Act(owner, call =>
        {
            Hunting.Of(call).Hunt.Status = HuntStatus.Hunting;
            Hunting.Of(call).Strike(hunt.Id, hunt.Hp, hunt.BarrierHp);
        });
        await test.Stop();
        // Without shared_hunt_at and with version 15, the file no longer says whose spoils are
        // waiting, and the start has to work it out from the other records.
        Change(test, "UPDATE player SET record = json_remove(record, '$.shared_hunt_at'); PRAGMA user_version = 15");
        await test.Restart();

        // The owner, who struck the beast, still has to be shown that it was hunted; the latecomer
        // gets 0, with nothing to be shown.
        Assert.Equal((int)HuntStatus.Hunted, (int)(await owner.Get("huntings"))["next_status"]!);
        Assert.Equal(0, (int)(await late.Get("huntings"))["next_status"]!);
    }

    [Fact]
    public async Task What_an_alliance_asks_for_again_and_again_moves_on_in_a_newer_game()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // Stores one rewarded goal for each master row of the three alliance kinds and keeps its
        // id with what is expected of it. The ToList must run inside this call: LINQ is lazy, so
        // the records would otherwise be added only when the list is walked, after the call is
        // over, and again on each further walk.
        var goals = await test.Act(client, static call => call.Masters.All("achievement_masters")
                .Where(static row =>
                    (GoalKind)row.Number("kind") is GoalKind.ClanSpecials or GoalKind.ClanRaidEnemies or GoalKind.ClanRaids
                )
                .Select(row =>
                    call.Records.Add(
                        new Goal
                        {
                            PlayerId = call.Player.Id,
                            AchievementCode = row.Text("code"),
                            Status = GoalStatus.Rewarded,
                            KindAmount = row.Number("kind_amount"),
                            CountedAt = call.Now,
                        }
                    )
                )
                .Select(goal =>
                    (
                        goal.Id,
                        BeginsAnew: (GoalKind)call.Masters.Get("achievement_masters", goal.AchievementCode).Number("kind")
                            != GoalKind.ClanRaids
                    )
                )
                .ToList());
        await test.Stop();
        // Nothing in the records is changed here, since goals that are already rewarded are just
        // what the step after version 15 has to deal with.
        Change(test, "PRAGMA user_version = 15");
        await test.Restart();

        // Goals of the kinds ClanSpecials and ClanRaidEnemies must be open again, while those of
        // ClanRaids stay rewarded. The records are looked up by id, as the restarted server reads
        // them anew from the file.
        await test.Act(client, call =>
            Assert.All(goals, goal =>
                Assert.Equal(goal.BeginsAnew ? GoalStatus.Open : GoalStatus.Rewarded, call.Records.Find<Goal>(goal.Id)!.Status)
            )
        );
    }

    /// <summary>Three books once led to the second level and five more to the third.</summary>
    [Fact]
    public async Task Skills_keep_their_levels_now_that_one_book_is_worth_a_whole_one()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        await test.Act(client, call =>
        {
            // Builds a skill as the old count would have it: 3 + 5 = 8 books reach the third
            // level, and 7 more lie on top, 15 in all. Exp is overwritten after Raise because
            // Raise counts by the present rule.
            var skill = FirstSkill(call);
            Skills.Raise([skill], 2, call.Masters);
            skill.Exp = 3 + 5 + 7;
        });
        await test.Stop();
        Change(test, "PRAGMA user_version = 17");
        await test.Restart();

        await test.Act(client, call =>
        {
            var skill = FirstSkill(call);
            // The level is asked for in two ways that must agree: Row goes by the skill, LevelOf
            // by its Exp alone. If the upgrade left Exp at 15, the second would be read by the new
            // rule, where one book is worth a whole level.
            Assert.Equal((3, 3), (Skills.Row(skill, call.Masters).Number("level"), Skills.LevelOf(skill.Exp, call.Masters)));
        });

        // Looked up anew in each call, because the skill from before the restart is an object of
        // the stopped server. It needs a new player to have a unit with an active ability.
        static Skill FirstSkill(Call call) => call.Records.Of<Unit>(call.Player.Id)[0].ActiveAbilities[0];
    }

    /// <summary>Seasons of the arena once lay over one another: this one may open only days later now.</summary>
    [Theory]
    [InlineData("code_pvp_0001", -18, 12)]
    [InlineData("code_pvp_0001", 20, 25)]
    [InlineData("code_pvp_0002", 11, 16)]
    [InlineData("code_pvp_0003", 22, 28)]
    public async Task Whoever_is_in_the_middle_of_a_season_keeps_its_points_in_a_newer_game(string code, int firstDay, int today)
    {
        await using var test = await TestServer.Start();
        // The days of the test cases are counted from the start of a round, at four in the
        // morning. With firstDay 20 and today 25 the season has been running for 5 days, with -18
        // and 12 for 30.
        var round = new DateTime(2026, 4, 1, 4, 0, 0).AddDays(RelativeTime.RoundDays);
        test.Time.Advance((round.AddDays(today) - test.Server.World.Now).TotalSeconds);
        using (var client = await test.LogIn())
            await test.Act(client, call =>
            {
                var begun = round.AddDays(firstDay);
                // The score that Find gives for the present season is removed first, so that the
                // one with the old beginning is the only score for this code. The standing on the
                // board below needs the same beginning, because the board is named by it.
                call.Records.Remove(Season.Find(call, code)!.Score);
                call.Records.Add(
                    new SeasonScore
                    {
                        PlayerId = call.Player.Id,
                        Code = code,
                        Round = begun,
                        Points = 300,
                    }
                );
                Standing.Add(call, RoundRanking.Board(begun, $"season {code}"), 300);
            });
        await test.Stop();
        Change(test, "PRAGMA user_version = 18");
        await test.Restart();

        var isOpen = false;
        // Logs in once a day until the season is open. The range check ends the loop: days 0 to 15
        // are tried, and on day 16 the test fails instead of running on for ever.
        for (var day = 0; !isOpen; day++)
        {
            Assert.InRange(day, 0, 15);
            using var client = await test.LogIn();
            isOpen = await test.Act(client, call =>
            {
                var season = Season.Find(call, code)!;
                // While the season is closed nothing is checked; the points only have to be there
                // on the day it opens.
                if (!season.Row.IsOpen(call.Now))
                    return false;
                Assert.Equal(300, season.Score.Points);
                // The board is named by the season's present row here, not by the beginning that
                // was stored above. The standing is found only if the upgrade moved it along with
                // the score; otherwise Find gives null, which is not 300.
                Assert.Equal(300, Standing.Find(call, call.Player, RoundRanking.Board(season.Row, $"season {code}"))?.Value);
                return true;
            });
            test.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        }
    }

    [Fact]
    public async Task A_clock_that_was_ahead_for_a_while_stops_nothing()
    {
        await using var test = await TestServer.Start();
        test.Time.Advance(TimeSpan.FromDays(40).TotalSeconds);
        using (var client = await test.LogIn())
        {
            await test.Server.World.Database.Run(records =>
            {
                var player = records.Find<Player>(client.PlayerId)!;
                // Spending everything leaves 0 points and a recovery that counts from a time 40
                // days ahead. That makes the wrong time visible once the clock is right again.
                Points.SpendAp(player, player.Ap, test.Server.World.Masters, test.Server.World.Now);
            });
        }
        // A server that runs notes the time that it sees.
        await test.Stop();
        test.Time.Advance(TimeSpan.FromDays(-40).TotalSeconds);
        await test.Restart();
        // One for each table, however much it has.
        Assert.Single(await test.ReadLog(), static line =>
            Regex.IsMatch(line, @"Mended: times of player are brought back by 40 days 00:00:00, .+ \(records: \d+\)$")
        );
        // One hour is enough to win back some points, but only if the time they are counted from
        // was brought back too. Had it stayed 40 days ahead, the player would still have 0.
        test.Time.Advance(TimeSpan.FromHours(1).TotalSeconds);

        using var again = await test.LogIn();
        Assert.True((int)again.Player["ap"]! > 0);
        Assert.True((DateTime)again.Player["last_accessed_at"]! <= test.Server.World.Now);
    }

    /// <summary>Ahead by weeks or years, or behind: whoever comes meanwhile and again afterwards has all that he has paid for or been given.</summary>
    [Theory]
    [InlineData(21)]
    [InlineData(45)]
    [InlineData(380)]
    [InlineData(-3650)]
    public async Task A_clock_that_was_wrong_for_one_start_takes_nothing_that_is_paid_for(int days)
    {
        const string pass = "code_battle_pass_0001";
        const string cover = "code_payment_shop_battle_pass_0001";
        await using var test = await TestServer.Start();
        DateTime end;
        string arrival;
        using (var client = await test.LogIn())
        {
            arrival = (string)client.Player["created_at"]!;
            // Set while the clock is still right. The case of 21 days goes just one day past this
            // end, so the subscription is over while the clock is wrong and must have its full
            // time again afterwards.
            end = test.Server.World.Now.AddDays(20);
            await test.Act(client, call =>
            {
                Purchasing.Pay(call, new Offer(cover) { Limit = 1 }, transaction: "bought");
                PresentBox.Put(call.Records, call.Player.Id, "a present", "code_item_0000_0001", 1, call.Now);
                call.Records.Add(
                    new Subscription
                    {
                        PlayerId = call.Player.Id,
                        PackCode = "pack",
                        EndsAt = end,
                    }
                );
                call.Player.CostExpandedUntil = end;
            });
        }
        await StartAgain(days);
        // Somebody has to come while the clock is wrong: logging in and looking at the goals is
        // what could write wrong times or clear away things that seem to have run out.
        using (var client = await test.LogIn())
            await client.Get("achievements");
        await StartAgain(-days);

        using var again = await test.LogIn();
        Assert.Equal(arrival, (string?)again.Player["created_at"]);
        Assert.NotEmpty(again.Player["rank_up_groups"]!);
        // Any id but 0 means that the battle pass still knows the payment made before the clock
        // went wrong.
        Assert.NotEqual(0, (int)(await again.Get("battle_passes/" + pass))["payment_log_id"]!);
        Assert.Contains((await again.Get("present_boxes"))["receivable_present_boxes"]!, present =>
            (string?)present["subject"] == "a present"
        );
        await test.Act(again, call =>
        {
            Assert.Equal(end, call.Records.Of<Subscription>(call.Player.Id).Single().EndsAt);
            Assert.Equal(end, call.Player.CostExpandedUntil);
            // WhyNot is null when nothing speaks against drawing, so the player must still be able
            // to draw here after his clock has been wrong.
            Assert.Null(new Gacha(call, "code_gacha_0014_0001").WhyNot);
            // The count begins 30 days before the end, which is 10 days before the purchase, as
            // that was made 20 days before the end. A purchase whose time had stayed shifted into
            // the past would fall out and could be made a second time.
            Assert.Equal(1, Purchasing.Bought(call, new Offer(cover) { LimitSince = end.AddDays(-30) }));
            var boss = WorldBoss.Present(call);
            // Exactly 1000 points after a blow of 1000 shows that the boss can be fought on the
            // right clock and that no other points are mixed in.
            boss.Strike(boss.Current, 1000, []);
            Assert.Equal(1000, boss.Hunter.Points);
        });

        // The clock moves while the server is stopped, so the jump is met at the start and not by
        // a running server. The parameter hides the test's own days, which is why the way back can
        // be asked for with -days.
        async Task StartAgain(int days)
        {
            await test.Stop();
            test.Time.Advance(TimeSpan.FromDays(days).TotalSeconds);
            await test.Restart();
        }
    }

    [Fact]
    public async Task Whose_clock_was_ten_years_behind_on_the_first_evening_is_still_new()
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Stop();
        // Seen from the right time, the first login now lies ten years back. The next start must
        // take the jump for a wrong clock and not for ten years of absence, or the player would no
        // longer count as new.
        test.Time.Advance(TimeSpan.FromDays(3650).TotalSeconds);
        await test.Restart();

        using var client = await test.LogIn();
        Assert.Null(await test.Act(client, static call => new Gacha(call, "code_gacha_0014_0001").WhyNot));
    }

    /// <summary>As when summer time ends.</summary>
    [Fact]
    public async Task A_clock_that_is_set_back_while_the_server_runs_is_believed_within_the_minute()
    {
        await using var test = await TestServer.Start();
        // Lets the server note the time once before the clock is set back, so that there is a
        // later time to compare with.
        await test.Server.World.Life.Live();
        using var client = await test.LogIn();
        await test.Act(client, call => Points.SpendAp(call.Player, call.Player.Ap, call.Masters, call.Now));
        test.Time.Advance(-3600);
        await client.LogIn("device");
        await test.Server.World.Life.Live();
        // The clock is now 3600 - 1200 = 2400 seconds before the moment the points were spent.
        // They can only have grown if the server took over the earlier time at the Live call
        // above.
        test.Time.Advance(1200);

        await client.LogIn("device");
        Assert.True((int)client.Player["ap"]! > 0);
    }

    /// <summary>The machine may have slept while they acted, and the player has come first.</summary>
    [Fact]
    public async Task What_is_new_to_the_residents_does_not_lie_in_the_future()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        var world = test.Server.World;
        await world.Life.Live();
        // The plan is due after 60 seconds and runs in the Live call below, after 61. In it the
        // clock leaps a week, and the time and the login are noted as if the player had come
        // first, all while Live is still at work with the time it began with.
        world.Life.Plan(60, call =>
        {
            test.Time.Advance(TimeSpan.FromDays(7).TotalSeconds);
            Clock.Note(call.Records, world.Now);
            call.Records.Find<Player>(client.PlayerId)!.LastLoginAt = world.Now;
        });

        test.Time.Advance(61);
        await world.Life.Live();

        // The login must keep its time. If Live compared it with the time at which it began, it
        // would look like a week in the future and be brought back.
        Assert.Equal(world.Now, await test.Act(client, static call => call.Player.LastLoginAt));
    }

    /// <summary>
    /// Each entry is a name, shown when the test fails, and an action that spoils the database file
    /// at the given path while the server is stopped.
    /// </summary>
    public static readonly TheoryData<string, Action<string>> Damages = new()
    {
        {
            "overwritten",
            file =>
            {
                using var stream = File.OpenWrite(file);
                // The first 4096 bytes stay, and with them SQLite's header, so the file still
                // passes for a database and the damage shows only further in.
                stream.Position = 4096;
                stream.Write(new byte[40_000]);
            }
        },
        { "missing", File.Delete },
        { "empty", file => File.WriteAllText(file, "") },
        {
            "without content",
            file =>
            {
                File.Delete(file);
                using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
                connection.Open();
                using var command = connection.CreateCommand();
                // Makes a sound SQLite file without a single table. Creating and dropping one
                // forces SQLite to write the file, which would otherwise stay empty like in the
                // case above; a check for damage alone would find nothing wrong with it.
                command.CommandText = "PRAGMA journal_mode=WAL; CREATE TABLE nothing (id); DROP TABLE nothing";
                command.ExecuteNonQuery();
            }
        },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_file_gives_way_to_the_copy_from_yesterday_and_the_player_hears_of_it_once(string how, Action<string> damage)
    {
        await using var test = await TestServer.Start();
        // The new name is given before the restart, which is when the copy is made, so the copy
        // has it. The second device first logs in after that and is missing from the copy.
        using (var client = await test.LogIn())
            await client.Post("players/update_name", new { name = "昨日の人" });
        await test.Restart();
        using (var stranger = await test.LogIn("made since then"))
            Assert.Null((string?)stranger.State["restored_from"]);
        await test.Stop();
        damage(Path.Combine(test.Folder, "library.db"));
        test.Time.Advance(60);
        await test.Restart();
        Assert.Single(await test.ReadLog(), static line =>
            line.EndsWith("has taken the place of the library's file.", StringComparison.Ordinal)
        );

        using var again = await test.LogIn();
        Assert.Equal("昨日の人", (string?)again.Player["name"]);
        // The first login after the return carries the time of the copy, and the next one must not
        // carry it again.
        Assert.True((string?)again.State["restored_from"] is { Length: > 0 }, how);
        using var later = await test.LogIn();
        Assert.Null((string?)later.State["restored_from"]);
        // This device was known only to the lost file. It must be told that there is no such user
        // and that the game went back to the copy, rather than be given a bare refusal.
        var unknown = await again.Ask("users/login", new { uuid = "made since then" });
        Assert.Equal(AnswerStatus.NoUser, unknown.Status);
        Assert.Contains("控えに戻しました", unknown.Message);
    }

    [Fact]
    public async Task Without_a_whole_copy_nothing_is_touched_and_no_new_game_begins()
    {
        await using var test = await TestServer.Start();
        await test.Stop();
        var file = Path.Combine(test.Folder, "library.db");
        File.Delete(file);
        // A few letters in place of a database: the copy is there but can't be used, and the file
        // itself is gone.
        File.WriteAllText(file + ".yesterday", "half a co");
        var problem = await Assert.ThrowsAsync<UnusableFileException>(test.Restart);

        Assert.Equal(StartFailure.DamagedFile, problem.Reason);
        // The start must fail before it writes anything: the broken copy keeps its content, and no
        // empty library.db appears that would pass for a new game next time.
        Assert.Equal("half a co", File.ReadAllText(file + ".yesterday"));
        Assert.False(File.Exists(file));
    }

    [Theory]
    [InlineData("'{\"request'")]
    [InlineData("replace(record, '\"request\"', '\"reques?\"')")]
    [InlineData("'null'")]
    public async Task A_kept_answer_that_can_not_be_read_keeps_nobody_out(string damaged)
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Stop();
        // The cases are SQL expressions, hence the quotes within them. They give JSON that breaks
        // off, JSON that is well formed but has lost its request field, and the word null, which
        // can be read but yields no object.
        Change(test, $"UPDATE kept_reply SET record = {damaged}");
        await test.Restart();
        (await test.LogIn()).Dispose();
        Assert.Contains(await test.ReadLog(), static line =>
            Regex.IsMatch(line, @"Mended: kept_reply \d+: could not be read, and is gone$")
        );
    }

    /// <summary>The file itself is whole, and what it says of the player is not: the server can begin, and he can't come in.</summary>
    [Fact]
    public async Task Whoever_can_not_log_in_any_more_goes_back_to_the_copy_if_he_likes_and_keeps_his_own_file()
    {
        await using var test = await TestServer.Start();
        var file = Path.Combine(test.Folder, "library.db");
        var copy = file + ".yesterday";
        using (var client = await test.LogIn())
            await client.Post("players/update_name", new { name = "昨日の人" });
        await test.Restart();
        Assert.Null(await test.Server.FindHelp());
        await test.Stop();
        // An age of three days makes the copy due for renewal when the server closes. Only then
        // does the test show that a damaged file is kept from replacing it.
        var yesterday = DateTime.UtcNow.AddDays(-3);
        File.SetLastWriteTimeUtc(copy, yesterday);

        // The second round shows that a file set aside earlier is not overwritten: the first is
        // kept as damaged-1 and the next becomes damaged-2.
        for (var time = 1; time <= 2; time++)
        {
            // Cuts the JSON off within the player's own record, found by his name. The database as
            // such stays sound, so the server starts and only the login fails.
            Change(test, "UPDATE player SET record = '{\"name' WHERE record LIKE '%昨日の人%'");
            var damaged = await File.ReadAllBytesAsync(file);
            await test.Restart();
            await Assert.ThrowsAsync<InvalidOperationException>(() => test.LogIn());
            // Closing must not put the damaged file in the copy's place, however old that is.
            await test.Restart();
            // FindHelp now offers the copy and gives its time. It must still be the one set above,
            // up to a second, which shows that the restarts in between did not renew the copy.
            Assert.Equal(yesterday, (await test.Server.FindHelp())!.Value.ToUniversalTime(), TimeSpan.FromSeconds(1));

            test.Time.Advance(60);
            await test.GoBackToCopy();
            using (var again = await test.LogIn())
            {
                Assert.Equal("昨日の人", (string?)again.Player["name"]);
                Assert.True((string?)again.State["restored_from"] is { Length: > 0 });
            }
            await test.Stop();
            Assert.True(File.Exists($"{file}.damaged-{time}"));
            Assert.NotEqual(damaged, await File.ReadAllBytesAsync(copy));
            // A sound file may have renewed the copy at the stop, so its age is set back for the
            // next round.
            File.SetLastWriteTimeUtc(copy, yesterday);
        }
    }

    /// <summary>The server has read them before and goes on with what it knows.</summary>
    [Fact]
    public async Task Pages_that_change_on_the_disk_during_the_game_do_not_get_into_the_copy()
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Restart();
        (await test.LogIn()).Dispose();
        var file = Path.Combine(test.Folder, "library.db");
        // Makes the copy old enough to be renewed at the next stop; a young one would be left
        // alone whether or not the pages were checked.
        File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-3));
        var copy = await File.ReadAllBytesAsync(file + ".yesterday");
        // The server still has the file open, so it has to be shared for reading and writing.
        using (var disk = new FileStream(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // Zeroes a quarter of the file from its middle on: of 400,000 bytes, those from
            // 200,000 to 300,000. The start of the file stays as it was.
            disk.Position = disk.Length / 2;
            disk.Write(new byte[disk.Length / 4]);
        }
        await test.Stop();

        // The stop must notice the damage on the disk, although the server's own view of the pages
        // was still good, and leave the older copy as it is.
        Assert.Equal(copy, await File.ReadAllBytesAsync(file + ".yesterday"));
        test.Time.Advance(60);
        await test.Restart();
        using var again = await test.LogIn();
        Assert.True((string?)again.State["restored_from"] is { Length: > 0 });
    }

    /// <summary>Nobody goes back to yesterday for a neighbour.</summary>
    [Fact]
    public async Task A_residents_record_that_can_not_be_read_comes_from_the_copy_and_the_player_keeps_his_day()
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Restart();
        // The name is changed after the restart that made the copy, so only the player's own file
        // knows it. It tells the two files apart at the end.
        using (var client = await test.LogIn())
            await client.Post("players/update_name", new { name = "今日の人" });
        await test.Stop();
        Change(test, "UPDATE resident SET record = '{\"code' WHERE id = (SELECT MAX(id) FROM resident)");
        await test.Restart();
        await Assert.ThrowsAsync<InvalidOperationException>(() => test.LogIn());

        // There is no offer to go back, because the one record has been taken from the copy by
        // now. The next login therefore works without another restart.
        Assert.Null(await test.Server.FindHelp());
        Assert.Single(await test.ReadLog(), static line =>
            Regex.IsMatch(line, @"Mended: resident \d+ of .+: could not be read, and is as in the copy")
        );

        using var again = await test.LogIn();
        Assert.Equal("今日の人", (string?)again.Player["name"]);
    }

    /// <summary>He sees it for the rest of the evening: the next one begins without it.</summary>
    [Fact]
    public async Task What_closes_a_screen_is_mended_when_the_game_ends_however_young_the_copy_is()
    {
        await using var test = await TestServer.Start();
        // Looking at the gardens before the restart makes sure that their pieces are in the copy,
        // from which one is taken back later.
        using (var client = await test.LogIn())
            await client.Get("gardens");
        await test.Restart();
        await test.Stop();
        Change(test, "UPDATE piece SET record = '{\"garden' WHERE id = (SELECT MAX(id) FROM piece)");
        await test.Restart();
        using (var client = await test.LogIn())
            await Assert.ThrowsAsync<InvalidOperationException>(() => client.Get("gardens"));
        // The log is read after the stop and before the next start, which shows that the mending
        // belongs to the closing of the game.
        await test.Stop();
        Assert.Single(await test.ReadLog(), static line =>
            Regex.IsMatch(line, @"Mended: piece \d+ of .+: could not be read, and is as in the copy")
        );
        await test.Restart();
        using var next = await test.LogIn();
        Assert.NotEmpty((await next.Get("gardens"))["gardens"]!);
    }

    [Fact]
    public async Task When_the_copy_fails_as_well_the_players_own_file_comes_back()
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Stop();
        var file = Path.Combine(test.Folder, "library.db");
        // The copy and the player's file are both damaged, but with different text. Their bytes
        // thus differ, and the comparison below can tell which of the two lies there in the end.
        Change(test, "UPDATE player SET record = '{\"name'");
        File.Copy(file, file + ".yesterday", overwrite: true);
        Change(test, "UPDATE player SET record = '{\"own'");
        var own = await File.ReadAllBytesAsync(file);

        await Assert.ThrowsAnyAsync<Exception>(test.GoBackToCopy);
        Assert.Equal(own, await File.ReadAllBytesAsync(file));
        // The file that was set aside must have been moved back, not copied, so nothing is left
        // under the other name.
        Assert.Empty(Directory.GetFiles(test.Folder, "*damaged*"));
    }

    [Fact]
    public async Task A_copy_from_the_future_gives_way_to_a_new_one()
    {
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Stop();
        var copy = Path.Combine(test.Folder, "library.db.yesterday");
        // By its date this copy is younger than anything to come for a year, so a rule that only
        // asks whether it is old enough would not renew it in all that time.
        File.SetLastWriteTimeUtc(copy, DateTime.UtcNow.AddYears(1));
        await test.Restart();
        (await test.LogIn()).Dispose();
        await test.Stop();
        Assert.True(File.GetLastWriteTimeUtc(copy) < DateTime.UtcNow.AddDays(1));
    }

    [Fact]
    public async Task Without_room_for_the_copy_it_is_the_disk_that_is_named_and_nothing_half_stays()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "There a file can stand for a full disk.");
        await using var test = await TestServer.Start();
        (await test.LogIn()).Dispose();
        await test.Stop();
        var file = Path.Combine(test.Folder, "library.db");
        File.WriteAllText(file, "damaged");
        // The copy is first written under this name and only then takes the file's place. Writing
        // to /dev/full fails as on a disk without room, so the failure comes before library.db is
        // touched.
        File.CreateSymbolicLink(file + ".new", "/dev/full");
        var problem = await Assert.ThrowsAnyAsync<IOException>(test.Restart);

        Assert.Equal(StartFailure.FullDisk, StartTrouble.Of(problem));
        Assert.Equal("damaged", await File.ReadAllTextAsync(file));
        // The unfinished file has to be gone, here the link itself; otherwise the next start would
        // write to the full device again.
        Assert.False(File.Exists(file + ".new"));
        // Now there is room.
        await test.Restart();
        (await test.LogIn()).Dispose();
    }

    [Theory]
    [InlineData("a;mode=memory")]
    [InlineData("'b\"")]
    [InlineData("夜 100%")]
    public async Task The_folder_may_have_any_name(string name)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // The names hold signs that mean something in a connection string or a URI. Put in without
        // quoting, "a;mode=memory" would open a database in memory, and no library.db would appear
        // in the folder.
        var settings = new ServerSettings { DataFolder = Path.Combine(folder, name) };
        await (await GameServer.Start(settings)).DisposeAsync();
        Assert.True(File.Exists(Path.Combine(settings.DataFolder, "library.db")));

        // A path that leads through a file can't be made a folder, whatever the user's rights, so
        // the start has to name the folder as the trouble.
        var problem = await Assert.ThrowsAsync<UnusableFileException>(() =>
            GameServer.Start(settings with { DataFolder = Path.Combine(settings.DataFolder, "library.db", "in a file") })
        );
        Assert.Equal(StartFailure.ClosedFolder, problem.Reason);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_file_of_a_newer_game_is_left_alone()
    {
        await using var test = await TestServer.Start();
        await test.Stop();
        // A number far above the versions used here stands for a game that this one can't know,
        // and the start must refuse it instead of working on the file.
        Change(test, "PRAGMA user_version=999");
        var problem = await Assert.ThrowsAsync<UnusableFileException>(test.Restart);
        Assert.Equal(StartFailure.NewerFile, problem.Reason);
    }

    /// <summary>
    /// Runs one or more SQL statements, parted by semicolons, on the database of the stopped
    /// server. Pooling is off so that the file is released as soon as the connection is disposed; a
    /// pooled one would keep it open while the tests go on to read, copy or restart.
    /// </summary>
    private static void Change(TestServer test, string command)
    {
        using var connection = new SqliteConnection($"Data Source={Path.Combine(test.Folder, "library.db")};Pooling=False");
        connection.Open();
        using var change = connection.CreateCommand();
        change.CommandText = command;
        change.ExecuteNonQuery();
    }

    /// <summary>Where the one tells something that the other does not. There may be more of everything by now.</summary>
    private static IEnumerable<string> Lost(JToken then, JToken? now) =>
        (then, now) switch
        {
            (JObject fields, JObject) => fields.Properties().SelectMany(field => Lost(field.Value, now[field.Name])),
            (JArray list, JArray) => list.Where(entry => now.All(known => Lost(entry, known).Any()))
                .Select(entry => $"{entry.Path}: {entry}"),
            _ => JToken.DeepEquals(then, now) ? [] : [$"{then.Path}: {then}"],
        };
}
