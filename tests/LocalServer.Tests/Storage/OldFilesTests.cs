using System.IO.Compression;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Rules.Protocol;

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
        await using var test = await TestServer.Start();
        await test.Stop();
        Directory.Delete(test.Folder, recursive: true);
        await ZipFile.ExtractToDirectoryAsync(
            Path.Combine(Samples.Repository, $"tests/LocalServer.Tests/Storage/games/{version}.zip"),
            test.Folder
        );
        await test.Restart();
        test.Time.Advance(600);

        using var client = await test.LogIn("old device");
        using var had = File.OpenText(Path.Combine(test.Folder, "had.json"));
        using var reader = new JsonTextReader(had) { DateParseHandling = DateParseHandling.None };
        Assert.Empty(Lost(await JToken.ReadFromAsync(reader), client.State));
        var climbed = await client.Get("rankings?kind=1&kind_code=code_tower_0001");
        Assert.Equal("1", (string?)climbed["self_ranking"]!["value"]);
        await test.Server.World.Database.Run(records =>
            Assert.All(records.All<Resident>(), resident => Assert.InRange(records.Find<Player>(resident.PlayerId)!.Group, 1, 4))
        );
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
                Points.SpendAp(player, player.Ap, test.Server.World.Masters, test.Server.World.Now);
            });
        }
        // A server that runs notes the time that it sees.
        await test.Stop();
        test.Time.Advance(TimeSpan.FromDays(-40).TotalSeconds);
        await test.Restart();
        test.Time.Advance(TimeSpan.FromHours(1).TotalSeconds);

        using var again = await test.LogIn();
        Assert.True((int)again.Player["ap"]! > 0);
        Assert.True((DateTime)again.Player["last_accessed_at"]! <= test.Server.World.Now);
    }

    public static readonly TheoryData<string, Action<string>> Damages = new()
    {
        {
            "overwritten",
            file =>
            {
                using var stream = File.OpenWrite(file);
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
        using (var client = await test.LogIn())
            await client.Post("players/update_name", new { name = "昨日の人" });
        await test.Restart();
        using (var stranger = await test.LogIn("made since then"))
            Assert.Null((string?)stranger.State["restored_from"]);
        await test.Stop();
        damage(Path.Combine(test.Folder, "library.db"));
        test.Time.Advance(60);
        await test.Restart();

        using var again = await test.LogIn();
        Assert.Equal("昨日の人", (string?)again.Player["name"]);
        Assert.True((string?)again.State["restored_from"] is { Length: > 0 }, how);
        using var later = await test.LogIn();
        Assert.Null((string?)later.State["restored_from"]);
        var unknown = await again.Ask("users/login", new { uuid = "made since then" });
        Assert.Equal(Status.NoUser, unknown.Status);
        Assert.Contains("控えに戻しました", unknown.Message);
    }

    [Fact]
    public async Task Without_a_whole_copy_nothing_is_touched_and_no_new_game_begins()
    {
        await using var test = await TestServer.Start();
        await test.Stop();
        var file = Path.Combine(test.Folder, "library.db");
        File.Delete(file);
        File.WriteAllText(file + ".yesterday", "half a co");
        var problem = await Assert.ThrowsAsync<UnusableFileException>(test.Restart);

        Assert.Equal(StartFailure.DamagedFile, problem.Reason);
        Assert.Equal("half a co", File.ReadAllText(file + ".yesterday"));
        Assert.False(File.Exists(file));
    }

    [Fact]
    public async Task A_file_of_a_newer_game_is_left_alone()
    {
        await using var test = await TestServer.Start();
        await test.Stop();
        using (var connection = new SqliteConnection($"Data Source={Path.Combine(test.Folder, "library.db")};Pooling=False"))
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA user_version=999";
            command.ExecuteNonQuery();
        }
        var problem = await Assert.ThrowsAsync<UnusableFileException>(test.Restart);
        Assert.Equal(StartFailure.NewerFile, problem.Reason);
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
