/*
 * Runs small pieces of work on a test server's database and checks what is kept, what is undone
 * and what later work sees. Work is queued and may be written in groups, yet a piece that throws
 * must lose its own changes and no others. Run and RunKeepingRecords differ in who owns the
 * records afterwards: those handed out by Run belong to the caller, the others stay in memory for
 * later work. A restart of the server makes the tests read from the file. The records at the end
 * exist for these tests, and most give a Key by which Find looks them up. Two tests, on times and
 * table names, need no server.
 */
using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Tests.Storage;

public class DatabaseTests
{
    [Fact]
    public async Task Of_those_that_are_written_together_only_whoever_fails_is_undone()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        using var gate = new ManualResetEventSlim();
        // While this one holds the thread up, the others gather.
        var holding = database.Run(_ => gate.Wait());
        // The three pieces are started without waiting, so they queue up behind the one that is
        // held and can be written together.
        var first = database.Run(records => records.Add(new Note { Text = "first" }));
        var failing = database.Run(records =>
        {
            // The first note is already visible here, although it may not be written yet. Both
            // this change and the note added next must vanish with the exception.
            records.All<Note>()[0].Text = "changed";
            records.Add(new Note { Text = "failing" });
            throw new InvalidOperationException();
        });
        var last = database.Run(records => records.Add(new Note { Text = "last" }));
        // Must come before any waiting, as nothing in the queue can finish while the gate is shut.
        gate.Set();

        // The failing piece is left out and awaited by itself, since WhenAll would pass its
        // exception on.
        await Task.WhenAll(holding, first, last);
        await Assert.ThrowsAsync<InvalidOperationException>(() => failing);
        // After a restart the notes come from the file, so this tells what was truly written and
        // not what memory held.
        await test.Restart();
        Assert.Equal(["first", "last"], await test.Server.World.Database.Run(records => records.All<Note>().ConvertAll(note => note.Text)));
    }

    [Fact]
    public async Task Whoever_was_heard_before_the_end_is_answered_and_kept()
    {
        await using var test = await TestServer.Start();
        // ToList starts all 200 at once; without it the Select would not have run before the
        // server stops.
        var written = Enumerable
            .Range(0, 200)
            .Select(number => test.Server.World.Database.Run(records => records.Add(new Note { Text = $"{number}" })))
            .ToList();
        await test.Stop();
        // Checked without awaiting: when Stop returns, each must already have its answer.
        Assert.All(written, static note => Assert.True(note.IsCompletedSuccessfully));
        await test.Restart();
        Assert.Equal(written.Count, await test.Server.World.Database.Run(records => records.All<Note>().Count));
    }

    [Fact]
    public async Task What_has_a_key_is_found_by_the_one_that_was_last_written()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        // Within one piece of work, Find already knows what was added or removed a moment ago, and
        // gives the same object that Add returned.
        await database.Run(records =>
        {
            Assert.Null(records.Find<Book>("fables"));
            var book = records.Add(new Book { Title = "fables" });
            Assert.Same(book, records.Find<Book>("fables"));
            records.Remove(book);
            Assert.Null(records.Find<Book>("fables"));
            records.Add(new Book { Title = "riddles" });
        });
        // The record is changed in place, its key as well, and no call asks for saving. The end of
        // the work has to notice both changes.
        await database.Run(records =>
        {
            var book = records.All<Book>().Single();
            Assert.Same(book, records.Find<Book>("riddles"));
            book.Title = "proverbs";
            book.Readers.Add("owl");
        });

        // The old title must lead nowhere and the new one to the same book, or the lookup by key
        // would lag behind the record.
        await database.Run(records =>
        {
            Assert.Null(records.Find<Book>("riddles"));
            Assert.Equal(["owl"], records.Find<Book>("proverbs")!.Readers);
        });
    }

    [Fact]
    public async Task Whoever_fails_takes_back_what_he_was_the_first_to_keep_and_what_stays_in_memory()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        for (var attempt = 0; attempt < 2; attempt++)
        {
            // The first time, the table itself goes as well.
            await Assert.ThrowsAsync<InvalidOperationException>(() =>
                database.Run(records =>
                {
                    records.Add(new Seal { Name = "owl" });
                    throw new InvalidOperationException();
                })
            );
            // A seal that stays in memory must be forgotten along with the failed work, or Find
            // would give one that the file doesn't have.
            await database.Run(records => Assert.Null(records.Find<Seal>("owl")));
        }

        var owl = await database.Run(records => records.Add(new Seal { Name = "owl", Words = "本を返すまで、夜は明けない" }));
        await database.Run(records =>
        {
            // The same object as in the earlier call, so it was kept and not read again.
            Assert.Same(owl, records.Find<Seal>("owl"));
            records.Remove(owl);
        });
        // The work fails after the removal was already written, and undoing it must not bring the
        // seal back. The assertion inside counts too: its own exception would be of another type,
        // and ThrowsAsync would not accept it.
        await Assert.ThrowsAsync<InvalidOperationException>(() =>
            database.Run(records =>
            {
                Assert.Null(records.Find<Seal>("owl"));
                throw new InvalidOperationException();
            })
        );
        await database.Run(records =>
        {
            records.Add(new Seal { Name = "", Words = owl.Words });
            Assert.Equal([""], records.All<Seal>().ConvertAll(seal => seal.Name));
        });
        await test.Restart();
        // Read from the file, so the Japanese text must survive being stored unchanged.
        Assert.Equal(owl.Words, await test.Server.World.Database.Run(records => records.Find<Seal>("")!.Words));
    }

    [Fact]
    public async Task What_stays_in_memory_is_what_the_file_says()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        await database.RunKeepingRecords(records => records.Add(new Shelf { Place = "door", Books = 1 }));
        // Find and All must share one object. Two objects for one row could be changed apart from
        // each other.
        var first = await database.RunKeepingRecords(records => records.Find<Shelf>("door"));
        Assert.Same(first, await database.RunKeepingRecords(records => records.All<Shelf>().Single()));

        // One that was handed out belongs to whoever has it.
        (await database.Run(records => records.Find<Shelf>("door")))!.Books = 9;
        // The 9 was written to an object that Run had given away, outside any work, so it counts
        // nowhere.
        await AssertBooks(1);
        await Assert.ThrowsAsync<InvalidOperationException>(() =>
            database.RunKeepingRecords<int>(records =>
            {
                records.Find<Shelf>("door")!.Books = 5;
                throw new InvalidOperationException();
            })
        );
        // The 5 was set on the object in memory before the failure. It must be dropped there too,
        // or the next reader would see a number that was never written.
        await AssertBooks(1);
        // The two ways must see each other's changes: 2 is set through one, 1 is added through the
        // other, and 3 is read.
        await database.RunKeepingRecords(records => records.Find<Shelf>("door")!.Books = 2);
        await database.Run(records => records.Find<Shelf>("door")!.Books += 1);
        await AssertBooks(3);
        // The old shelf and the new one have the same key within one piece of work, so the removal
        // has to take effect before the addition.
        await database.RunKeepingRecords(records =>
        {
            records.Remove(records.Find<Shelf>("door")!);
            return records.Add(new Shelf { Place = "door", Books = 4 });
        });
        await AssertBooks(4);
        await test.Restart();
        // The restart makes a new World with a new database. AssertBooks reads this variable, so
        // it must be set again before the next check.
        database = test.Server.World.Database;
        await AssertBooks(4);

        async Task AssertBooks(int count) =>
            Assert.Equal(count, await database.RunKeepingRecords(records => records.Find<Shelf>("door")!.Books));
    }

    /// <summary>A change deep within is one like any other.</summary>
    [Theory]
    [InlineData("a text", false)]
    [InlineData("a list", false)]
    [InlineData("a part of a list", false)]
    [InlineData("a set", false)]
    [InlineData("a table", false)]
    [InlineData("a part of a table", false)]
    [InlineData("nothing", true)]
    public async Task Whatever_changes_in_a_record_is_kept(string change, bool isSame)
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        // The chest begins with something in each collection, so that the cases can change a part
        // that is already there as well as add one.
        var before = await database.RunKeepingRecords(records =>
            Json.Copy(
                    records.Add(
                        new Chest
                        {
                            Numbers = [1],
                            Drawers = [new Drawer { Label = "old" }],
                            Names = ["owl"],
                            Shelves = { ["top"] = new Drawer { Label = "old" } },
                        }
                    )
                )
                .ToJsonString()
        );
        var after = await database.RunKeepingRecords(records =>
        {
            var chest = records.All<Chest>().Single();
            // One branch per case; "nothing" matches none and leaves the chest as it was.
            if (change == "a text")
                chest.Owner = "owl";
            else if (change == "a list")
                chest.Numbers.Add(2);
            else if (change == "a part of a list")
                chest.Drawers![0].Label = "new";
            else if (change == "a set")
                chest.Names.Add("cat");
            else if (change == "a table")
                chest.Shelves["bottom"] = null;
            else if (change == "a part of a table")
                chest.Shelves["top"]!.Label = "new";
            return Json.Copy(chest).ToJsonString();
        });
        await test.Restart();
        // Compares the text taken after the change with what the file gives back, so a change that
        // went unnoticed shows up as the old text.
        Assert.Equal(after, await test.Server.World.Database.Run(records => Json.Copy(records.All<Chest>().Single()).ToJsonString()));
        // Guards the cases themselves: a misspelt name would change nothing, and then before and
        // after would be equal where they should differ.
        Assert.Equal(isSame, before == after);
    }

    [Fact]
    public async Task What_a_player_has_is_known_whoever_adds_takes_or_loses_something()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        await Change(records => records.Add(new Note { PlayerId = 1, Text = "first" }));
        await AssertNotes(["first"], []);
        await Change(records => records.Add(new Note { PlayerId = 1, Text = "second" }));
        await AssertNotes(["first", "second"], []);
        // Giving a note to another player must take it from the one list and put it in the other,
        // though it was neither added nor removed.
        await Change(records => records.Of<Note>(1)[0].PlayerId = 2);
        await AssertNotes(["second"], ["first"]);
        await Change(records => records.Remove(records.Of<Note>(2)[0]));
        await AssertNotes(["second"], []);
        // One that was handed out is read anew.
        (await database.Run(records => records.Of<Note>(1)))[0].Text = "nobody's";
        await AssertNotes(["second"], []);
        // Four notes exist at that moment: "second", "0", "1" and "2". The newest two stay,
        // whoever owns them, so player 1 loses his as well.
        await Change(records =>
        {
            for (var more = 0; more < 3; more++)
                records.Add(new Note { PlayerId = 2, Text = $"{more}" });
            records.KeepNewest<Note>(2);
        });
        await AssertNotes([], ["1", "2"]);

        // Wraps an action, since RunKeepingRecords wants a result; the value is of no use.
        Task Change(Action<Records> change) =>
            database.RunKeepingRecords(records =>
            {
                change(records);
                return true;
            });

        // Looks at the lists of both players and at that of all notes, which must agree after each
        // change. Sorting makes the order in which they are read irrelevant.
        async Task AssertNotes(string[] ofOne, string[] ofTwo) =>
            Assert.Equal(
                [ofOne, ofTwo, [.. ofOne.Concat(ofTwo).Order(StringComparer.Ordinal)]],
                await database.RunKeepingRecords<string[][]>(records =>
                    [Texts(records.Of<Note>(1)), Texts(records.Of<Note>(2)), Texts(records.All<Note>())]
                )
            );

        static string[] Texts(List<Note> notes) => [.. notes.Select(static note => note.Text).Order(StringComparer.Ordinal)];
    }

    [Fact]
    public async Task Only_whoever_breaks_a_rule_of_the_file_is_undone()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        await database.Run(records => records.Add(new Book { Title = "fables" }));

        // Neither is awaited yet, so both may be written together. The second "fables" breaks the
        // rule that a key is unique, and "riddles" must not go down with it.
        var twice = database.Run(records => records.Add(new Book { Title = "fables" }));
        var other = database.Run(records => records.Add(new Book { Title = "riddles" }));

        await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => twice);
        await other;
        await database.Run(records => Assert.Equal(["fables", "riddles"], records.All<Book>().ConvertAll(book => book.Title)));
    }

    /// <summary>
    /// 2028 is a leap year and 2026 is not, so the same 29 February is a time in one and none in
    /// the other. Month 13 and hour 24 give none either. A T may stand for the space, and missing
    /// seconds count as 0.
    /// </summary>
    [Theory]
    [InlineData("2026/12/31 23:59:09", "2026/12/31 23:59:09")]
    [InlineData("2028/02/29 00:00:00", "2028/02/29 00:00:00")]
    [InlineData("2026/02/29 00:00:00", null)]
    [InlineData("2026/13/01 00:00:00", null)]
    [InlineData("2026/01/01 24:00:00", null)]
    [InlineData("2026/01/01T00:00:00", "2026/01/01 00:00:00")]
    [InlineData("2026/01/01 00:00", "2026/01/01 00:00:00")]
    public void Rows_tell_times_or_none(string text, string? expected)
    {
        var time = Row.Of(("at", text)).Time("at");
        // In a format, "/" and ":" stand for the separators of a culture, so the invariant one is
        // named to get the same text on any machine.
        Assert.Equal(expected, time?.ToString("yyyy/MM/dd HH:mm:ss", System.Globalization.CultureInfo.InvariantCulture));
    }

    /// <summary>Two subjects may have a class of one name; their records would land in each other's hands.</summary>
    [Fact]
    public void Every_kind_of_record_has_a_table_of_its_own()
    {
        var kinds = typeof(LocalServer.Storage.Record)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(LocalServer.Storage.Record)) && !type.IsAbstract);
        // Groups the kinds by table name and expects no group of two or more; a failure lists the
        // names that clash.
        Assert.Empty(kinds.GroupBy(LocalServer.Storage.Record.TableOf).Where(kind => kind.Count() > 1).Select(kind => kind.Key));
    }

    /// <summary>
    /// Its key can change after it was stored, unlike those of the shelf and the seal.
    /// </summary>
    private sealed class Book : LocalServer.Storage.Record
    {
        public required string Title { get; set; }

        public List<string> Readers { get; init; } = [];

        public override string Key() => Title;
    }

    /// <summary>
    /// The place is fixed but the number of books is not, so memory and file could drift apart.
    /// </summary>
    private sealed class Shelf : LocalServer.Storage.Record
    {
        public required string Place { get; init; }

        public int Books { get; set; }

        public override string Key() => Place;
    }

    /// <summary>One that stays in memory, since nobody can change it.</summary>
    private sealed class Seal : LocalServer.Storage.Record
    {
        public required string Name { get; init; }

        public string Words { get; init; } = "";

        public override string Key() => Name;
    }

    /// <summary>
    /// Has no key and is read through All. Its properties cover the ways a change can hide: a plain
    /// value, a list, objects in a list, a set and a table with objects that may be null.
    /// </summary>
    private sealed class Chest : LocalServer.Storage.Record
    {
        public string? Owner { get; set; }

        public List<int> Numbers { get; set; } = [];

        public List<Drawer>? Drawers { get; set; }

        public HashSet<string> Names { get; init; } = [];

        public Dictionary<string, Drawer?> Shelves { get; init; } = [];
    }

    /// <summary>
    /// Not a record and without a table; it is stored as part of its chest, so changing its label
    /// must count as a change of the chest.
    /// </summary>
    private sealed class Drawer
    {
        public string Label { get; set; } = "";
    }

    /// <summary>
    /// Without a key, so several notes may have the same text, and the owner's number from the base
    /// class is what they are sorted by.
    /// </summary>
    private sealed class Note : LocalServer.Storage.Record
    {
        public required string Text { get; set; }
    }
}
