/*
 * Writes small JSON lists into the master and server folders of a temporary directory and checks
 * how MasterRows joins, finds and dates their rows. xUnit makes a new instance for each test, so
 * each has its own directory, which Dispose deletes. A test has to write its lists before it asks
 * for them.
 */
using System.Text;
using LocalServer.Masters;
using LocalServer.Storage;

namespace LocalServer.Tests.Masters;

public sealed class MasterRowsTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory().FullName;
    private readonly MasterRows rows;

    /// <summary>
    /// No list exists yet at this point, so the tests rely on lists being read only when they are
    /// asked for. The fixed clock makes relative times predictable.
    /// </summary>
    public MasterRowsTests() => rows = new MasterRows(content, new DateTime(2026, 4, 1, 12, 0, 0));

    public void Dispose() => Directory.Delete(content, recursive: true);

    [Fact]
    public void The_servers_row_completes_the_one_that_clients_have()
    {
        Write("master", "skills", """[{ "code": "a", "mp": 3, "effects": [{ "kind": 1 }, { "kind": 8 }] }, { "code": "b" }]""");
        // Effects are joined by their place in the list: the first gains damage_ratio, and the
        // empty object leaves the second as it is.
        Write("server", "skills", """[{ "code": "a", "hate": 100, "effects": [{ "damage_ratio": 2.0 }, {}] }]""");

        var row = rows.Get("skills", "a");

        Assert.Equal(
            """{"code":"a","mp":3,"effects":[{"kind":1,"damage_ratio":2.0},{"kind":8}],"hate":100}""",
            Encoding.UTF8.GetString(Json.Reply(row))
        );
    }

    [Fact]
    public void A_row_for_a_code_that_clients_lack_is_an_error()
    {
        Write("master", "skills", """[{ "code": "a" }]""");
        Write("server", "skills", """[{ "code": "b" }]""");
        Assert.Contains("'b'", Assert.Throws<KeyNotFoundException>(() => rows.All("skills")).Message);
    }

    [Fact]
    public void Lists_of_the_server_alone_stand_for_themselves()
    {
        Write("server", "lessons", """[{ "code": "a" }]""");
        Assert.Equal("a", Assert.Single(rows.All("lessons")).Text("code"));
        Assert.NotNull(rows.Find("lessons", "a"));
    }

    [Fact]
    public void Growth_is_found_by_group_and_level()
    {
        Write("master", "growth", """[{ "group_code": "g", "level": 1, "hp": 5 }, { "group_code": "g", "level": 2, "hp": 8 }]""");
        // These rows have no code, so group and level together are the key. A level that is
        // missing throws instead of falling back to a neighbour.
        Assert.Equal(8, rows.OfLevel("growth", "g", 2).Number("hp"));
        Assert.Throws<KeyNotFoundException>(() => rows.OfLevel("growth", "g", 3));
    }

    [Fact]
    public void Times_count_from_today()
    {
        // The clock's noon plays no part: this is four o'clock on the calendar day after the
        // clock's, and Text gives it fully worked out.
        Write("master", "events", """[{ "code": "e", "end_at": "today+1 04:00" }]""");
        Assert.Equal("2026/04/02 04:00:00", rows.Get("events", "e").Text("end_at"));
    }

    private void Write(string folder, string list, string rows)
    {
        Directory.CreateDirectory(Path.Combine(content, folder));
        File.WriteAllText(Path.Combine(content, folder, list + ".json"), rows);
    }
}
