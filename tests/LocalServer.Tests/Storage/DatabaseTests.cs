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

    /// <summary>Two subjects may have a class of one name; their records would land in each other's hands.</summary>
    [Fact]
    public void Every_kind_of_record_has_a_table_of_its_own()
    {
        var kinds = typeof(LocalServer.Storage.Record)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(LocalServer.Storage.Record)) && !type.IsAbstract);
        Assert.Empty(kinds.GroupBy(LocalServer.Storage.Record.TableOf).Where(kind => kind.Count() > 1).Select(kind => kind.Key));
    }

    private sealed class Note : LocalServer.Storage.Record
    {
        public required string Text { get; set; }
    }
}
