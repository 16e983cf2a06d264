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
        var first = database.Run(records => records.Add(new Note { Text = "first" }));
        var failing = database.Run(records =>
        {
            records.All<Note>()[0].Text = "changed";
            records.Add(new Note { Text = "failing" });
            throw new InvalidOperationException();
        });
        var last = database.Run(records => records.Add(new Note { Text = "last" }));
        gate.Set();

        await Task.WhenAll(holding, first, last);
        await Assert.ThrowsAsync<InvalidOperationException>(() => failing);
        await test.Restart();
        Assert.Equal(["first", "last"], await test.Server.World.Database.Run(records => records.All<Note>().ConvertAll(note => note.Text)));
    }

    [Fact]
    public async Task What_has_a_key_is_found_by_the_one_that_was_last_written()
    {
        await using var test = await TestServer.Start();
        var database = test.Server.World.Database;
        await database.Run(records =>
        {
            Assert.Null(records.Find<Book>("fables"));
            var book = records.Add(new Book { Title = "fables" });
            Assert.Same(book, records.Find<Book>("fables"));
            records.Remove(book);
            Assert.Null(records.Find<Book>("fables"));
            records.Add(new Book { Title = "riddles" });
        });
        await database.Run(records =>
        {
            var book = records.All<Book>().Single();
            Assert.Same(book, records.Find<Book>("riddles"));
            book.Title = "proverbs";
            book.Readers.Add("owl");
        });

        await database.Run(records =>
        {
            Assert.Null(records.Find<Book>("riddles"));
            Assert.Equal(["owl"], records.Find<Book>("proverbs")!.Readers);
        });
    }

    /// <summary>Two subjects may have a class of one name; their records would land in each other's hands.</summary>
    [Fact]
    public void Every_kind_of_record_has_a_table_of_its_own()
    {
        var kinds = typeof(LocalServer.Storage.Record)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(LocalServer.Storage.Record)) && !type.IsAbstract);
        Assert.Empty(kinds.GroupBy(LocalServer.Storage.Record.TableOf).Where(kind => kind.Count() > 1).Select(kind => kind.Key));
    }

    private sealed class Book : LocalServer.Storage.Record
    {
        public required string Title { get; set; }

        public List<string> Readers { get; init; } = [];

        public override string Key() => Title;
    }

    private sealed class Note : LocalServer.Storage.Record
    {
        public required string Text { get; set; }
    }
}
