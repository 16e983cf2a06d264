/*
 * Checks the rules that hold for requests whatever they ask for: who may call, what can be read,
 * how a repeated request gets its first answer, and what is written to disk and log. Most tests
 * start a TestServer and speak to it through TestClient, or through a plain HttpClient where the
 * request itself has to be malformed. The tests on repeated requests name them explicitly, because
 * an answer is kept under that name. The last tests need no client and look at the files
 * themselves.
 */
using System.Net;
using System.Text;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Tests.Requests;

public class RequestTests
{
    [Theory]
    [InlineData("Origin", "http://evil.example")]
    [InlineData("Host", "evil.example")]
    public async Task Web_pages_can_not_call_it(string header, string value)
    {
        await using var test = await TestServer.Start();
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Get, test.Server.Address + "/api/access_points");
        // Only this one header is foreign, so the refusal comes from it. It is added without
        // validation to be sent just as it stands.
        request.Headers.TryAddWithoutValidation(header, value);
        Assert.Equal(HttpStatusCode.Forbidden, (await http.SendAsync(request)).StatusCode);
    }

    /// <summary>
    /// The first four have characters that are invisible or change how others are shown: zero-width
    /// spaces, a reversal of direction, a blank that counts as a letter, and a joiner within an
    /// emoji. The spaces count as no letters at all, and the last name has nine, one too many.
    /// </summary>
    [Theory]
    [InlineData("\u200B\u200B", "使えない文字")]
    [InlineData("\u202Eabc", "使えない文字")]
    [InlineData("\u3164", "使えない文字")]
    [InlineData("👩\u200D🍳", "使えない文字")]
    [InlineData("   ", "1文字から")]
    [InlineData("とても長い名前の人", "8文字まで")]
    public async Task A_name_that_nobody_can_read_is_none(string name, string reason)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        Assert.Contains(reason, await client.Refused("players/update_name", new { name }));
    }

    /// <summary>
    /// The first is cut off, the next two are JSON but no object, and the last has half of a
    /// surrogate pair. The raw literal leaves its escape untouched, so it is the server that has to
    /// decode it.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("null")]
    [InlineData("""{ "uuid": "half a letter: \ud800" }""")]
    public async Task What_can_not_be_read_is_refused(string body)
    {
        await using var test = await TestServer.Start();
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var content = new StringContent(body, Encoding.UTF8, "application/json");
        var answer = await http.PostAsync(test.Server.Address + "/api/users/login", content);
        // The message travels in a header as Base64 of its UTF-8 bytes, so it has to be decoded
        // before it can be compared.
        var message = Convert.FromBase64String(answer.Headers.GetValues("App-Message").Single());
        Assert.Contains("送られた内容が正しくありません", Encoding.UTF8.GetString(message));
    }

    [Fact]
    public async Task A_path_without_end_keeps_nobody_busy()
    {
        await using var test = await TestServer.Start();
        using var client = new TestClient(test.Server.Address);
        var path = string.Join('/', Enumerable.Repeat("a", 3000));
        // The path has 3000 parts. If matching it took unreasonably long, WaitAsync would end the
        // test with a timeout instead of letting it hang.
        Assert.Equal(404, (await client.Send(HttpMethod.Get, path).WaitAsync(TestServer.LongestWait)).HttpStatus);
    }

    [Fact]
    public async Task Whoever_has_only_the_cookie_changes_nothing()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The cookie stays valid and only the token is wrong, which is the position of a page that
        // makes the browser send the cookie along.
        client.AuthenticityToken = "guessed";
        Assert.Equal(AnswerStatus.StaleLogin, (await client.Ask("games/init")).Status);
    }

    [Fact]
    public async Task A_request_that_comes_again_gets_its_first_answer_also_from_a_server_that_was_started_again()
    {
        await using var test = await TestServer.Start();
        using var client = new TestClient(test.Server.Address);
        var first = await client.Ask("users/login", new { uuid = "a", register = "True" }, request: "one");
        Assert.Equal(first, await client.Ask("users/login", new { uuid = "a", register = "True" }, request: "one"));
        await test.Restart();
        // Still the same after the restart, so the answer was kept on disk and not just in memory.
        // The name "two" below shows that it is the name that decides, as the order is the same.
        Assert.Equal(first, await client.Ask("users/login", new { uuid = "a", register = "True" }, request: "one"));
        Assert.NotEqual(first, await client.Ask("users/login", new { uuid = "a", register = "True" }, request: "two"));
    }

    /// <summary>The answer to a login is a login.</summary>
    [Fact]
    public async Task Nobody_gets_an_answer_that_was_kept_for_another()
    {
        await using var test = await TestServer.Start();
        using var client = new TestClient(test.Server.Address);
        using var thief = new TestClient(test.Server.Address);
        await client.Ask("users/login", new { uuid = "a", register = "True" }, request: "one");
        await thief.Ask("users/login", new { uuid = "b", register = "True" }, request: "one");
        // Neither was logged in and both named their request "one", yet each must have a login of
        // his own.
        Assert.NotEqual(client.Cookie, thief.Cookie);
        // Without a cookie he is nobody, and knowing the name "two" must not get him the answer
        // that was kept for the client.
        thief.Cookie = null;
        await client.LogIn("a");
        await client.Ask("games/init", request: "two");
        Assert.Equal(AnswerStatus.StaleLogin, (await thief.Ask("games/init", request: "two")).Status);
    }

    /// <summary>He asks again before he goes on: of his own answers only the last ones are kept, and those of others all the same.</summary>
    [Theory]
    [InlineData("users/login")]
    [InlineData("players/home_tap")]
    public async Task Nobody_fills_the_disk_with_answers_or_pushes_out_those_of_others(string path)
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        using var other = await test.LogIn("other");
        var heard = await other.Ask("players/home_tap", request: "one");
        for (var times = 0; times < 100; times++)
            await client.Ask(path, new { uuid = "device", register = "True" });

        // After more than a hundred requests at most 50 answers may be left, and the one that the
        // other client got before them must still be among these.
        Assert.InRange(await CountKept(test), 1, 50);
        Assert.Equal(heard, await other.Ask("players/home_tap", request: "one"));
    }

    [Fact]
    public async Task An_answer_that_has_changed_nothing_is_not_kept()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn();
        // The first request may still change something; the count is taken after it, so that only
        // the repetition is measured.
        await client.Get("achievements");
        var before = await CountKept(test);
        await client.Get("achievements");
        Assert.Equal(before, await CountKept(test));
    }

    private static Task<int> CountKept(TestServer test) => test.Server.World.Database.Run(records => records.All<KeptReply>().Count);

    [Fact]
    public async Task A_damaged_file_is_named_and_left_as_it_is()
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        var file = Path.Combine(folder, "library.db");
        var rubbish = string.Concat(Enumerable.Repeat("rubbish ", 1000));
        await File.WriteAllTextAsync(file, rubbish);
        var problem = await Assert.ThrowsAsync<UnusableFileException>(() => GameServer.Start(new ServerSettings { DataFolder = folder }));
        Assert.Contains($"{file} is damaged", problem.Message);
        // The content must be untouched, so that whatever can be saved from a damaged file is
        // still there.
        Assert.Equal(rubbish, await File.ReadAllTextAsync(file));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Two_servers_do_not_share_a_folder()
    {
        await using var test = await TestServer.Start();
        // The settings of the running server name the same folder, so the second start must fail
        // while the first still holds it.
        var problem = await Assert.ThrowsAsync<UnusableFileException>(() => GameServer.Start(test.Server.World.Settings));
        Assert.Contains("Another server", problem.Message);
    }

    [Fact]
    public async Task Nobody_writes_lines_of_his_own_into_the_log()
    {
        await using var test = await TestServer.Start();
        using var client = new TestClient(test.Server.Address);
        // Decoded, %0A is a line break; written as it is, the rest of the path would begin a line
        // of its own.
        await client.Send(HttpMethod.Get, "x%0Aforged");
        Assert.DoesNotContain(await test.ReadLog(), line => line.StartsWith("forged", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Nothing_that_logs_someone_in_stands_in_the_log()
    {
        await using var test = await TestServer.Start();
        using var client = await test.LogIn("secret-device");
        await client.Send(HttpMethod.Get, "users/resume?password=secret-password");
        var text = string.Join('\n', await test.ReadLog());
        // Without this the next check would also pass if the request had not been logged at all.
        Assert.Contains("users/resume", text);
        // The word "secret" is in both the device's name and the password, so one search covers
        // the two.
        Assert.All([client.Cookie!, client.ClientId!, client.AuthenticityToken!, "secret"], secret => Assert.DoesNotContain(secret, text));
    }

    [Fact]
    public void Whoever_asks_without_end_does_not_fill_the_disk_with_the_log_of_it()
    {
        var folder = Directory.CreateTempSubdirectory("log");
        // The block closes the log before its files are measured.
        using (var log = new Log(Path.Combine(folder.FullName, "server.log")))
            for (var line = 0; line < 100_000; line++)
                log.Write(new string('a', 500));
        // 100,000 lines of 500 letters are 50 million bytes, so the log can stay below 40 million
        // only by dropping some. All files in the folder count, in case it is spread over several.
        Assert.InRange(folder.GetFiles().Sum(static file => file.Length), 1, 40_000_000);
        folder.Delete(recursive: true);
    }
}
