using LocalServer.Links;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Links;

public class LinkTests
{
    [Theory]
    [InlineData("&redirect_uri=https://example.com/", false)]
    [InlineData("&redirect_uri=tidecrest://callback.example.com", false)]
    [InlineData("&redirect_uri=tidecrest://callback", true)]
    public async Task Tokens_are_given_to_the_game_alone(string redirect, bool admits)
    {
        await using var test = await TestServer.Start();
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(test.Server.Address) };
        var address = "/brimwell/authorization?client_id=luminart&state=s&nonce=n" + redirect;
        Assert.Equal(admits, (await browser.GetStringAsync(address)).Contains("<form"));
        using var form = new FormUrlEncodedContent(
            new Dictionary<string, string>
            {
                ["name"] = "ユズリ",
                ["password"] = "oyasuminasai",
                ["act"] = "register",
            }
        );
        var answer = await browser.PostAsync(address, form);
        Assert.Equal(admits, (await answer.Content.ReadAsStringAsync()).Contains("access_token"));
    }

    [Fact]
    public async Task Nobody_is_taken_over_with_tokens_that_do_not_belong_together()
    {
        await using var test = await TestServer.Start();
        using var player = await test.LogIn();
        var mine = await Tokens("ユズリ", "one");
        var other = await Tokens("ガスパル", "two");
        Assert.True((bool)(await player.Post("take_overes/token_verification_api", mine))["success"]!);

        foreach (
            var wrong in new[]
            {
                With(mine, "nonce", "two"),
                With(mine, "id_token", (string)other["id_token"]!),
                With(mine, "access_token", (string)other["access_token"]!),
                With(mine, "id_token", Forged(mine)),
                other,
            }
        )
            Assert.Equal("", (string?)(await player.Post("take_overes/inherit_user", wrong))["uuid"]);
        test.Time.Advance(2 * 60 * 60 + 1);
        Assert.Equal("", (string?)(await player.Post("take_overes/inherit_user", mine))["uuid"]);

        Task<JObject> Tokens(string name, string nonce) =>
            test.Server.World.Database.Run(records =>
            {
                var account = OutsideAccounts.Register(records, Service.Publisher, name, Passwords.Keep("oyasuminasai"));
                var (access, id) = PublisherLogin.Give(records, account, nonce, test.Server.World.Now);
                return new JObject
                {
                    ["access_token"] = access,
                    ["id_token"] = id,
                    ["nonce"] = nonce,
                };
            });
    }

    [Fact]
    public async Task A_forgotten_password_is_changed_by_letter_once()
    {
        await using var test = await TestServer.Start();
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(test.Server.Address) };
        await Send("/luminart/sign_up", ("email", "yuzuri@example.com"), ("password", "oyasuminasai"));
        await Send("/users/password/new", ("email", "yuzuri@example.com"));
        var letter = Directory.GetFiles(Path.Combine(test.Server.World.Settings.DataFolder, "mail")).Single();
        var address = (await File.ReadAllLinesAsync(letter))[1];
        Assert.Contains("パスワードを変えました", await Send(address, ("password", "ohayougozaimasu")));
        Assert.Contains("もう使えません", await Send(address, ("password", "konbanwadesu")));
        var world = test.Server.World;
        await OutsideAccounts.Check(world, Service.Portal, "yuzuri@example.com", "ohayougozaimasu");

        // Many tries at once are no more than the same one after the other.
        var guesses = Enumerable
            .Range(0, 40)
            .Select(async guess =>
                (
                    await Record.ExceptionAsync(() => OutsideAccounts.Check(world, Service.Portal, "yuzuri@example.com", $"guess {guess}"))
                )!.Message
            );
        Assert.Equal(10, (await Task.WhenAll(guesses)).Count(static told => told.Contains("違います")));

        async Task<string> Send(string path, params (string Name, string Value)[] fields)
        {
            using var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
            var answer = await browser.PostAsync(path, form);
            return await answer.Content.ReadAsStringAsync();
        }
    }

    private static JObject With(JObject tokens, string name, string value)
    {
        var copy = (JObject)tokens.DeepClone();
        copy[name] = value;
        return copy;
    }

    /// <summary>The same claims under somebody else's signature.</summary>
    private static string Forged(JObject tokens)
    {
        var parts = ((string)tokens["id_token"]!).Split('.');
        return $"{parts[0]}.{parts[1]}.{new string('A', parts[2].Length)}";
    }
}
