/*
 * Checks who gets hold of an account: by tokens from the sign-in page, by taking a player over to
 * another device, through the store's login, and by a letter for a forgotten password. The
 * takeover tests make their tokens directly in the database with Tokens, link them to a player
 * through token_verification_api, and then hand them to inherit_user, which answers with the uuid
 * to log in with, or an empty one when it refuses. Channel names are compared before and after,
 * because a device that has lost the player must not go on hearing him.
 */
using LocalServer.Links;
using LocalServer.Tests.Battles;
using LocalServer.Tests.Realtime;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Links;

public class LinkTests
{
    /// <summary>
    /// A foreign web address, the game's own scheme with a longer host, and the exact address. The
    /// second begins with the same characters as the third, so comparing only the beginning would
    /// let it in.
    /// </summary>
    [Theory]
    [InlineData("&redirect_uri=https://example.com/", false)]
    [InlineData("&redirect_uri=tidecrest://callback.example.com", false)]
    [InlineData("&redirect_uri=tidecrest://callback", true)]
    public async Task Tokens_are_given_to_the_game_alone(string redirect, bool admits)
    {
        await using var test = await TestServer.Start();
        // Goes straight to the local server, whatever proxy the machine is set up with.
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
        // Sent even when no form was shown, since anybody can post without one. The redirect has
        // to be checked here again, not only when the page is drawn.
        var answer = await browser.PostAsync(address, form);
        Assert.Equal(admits, (await answer.Content.ReadAsStringAsync()).Contains("access_token"));
    }

    [Fact]
    public async Task Nobody_is_taken_over_with_tokens_that_do_not_belong_together()
    {
        await using var test = await TestServer.Start();
        using var player = await test.LogIn();
        var mine = await Tokens(test, "ユズリ", "one");
        var other = await Tokens(test, "ガスパル", "two");
        // Links the account to the player first. Without this the refusals below would prove
        // nothing, as there would be nobody to take over.
        Assert.True((bool)(await player.Post("take_overes/token_verification_api", mine))["success"]!);

        // In the first four, one piece doesn't fit the rest: the nonce, the id token, the access
        // token or the signature. The last set fits together, but its account was not linked to a
        // player.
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
        // One second more than two hours. The set that was accepted at the beginning is now too
        // old.
        test.Time.Advance(2 * 60 * 60 + 1);
        Assert.Equal("", (string?)(await player.Post("take_overes/inherit_user", mine))["uuid"]);
    }

    /// <summary>The raid that he is in goes on telling him, on the new device.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_device_that_was_left_hears_nothing_more(bool isRestarted)
    {
        await using var test = await TestServer.Start();
        using var old = await test.LogIn();
        using var friend = await test.LogIn("friend");
        var tokens = await Tokens(test, "ユズリ", "one");
        // Links the tokens to the old device's player, so that the friend's client can take him
        // over with them below.
        await old.Post("take_overes/token_verification_api", tokens);
        await old.Post(
            "matchings",
            new
            {
                code = "code_quest_raid_0001",
                unit_ids = old.Party,
                comment = "",
            }
        );
        var raid = await old.BeginRaid("20002");
        using var ear = await TestListener.Greet(test.Server.Address, old);
        var letters = (string)old.Player["player_private_chat_ch"]!;
        await ear.Subscribe(letters);

        var device = (string)(await friend.Post("take_overes/inherit_user", tokens))["uuid"]!;
        // After a restart only what was stored is left, so the new channels and the way back into
        // the raid must not live in memory alone.
        if (isRestarted)
            await test.Restart();

        using var @new = await test.LogIn(device);
        Assert.Equal(old.PlayerId, @new.PlayerId);
        var channels = (string[])["player_ch", "player_battle_ch", "player_private_chat_ch"];
        // It is the same player under new channel names. Keeping a name would let the old device
        // listen on, so all three have to change, and nobody may be left on the old ones.
        Assert.All(channels, channel => Assert.NotEqual((string?)old.Player[channel], (string?)@new.Player[channel]));
        Assert.All(channels, channel => Assert.False(test.Server.Channels.HasListeners((string)old.Player[channel]!)));
        using var line = await TestListener.Greet(test.Server.Address, @new);
        Assert.True(await line.Order(@new, raid, "start", new { speed2x = false }));
        Assert.True(await line.Order(@new, raid, "sync_all"));
        // The raid moves on when the hall is advanced by hand. What it then sends has to reach the
        // new battle channel, although the raid began under the old one.
        test.Time.Advance(5);
        await test.Server.World.Hall.Advance();
        await line.Delivery((string)@new.Player["player_battle_ch"]!);
    }

    /// <summary>The store's player may play on any device; whoever only logs in anew goes on listening.</summary>
    [Fact]
    public async Task Whom_the_store_knows_is_heard_for_on_the_last_device_alone()
    {
        await using var test = await TestServer.Start();
        var viewer = new { viewer_id = "viewer", onetime_token = "ticket" };
        // The note in the server's folder holds the same viewer and ticket that both clients send,
        // and must lie there before the first login.
        await File.WriteAllTextAsync(Path.Combine(test.Folder, Store.StoreDesk.Note), JObject.FromObject(viewer).ToString());
        using var first = new TestClient(test.Server.Address);
        using var second = new TestClient(test.Server.Address);

        // Logging in twice from one client keeps the channel, so a listener isn't cut off by it.
        // Only the login from the second client changes the name and drops whoever listens on the
        // old one.
        var channel = await Enter(first);
        Assert.Equal(channel, await Enter(first));
        using var ear = await TestListener.Greet(test.Server.Address);
        await ear.Subscribe(channel);

        Assert.NotEqual(channel, await Enter(second));
        Assert.False(test.Server.Channels.HasListeners(channel));

        async Task<string> Enter(TestClient client) =>
            (string)(await client.Post("users/login", viewer))["player"]!["player_private_chat_ch"]!;
    }

    [Fact]
    public async Task A_forgotten_password_is_changed_by_letter_once()
    {
        await using var test = await TestServer.Start();
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new Uri(test.Server.Address) };
        await Send("/luminart/sign_up", ("email", "yuzuri@example.com"), ("password", "oyasuminasai"));
        await Send("/users/password/new", ("email", "yuzuri@example.com"));
        // Within the same second somebody else asks as well.
        await Send("/luminart/sign_up", ("email", "gaspar@example.com"), ("password", "oyasuminasai"));
        await Send("/users/password/new", ("email", "gaspar@example.com"));
        var letters = Directory.GetFiles(Path.Combine(test.Server.World.Settings.DataFolder, "mail"));
        // Two letters asked for at nearly the same time must be two files; if their names were
        // made from the second alone, one would overwrite the other.
        Assert.Equal(2, letters.Length);
        // The older letter is the first one asked for, and its second line is the address to which
        // the new password is sent.
        var letter = letters.MinBy(File.GetLastWriteTimeUtc)!;
        var address = (await File.ReadAllLinesAsync(letter))[1];
        Assert.Contains("パスワードを変えました", await Send(address, ("password", "ohayougozaimasu")));
        Assert.Contains("もう使えません", await Send(address, ("password", "konbanwadesu")));
        var world = test.Server.World;
        // Check throws when a password is wrong, as the guesses below rely on, so merely getting
        // past this line shows that the new password holds and the refused second change did
        // nothing.
        await OutsideAccounts.Check(world, Service.Portal, "yuzuri@example.com", "ohayougozaimasu");

        // What could open an account is gone when its time is over, however often somebody has asked for it.
        for (var times = 0; times < 20; times++)
            await Send("/users/password/new", ("email", "yuzuri@example.com"));
        // Twenty more requests may not leave twenty more passes behind.
        Assert.InRange(await CountPasses(), 2, 9);
        // One second past the hour. The next request leaves its own pass as the only one, so the
        // expired ones of both accounts must have been cleared away.
        test.Time.Advance(3601);
        await Send("/users/password/new", ("email", "gaspar@example.com"));
        Assert.Equal(1, await CountPasses());

        // Many tries at once are no more than the same one after the other.
        var guesses = Enumerable
            .Range(0, 40)
            .Select(async guess =>
                (
                    await Record.ExceptionAsync(() => OutsideAccounts.Check(world, Service.Portal, "yuzuri@example.com", $"guess {guess}"))
                )!.Message
            );
        // WhenAll starts the 40 guesses together. Exactly 10 are told that the password is wrong;
        // the other 30 fail with a different message. Were the tries counted only after checking,
        // more than 10 could slip through at once.
        Assert.Equal(10, (await Task.WhenAll(guesses)).Count(static told => told.Contains("違います")));

        Task<int> CountPasses() => world.Database.Run(static records => records.All<Pass>().Count);

        // Gives back the page's text whatever the status, so refusals can be read like any other
        // answer. The path may also be the address taken from a letter.
        async Task<string> Send(string path, params (string Name, string Value)[] fields)
        {
            using var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
            var answer = await browser.PostAsync(path, form);
            return await answer.Content.ReadAsStringAsync();
        }
    }

    private static Task<JObject> Tokens(TestServer test, string name, string nonce) =>
        test.Server.World.Database.Run(records =>
        {
            var account = OutsideAccounts.Register(records, Service.Publisher, name, Passwords.Keep("oyasuminasai"));
            // Issued at the server's time, so moving test.Time makes these tokens grow old.
            var (access, id) = PublisherLogin.Give(records, account, nonce, test.Server.World.Now);
            return new JObject
            {
                ["access_token"] = access,
                ["id_token"] = id,
                ["nonce"] = nonce,
            };
        });

    private static JObject With(JObject tokens, string name, string value)
    {
        // Changes a copy, because the same good set is the starting point for several wrong ones
        // and is used again afterwards.
        var copy = (JObject)tokens.DeepClone();
        copy[name] = value;
        return copy;
    }

    /// <summary>The same claims under somebody else's signature.</summary>
    private static string Forged(JObject tokens)
    {
        // A token is header, claims and signature joined by dots. The first two stay and the third
        // becomes as many A's as it was long, so "h.c.xyz" turns into "h.c.AAA" and its length
        // gives nothing away.
        var parts = ((string)tokens["id_token"]!).Split('.');
        return $"{parts[0]}.{parts[1]}.{new string('A', parts[2].Length)}";
    }
}
