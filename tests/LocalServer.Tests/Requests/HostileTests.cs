/*
 * Sends each hostile value in every field and path of nearly all routes, as one logged-in player
 * against another. The server must answer each request in an orderly way, and the victim's
 * possessions, written out as one text before and after, must be the same. The routes come from
 * the server and the fields from ReadFields, so new ones are covered without a change here.
 */
using LocalServer.Items;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Storage;
using LocalServer.Towers;
using LocalServer.Units;
using LocalServer.Weapons;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Requests;

/// <summary>What no honest client sends, to every request that there is.</summary>
[Trait("Seconds", "10")]
public class HostileTests
{
    /// <summary>These two begin something new for whoever asks.</summary>
    private static readonly string[] Open = ["POST users/login", "GET games/masters"];

    /// <summary>
    /// All but the last three are JSON and are parsed as such; those three are labels that the test
    /// replaces with ids of the victim.
    /// </summary>
    public static TheoryData<string> Cases =>
        [
            "-1",
            "0",
            "2147483647",
            "-2147483648",
            "99999999999999999999",
            "1.5",
            "null",
            "true",
            "{}",
            "[]",
            "\"\"",
            "\"unknown\"",
            "\"' OR 1=1; --\"",
            "\"../../server.log\"",
            "a unit of another player",
            "a weapon of another player",
            "another player",
        ];

    [Theory]
    [MemberData(nameof(Cases))]
    public async Task No_request_breaks_or_touches_what_is_anothers(string value)
    {
        await using var test = await TestServer.Start();
        using var victim = await test.LogIn("victim");
        using var attacker = await test.LogIn("attacker");
        // Taken after both logins, so that what a login itself gives or changes does not count as
        // damage.
        var before = await Possessions(test, victim.PlayerId);
        var sent = value switch
        {
            "a unit of another player" => victim.State["units"]![0]!["id"]!,
            "a weapon of another player" => victim.Player["weapons"]![0]!["id"]!,
            "another player" => victim.PlayerId,
            _ => JToken.Parse(value),
        };
        foreach (var route in test.Server.Routes.Names.Except(Open))
        {
            var (method, path) = (route.Split(' ')[0], route.Split(' ')[1]);
            // A path can only carry a plain value: null, {} and [] become "x" there, while the
            // body still carries them as they are.
            path = path.Replace("{}", Uri.EscapeDataString(sent is JValue { Value: { } text } ? $"{text}" : "x"));
            var answer = await attacker.Send(new HttpMethod(method), path, method == "POST" ? ReadFields.All.Body(_ => sent) : null);
            Assert.True(answer.HttpStatus is 200 or 404, $"{route}: {answer.HttpStatus}");
            Assert.False(answer.Message.Contains("サーバーで問題"), $"{route} breaks");
        }
        Assert.Equal(before, await Possessions(test, victim.PlayerId));
        // Nor may the attacker get into debt with his own items, as a negative or huge count could
        // make him.
        var left = await test.Server.World.Database.Run(records => records.Of<Item>(attacker.PlayerId).Min(item => item.Num));
        Assert.True(left >= 0);
    }

    /// <summary>
    /// Turns the records into one text, so that any changed field shows in a comparison. A new kind
    /// of possession is guarded only once it is added here.
    /// </summary>
    private static Task<string> Possessions(TestServer test, int playerId) =>
        test.Server.World.Database.Run(records =>
            System.Text.Encoding.UTF8.GetString(
                Json.Reply(
                    new object[]
                    {
                        records.Find<Player>(playerId)!,
                        records.Of<Unit>(playerId),
                        records.Of<Weapon>(playerId),
                        records.Of<Item>(playerId),
                        records.Of<StoredParty>(playerId),
                        records.Of<Quest>(playerId),
                        records.Of<Area>(playerId),
                        records.Of<TowerRun>(playerId),
                        records.Of<Present>(playerId),
                    }
                )
            )
        );
}
