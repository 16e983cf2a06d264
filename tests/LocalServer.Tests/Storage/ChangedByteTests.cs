/*
 * Damages the stored database and checks that opening it through Database puts it right from the
 * file itself or from the copy beside it, named ".yesterday". The main test photographs all
 * records as Kept, writes a freshly damaged file for every change, opens it twice and lets Lost
 * compare. KeyOf and TextOf find the bytes worth damaging by searching the raw file for a record's
 * key and text. The other tests change a letter by SQL, make a harmless change that must not be
 * taken for damage, and break an index in files of older games. Files may be read or replaced only
 * while no server or Database has them open.
 */
using System.Collections;
using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Weapons;
using Microsoft.Data.Sqlite;
using Rules.Masters;
using Record = LocalServer.Storage.Record;

namespace LocalServer.Tests.Storage;

/// <summary>A disk changes one byte of the player's file, and says nothing.</summary>
public partial class ChangedByteTests
{
    /// <summary>Of the library: it writes the file in pieces of this size, whose first byte tells what they are.</summary>
    private const int Page = 4096;

    /// <summary>So many bytes are changed, each in a file of its own. These take seconds; hundreds have been tried.</summary>
    private const int Changes = 20;

    /// <summary>
    /// Either the whole copy takes the file's place, or everything is there again after the next start and found by whoever looks for it. What
    /// nobody can know is which letter of a text is wrong.
    /// </summary>
    /// <param name="told">What one of the lines says that tell of it.</param>
    [Theory]
    [InlineData("anywhere", "^Mended: ")]
    [InlineData("in an index", "the file was damaged")]
    [InlineData("in a key or an owner", @" \d+( of .+ \(player \d+\))?: (had another key than it says|had become player \d+'s)$")]
    [InlineData("in a place on a board", @"^Mended: place \d+ of .+ \(player \d+\): could not be read, and is as in the copy from 20")]
    [InlineData("in a weapon's code", @"^Mended: weapon \d+ of .+ \(player \d+\): weapon_code is code_weapon_\w+ again$")]
    public async Task Nothing_is_lost_that_the_file_or_its_copy_still_holds(string where, string told)
    {
        // Gathers the lines of all rounds. One match among them is enough at the end, since a
        // random change need not lead to the same message each time.
        var lines = new List<string>();
        await using var test = await TestServer.Start();
        var file = Path.Combine(test.Folder, "library.db");
        (await test.LogIn()).Dispose();
        // The server must have let go of the file before its bytes are read, or they might lack
        // what was written last.
        await test.Stop();
        var (now, copy) = (await File.ReadAllBytesAsync(file), await File.ReadAllBytesAsync(file + ".yesterday"));
        // The state before any damage, held as plain values, so that it outlives the database it
        // came from.
        List<Kept> had;
        using (var database = new Database(file))
            had = await database.Run(static records => Kinds().SelectMany(kind => All(records, kind)).ToList());
        // The places where a change may fall. For an index, place / Page * Page is the start of
        // the page: byte 9000 lies in the page that starts at 8192. SQLite marks index pages with
        // 2 or 10 there. For a weapon, Skip(16) passes over {"weapon_code":" and so leads into the
        // code itself. Any other name, such as "anywhere", allows the whole file.
        int[] places = where switch
        {
            // Most of these pages are empty: a change there is none.
            "in an index" => [.. Enumerable.Range(0, now.Length).Where(place => now[place] != 0 && now[place / Page * Page] is 2 or 10)],
            "in a key or an owner" => [.. had.SelectMany(record => KeyOf(record, now))],
            "in a place on a board" =>
            [
                .. had.Where(static record => record.Kind == typeof(Standing)).SelectMany(record => TextOf(record, now)),
            ],
            "in a weapon's code" =>
            [
                .. had.Where(static record => record.Kind == typeof(Weapon)).SelectMany(record => TextOf(record, now).Skip(16)),
            ],
            _ => [.. Enumerable.Range(0, now.Length)],
        };
        // A fixed seed repeats the same choices on each run, so a failure can be met again.
        var chance = new Random(1);
        for (var change = 0; change < Changes; change++)
        {
            // The pattern also catches side files that SQLite may have left. Those of the last
            // round must not be applied to the new file.
            foreach (var old in Directory.GetFiles(test.Folder, "library.db*"))
                File.Delete(old);
            var place = places[chance.Next(places.Length)];
            var damaged = (byte[])now.Clone();
            // The number is between 1 and 255, never 0, so the XOR changes the byte in every
            // round: 0x41 with 1 becomes 0x40.
            damaged[place] ^= (byte)chance.Next(1, 256);
            await File.WriteAllBytesAsync(file, damaged);
            await File.WriteAllBytesAsync(file + ".yesterday", copy);
            // Just written, the copy would carry the present time; it has to look like one from an
            // earlier day.
            File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-2));
            // Somebody plays and ends the game.
            using (var database = new Database(file) { IsCode = Samples.Masters.Knows })
            {
                database.TellRepairs(lines.Add);
                database.IsProven = true;
            }

            // The second start judges what the first one left on the disk, so a repair that was
            // made in memory alone would be noticed.
            using var next = new Database(file);
            next.TellRepairs(lines.Add);
            // The place stands before each complaint, which tells the byte to look at when this
            // fails.
            Assert.Equal([], (await next.Run(records => Lost(records, had))).Select(lost => $"{place}: {lost}"));
        }
        Assert.Contains(lines, line => Regex.IsMatch(line, told));
    }

    /// <summary>Each is told once, and no line has what logs somebody in.</summary>
    [Theory]
    [InlineData("weapon", "\"weapon_code\"", "\"weapon_cide\"", "weapon_cide is called weapon_code again")]
    [InlineData("account", "\"uuid\"", "\"uuie\"", "uuie is called uuid again")]
    [InlineData("pass_progress", "code_battle_pass_0001", "code_bottle_pass_0001", "code is code_battle_pass_0001 again")]
    [InlineData("garden", "\"garden_code\":\"blue\"", "\"garden_code\":\"blve\"", "garden_code is blue again")]
    public async Task A_changed_letter_is_put_right_for_good(string table, string right, string wrong, string told)
    {
        const string device = "secret-device";
        await using var test = await TestServer.Start();
        var file = Path.Combine(test.Folder, "library.db");
        // Visiting the garden and the battle pass leaves records in those tables, which two of the
        // cases need.
        using (var client = await test.LogIn(device))
            foreach (var path in (string[])["gardens", "battle_passes/code_battle_pass_0001"])
                await client.Get(path);
        // The copy has all of it.
        await test.Stop();
        // Without the old copy, the next run makes one that holds these records too. The right
        // letter is taken from there, so this must happen before the damage.
        File.Delete(file + ".yesterday");
        await test.Restart();
        (await test.LogIn(device)).Dispose();
        await test.Stop();
        var had = Read();
        // Changes a single row, the one with the lowest id that holds the text. That is why
        // exactly one line is expected later.
        Ask(
            $"UPDATE {table} SET record = replace(record, '{right}', '{wrong}') WHERE id = (SELECT min(id) FROM {table} WHERE record LIKE '%{right}%')"
        );
        // Makes sure the update has hit something; if no row matched, the rest would pass without
        // any damage.
        Assert.NotEqual(had, Read());
        var lines = new List<string>();
        // The first start mends and tells. The other two must find nothing, which shows that the
        // repair was written to the file.
        for (var start = 0; start < 3; start++)
        {
            File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-2));
            using var database = new Database(file) { IsCode = Samples.Masters.Knows, IsProven = true };
            database.TellRepairs(lines.Add);
            // Goes through all kinds, so that the damaged record is read whichever table it is in.
            await database.Run(static records => Kinds().Sum(kind => All(records, kind).Count()));
        }

        Assert.Equal(had, Read());
        Assert.Matches($@"^Mended: {table} \d+ of .+ \(player \d+\): {told}$", Assert.Single(lines));
        Assert.DoesNotContain(device, lines[0]);

        // All texts of the table in one string, or null if the table is empty.
        string? Read() => Ask($"SELECT group_concat(record) FROM {table}") as string;

        object? Ask(string command)
        {
            // Goes past Database, which could mend the record while reading it. Without pooling,
            // the file is released as soon as the connection is disposed.
            using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
            connection.Open();
            using var asked = connection.CreateCommand();
            asked.CommandText = command;
            return asked.ExecuteScalar();
        }
    }

    /// <summary>"1" is the code of some rows, "火" of none.</summary>
    [Fact]
    public async Task A_new_name_of_one_other_letter_is_no_damage()
    {
        await using var test = await TestServer.Start();
        var file = Path.Combine(test.Folder, "library.db");
        (await test.LogIn()).Dispose();
        await test.Stop();
        var lines = new List<string>();
        // In the second round the file says "1" and a single letter is exchanged for another,
        // which looks just like a changed byte. Neither name may be told as damage.
        foreach (var name in (string[])["1", "火"])
        {
            using var database = new Database(file) { IsCode = Samples.Masters.Knows, IsProven = true };
            database.TellRepairs(lines.Add);
            await database.Run(records => records.All<Player>().ForEach(player => player.Name = name));
            File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-2));
        }
        Assert.Empty(lines);
        // The last name given is still there, so nothing has quietly put an earlier one back.
        using var next = new Database(file);
        Assert.All(await next.Run(static records => records.All<Player>()), static player => Assert.Equal("火", player.Name));
    }

    /// <summary>What the game has renamed since then has no index of owners yet.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public async Task An_index_is_mended_in_a_file_of_an_older_game_too(int version)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        await ZipFile.ExtractToDirectoryAsync(
            Path.Combine(GameFolder.Root, $"tests/LocalServer.Tests/Storage/games/{version}.zip"),
            folder
        );
        var file = Path.Combine(folder, "library.db");
        var bytes = await File.ReadAllBytesAsync(file);
        // Looks in the index pages marked 10 for the first entry beginning with "code_". Raising
        // its first byte turns c into d, so the index no longer agrees with its table while the
        // records are whole.
        var key = Enumerable
            .Range(0, bytes.Length)
            .First(place => bytes[place / Page * Page] == 10 && bytes.AsSpan(place).StartsWith("code_"u8));
        bytes[key]++;
        await File.WriteAllBytesAsync(file, bytes);

        var lines = new List<string>();
        using (var database = new Database(file))
            database.TellRepairs(lines.Add);
        // Compares the whole list: one line, and no record reported as mended.
        Assert.Equal(["Mended: the file was damaged, and its indexes are made anew"], lines);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Found by reflection, so a new kind of record is tested without being added here.
    /// </summary>
    private static IEnumerable<Type> Kinds() =>
        typeof(Record)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Record)) && !type.IsAbstract && type != typeof(KeptReply));

    /// <summary>
    /// The snapshots are made while the result is enumerated, so callers must finish that inside
    /// Run.
    /// </summary>
    private static IEnumerable<Kept> All(Records records, Type kind) =>
        ((IEnumerable)Call(records, nameof(Records.All), kind)!)
            .Cast<Record>()
            .Select(record => new Kept(kind, record.Id, record.PlayerId, record.Key(), Json.Copy(record).ToJsonString()));

    /// <summary>
    /// Records has generic methods, while the kind is known here only at run time. The overload is
    /// chosen by the exact types of the values: an int owner leads to Of(int), a string key to
    /// Find(string).
    /// </summary>
    private static object? Call(Records records, string method, Type kind, params object[] values) =>
        typeof(Records)
            .GetMethod(method, [.. values.Select(static value => value.GetType())])!
            .MakeGenericMethod(kind)
            .Invoke(records, values);

    /// <summary>Where the file has what a record is found by: its owner's number and its key stand before its text.</summary>
    private static IEnumerable<int> KeyOf(Kept record, byte[] file)
    {
        // The owner's number is taken to fill two bytes. With a key of three letters and the text
        // at 100, the places are 95 to 99.
        const int owner = 2;
        var key = Encoding.UTF8.GetBytes(record.Key ?? "");
        return TextOf(record, file) is [var text, ..] ? Enumerable.Range(text - key.Length - owner, key.Length + owner) : [];
    }

    private static List<int> TextOf(Kept record, byte[] file)
    {
        const int beginning = 35;
        var key = Encoding.UTF8.GetBytes(record.Key ?? "");
        // Key and beginning of the text are searched as one run of bytes, since the key alone may
        // also stand in an index. A record that is not found this way gives no places.
        var place = file.AsSpan().IndexOf([.. key, .. Encoding.UTF8.GetBytes(record.Text[..Math.Min(beginning, record.Text.Length)])]);
        return place < 0 ? [] : [.. Enumerable.Range(place + key.Length, beginning)];
    }

    private static List<string> Lost(Records records, List<Kept> had)
    {
        var lost = new List<string>();
        foreach (var kind in had.GroupBy(static record => record.Kind))
        {
            var found = All(records, kind.Key).ToDictionary(static record => record.Id);
            // Asks for records by owner, a separate way from reading the whole table. Owner 0 and
            // below are left out, as those records belong to no player.
            var owned = kind.Select(static record => record.Owner)
                .Where(static owner => owner > 0)
                .Distinct()
                .SelectMany(owner => ((IEnumerable)Call(records, nameof(Records.Of), kind.Key, owner)!).Cast<Record>())
                .Select(static record => record.Id)
                .ToHashSet();
            // The first complaint that fits is reported, and the order goes from absence to
            // content. One differing letter is allowed, as "blve" for "blue", but not a shorter
            // text. The search by key is tried if the key is unchanged. A text that differs must
            // still name codes known to the master tables, since a wrong code would be a thing
            // that does not exist.
            foreach (var record in kind)
                if (found.GetValueOrDefault(record.Id) is not { } now)
                    lost.Add($"{record} is gone");
                else if (record.Owner > 0 && !owned.Contains(record.Id) || record.Owner != now.Owner)
                    lost.Add($"{record} has lost its owner");
                else if (
                    record.Key == now.Key
                    && record.Key is { } key
                    && (Call(records, nameof(Records.Find), kind.Key, key) as Record)?.Id != record.Id
                )
                    lost.Add($"{record} is not found by its key");
                else if (
                    now.Text.Length < record.Text.Length
                    || now.Text.Zip(record.Text).Count(static pair => pair.First != pair.Second) > 1
                )
                    lost.Add($"{record} has become {now}");
                else if (Codes().Matches(now.Text).Any(static code => !Samples.Masters.Knows(code.Value)) && now.Text != record.Text)
                    lost.Add($"{record} is something that does not exist: {now}");
        }
        return lost;
    }

    /// <summary>
    /// Matches the value alone, up to its closing quote: "item_code":"x" gives x.
    /// </summary>
    [GeneratedRegex("(?<=(unit|weapon|item|garden_object)_code\":\")[^\"]+")]
    private static partial Regex Codes();

    private sealed record Kept(Type Kind, int Id, int Owner, string? Key, string Text);
}
