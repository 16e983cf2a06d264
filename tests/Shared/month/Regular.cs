using LocalServer.Masters;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

/// <summary>
/// A player who comes for half an hour every evening, pays nothing and spends sensibly. He keeps books of all that he gets and pays, and
/// compares them with what the server tells him when he comes again.
/// </summary>
public sealed partial class Regular : IDisposable
{
    public const string Device = "regular";

    private const string Pupil = "code_unit_3312_01";
    private const string LessonsBook = "code_item_0100_0000_03";

    /// <summary>The lessons that come before home is open to stroll about.</summary>
    private static readonly int[] FirstSteps = [1, 2, 3, 4, 5, 6, 7];

    private readonly TestServer test;
    private readonly Random chance;
    private Books? books;
    private DateTime lastSeen;

    private Regular(TestServer test, int seed)
    {
        this.test = test;
        Client = new TestClient(test.Server.Address);
        chance = new Random(seed);
        // Dice of its own: how often something has to be asked for is a matter of moments, and must not change his battles.
        Line = new BadLine(Client, new Random(seed));
    }

    public TestClient Client { get; }

    public BadLine Line { get; }

    /// <summary>The quests that he won for the first time this evening.</summary>
    public int NewToday => cleared.Count - known;

    /// <summary>Makes him a player, on his first evening.</summary>
    public static async Task<Regular> Join(TestServer test, int seed)
    {
        var regular = new Regular(test, seed);
        await regular.Enter();
        await regular.Post("players");
        await regular.Enter();
        await regular.Post("tutorials/show_tutorials", new { kinds = FirstSteps });
        await regular.Line.Ask(HttpMethod.Get, "users/login_bonus");
        // The lesson about skills brings the book that is read in it.
        var pupil = regular.Client.State["units"]!.First(static unit => (string?)unit["unit_code"] == Pupil);
        await regular.Post("active_abilities/use_books_lvup", new { unit_id = pupil["id"], item_codes = (string[])[LessonsBook] });
        return regular;
    }

    /// <summary>Plays an evening from the door to the door.</summary>
    public async Task<Progress> SpendEvening()
    {
        await Return();
        await OpenPresents();
        await Draw();
        await RaiseFighters();
        await Post("players/home_tap");
        await FightForHalfAnHour();
        await TakeRewards();
        await OpenPresents();
        await Draw();
        await Shop();
        await RaiseFighters();
        await Return();
        return HowFar();
    }

    public void Dispose() => Client.Dispose();

    private MasterRows Rows => test.Server.World.Masters;

    private Books Own => books!;

    private int Rank => (int)Client.Player["rank"]!;

    /// <summary>Logs in, and finds everything as he left it.</summary>
    private async Task Return()
    {
        await Enter();
        var told = Books.Of(Client.State, Rows);
        if (books is { } own)
        {
            var regained = told[Books.Food] - own[Books.Food];
            if (regained > 0 && regained <= MostFoodSince(lastSeen))
                own[Books.Food] = told[Books.Food];
            if (own.Differences(told).ToList() is { Count: > 0 } differences)
                throw new InvalidOperationException("His books and the server's are not the same: " + string.Join("; ", differences));
        }
        (books, lastSeen) = (told, test.Server.World.Now);
    }

    /// <summary>Food comes back with time, until he has as much as his rank allows.</summary>
    private double MostFoodSince(DateTime time) =>
        Math.Min(
            Rows.All("player_rank_masters")[Rank - 1].Number("max_ap"),
            1 + (test.Server.World.Now - time).TotalSeconds / Rows.Settings.Number("recover_ap_interval_seconds")
        );

    private async Task Enter()
    {
        for (var tries = 0; ; tries++)
            try
            {
                await Client.LogIn(Device);
                return;
            }
            catch (Exception failure) when (BadLine.IsFault(failure) && tries < 20) { }
    }

    private Task<JToken> Post(string path, object? body = null) => Line.Ask(HttpMethod.Post, path, body);

    private Progress HowFar()
    {
        var fighters = Fighters().ToList();
        return new Progress(
            Rank,
            fighters.Average(SoulRank),
            fighters.Average(static unit => (int)unit["grade"]!),
            fighters.SelectMany(SkillLevels).Average()
        );
    }
}
