using System.Collections;
using System.Text;
using System.Text.RegularExpressions;
using LocalServer.Players;
using LocalServer.Rankings;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Weapons;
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
    [Theory]
    [InlineData("anywhere")]
    [InlineData("in an index")]
    [InlineData("in a key or an owner")]
    [InlineData("in a place on a board")]
    [InlineData("in a weapon's code")]
    public async Task Nothing_is_lost_that_the_file_or_its_copy_still_holds(string where)
    {
        await using var test = await TestServer.Start();
        var file = Path.Combine(test.Folder, "library.db");
        (await test.LogIn()).Dispose();
        await test.Stop();
        var (now, copy) = (await File.ReadAllBytesAsync(file), await File.ReadAllBytesAsync(file + ".yesterday"));
        List<Kept> had;
        using (var database = new Database(file))
            had = await database.Run(static records => Kinds().SelectMany(kind => All(records, kind)).ToList());
        int[] places = where switch
        {
            "in an index" => [.. Enumerable.Range(0, now.Length).Where(place => now[place / Page * Page] is 2 or 10)],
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
        var chance = new Random(1);
        for (var change = 0; change < Changes; change++)
        {
            foreach (var old in Directory.GetFiles(test.Folder, "library.db*"))
                File.Delete(old);
            var place = places[chance.Next(places.Length)];
            var damaged = (byte[])now.Clone();
            damaged[place] ^= (byte)chance.Next(1, 256);
            await File.WriteAllBytesAsync(file, damaged);
            await File.WriteAllBytesAsync(file + ".yesterday", copy);
            File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-2));
            // Somebody plays and ends the game.
            using (var database = new Database(file) { IsCode = Samples.Masters.Knows })
                database.IsProven = true;

            using var next = new Database(file);
            Assert.Equal([], (await next.Run(records => Lost(records, had))).Select(lost => $"{place}: {lost}"));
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
        foreach (var name in (string[])["1", "火"])
        {
            using var database = new Database(file) { IsCode = Samples.Masters.Knows, IsProven = true };
            await database.Run(records => records.All<Player>().ForEach(player => player.Name = name));
            File.SetLastWriteTimeUtc(file + ".yesterday", DateTime.UtcNow.AddDays(-2));
        }
        using var next = new Database(file);
        Assert.All(await next.Run(static records => records.All<Player>()), static player => Assert.Equal("火", player.Name));
    }

    private static IEnumerable<Type> Kinds() =>
        typeof(Record)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Record)) && !type.IsAbstract && type != typeof(KeptReply));

    private static IEnumerable<Kept> All(Records records, Type kind) =>
        ((IEnumerable)Call(records, nameof(Records.All), kind)!)
            .Cast<Record>()
            .Select(record => new Kept(kind, record.Id, record.PlayerId, record.Key(), Json.Copy(record).ToJsonString()));

    private static object? Call(Records records, string method, Type kind, params object[] values) =>
        typeof(Records)
            .GetMethod(method, [.. values.Select(static value => value.GetType())])!
            .MakeGenericMethod(kind)
            .Invoke(records, values);

    /// <summary>Where the file has what a record is found by: its owner's number and its key stand before its text.</summary>
    private static IEnumerable<int> KeyOf(Kept record, byte[] file)
    {
        const int owner = 2;
        var key = Encoding.UTF8.GetBytes(record.Key ?? "");
        return TextOf(record, file) is [var text, ..] ? Enumerable.Range(text - key.Length - owner, key.Length + owner) : [];
    }

    private static List<int> TextOf(Kept record, byte[] file)
    {
        const int beginning = 35;
        var key = Encoding.UTF8.GetBytes(record.Key ?? "");
        var place = file.AsSpan().IndexOf([.. key, .. Encoding.UTF8.GetBytes(record.Text[..Math.Min(beginning, record.Text.Length)])]);
        return place < 0 ? [] : [.. Enumerable.Range(place + key.Length, beginning)];
    }

    private static List<string> Lost(Records records, List<Kept> had)
    {
        var lost = new List<string>();
        foreach (var kind in had.GroupBy(static record => record.Kind))
        {
            var found = All(records, kind.Key).ToDictionary(static record => record.Id);
            var owned = kind.Select(static record => record.Owner)
                .Where(static owner => owner > 0)
                .Distinct()
                .SelectMany(owner => ((IEnumerable)Call(records, nameof(Records.Of), kind.Key, owner)!).Cast<Record>())
                .Select(static record => record.Id)
                .ToHashSet();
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

    [GeneratedRegex("(?<=(unit|weapon|item|garden_object)_code\":\")[^\"]+")]
    private static partial Regex Codes();

    private sealed record Kept(Type Kind, int Id, int Owner, string? Key, string Text);
}
