using System.Globalization;
using LocalServer.Accounts;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Realtime;
using LocalServer.Storage;

namespace LocalServer.Requests;

/// <summary>One request while it is answered: who asks, what came with it, and all that the answer may look at or change.</summary>
public sealed class Call(World world, Records records, Parameters values, string[] path, Login? login)
{
    private Login? login = login;
    private readonly List<Func<World, Task>> afterwards = [];
    private Task following = Task.CompletedTask;
    private Player? player;

    public World World => world;

    /// <summary>The rows of the day on which the request is answered.</summary>
    public MasterRows Masters { get; } = world.Masters;

    public Records Records => records;

    /// <summary>The time at which the request is answered; it stands still while it is.</summary>
    public DateTime Now { get; } = world.Now;

    /// <summary>When the battle began that the request ends; null when it ends none.</summary>
    public DateTime? BattleBegan { get; set; }

    /// <summary>The day of this moment is the one for which the request counts: a battle belongs to that on which it began.</summary>
    public DateTime CountsFor => BattleBegan ?? Now;

    public Parameters Values => values;

    /// <summary>What was worked out before the database's turn.</summary>
    public object? Prepared { get; init; }

    /// <summary>What the client still has in hand from its last login, if it had one.</summary>
    public string Token { get; init; } = "";

    /// <summary>Who has logged in; a request that needs nobody may have none.</summary>
    public Login Login => login ?? throw new InvalidOperationException("This request is open to anyone");

    /// <summary>Who asks, or who has logged in with the request; 0 when that is not known.</summary>
    public int AccountId => login?.AccountId ?? 0;

    /// <summary>As he is now: what has come back since he was last heard of is his already.</summary>
    public Player Player =>
        player ??= Recovered(
            records.Find<Player>(Login.PlayerId) ?? throw new Refusal("プレイヤーが見つかりません。", AnswerStatus.NoPlayer)
        );

    /// <summary>What stands in the first open place of the path.</summary>
    public string Code => path[0];

    /// <summary>What stands in the first open place of the path, as a number.</summary>
    public int Id =>
        int.TryParse(path[0], NumberStyles.None, CultureInfo.InvariantCulture, out var id) ? id : throw Refusal.Unreadable("id");

    public string? Cookie { get; set; }

    /// <summary>Something that nobody has asked for: the residents do what players do.</summary>
    public static async Task Act(World world, Action<Call> action)
    {
        Call? call = null;
        await world.Database.RunKeepingRecords(
            records =>
            {
                call = new Call(world, records, Parameters.None, [], null);
                action(call);
                return true;
            },
            onDisk: () => call!.Follow()
        );
        await call!.Finish();
    }

    /// <summary>Whether something that a row bounds in time is open. Whoever has set out in time fights for it to the end.</summary>
    public bool IsOpen(Row row) => row.IsOpen(Now) || (BattleBegan is { } began && row.IsOpen(began));

    /// <summary>Goes on as someone else.</summary>
    public void Become(Player player) => this.player = Recovered(player);

    /// <summary>Goes on as someone who has just logged in.</summary>
    public void Enter(Login login) => this.login = login;

    /// <summary>Tells all who listen on the channel, as soon as the change is kept. They hear of all changes in their order.</summary>
    public void Tell(string channel, object message) => Tell(message, (channels, told) => channels.Publish(channel, told));

    /// <summary>The same for one of those who listen.</summary>
    internal void Tell(Listener listener, string channel, object message) =>
        Tell(message, (channels, told) => channels.Tell(listener, channel, told));

    /// <summary>Refuses the player who says and shows the others more than he can by hand.</summary>
    public void CheckPace()
    {
        if (!world.Talk.Admits($"{Player.Id}"))
            throw new Refusal("早口すぎて、書きとめられません。\nひと息ついてから、どうぞ。");
    }

    /// <summary>Begins once the change is kept, after what follows earlier changes has begun, and is done before the client has his answer.</summary>
    public void Afterwards([Later] Func<World, Task> action) => afterwards.Add(action);

    /// <summary>The change is kept.</summary>
    internal void Follow()
    {
        // Each in a task of its own: one that fails at once must not keep the others from beginning.
        if (afterwards.Count > 0)
            following = world.FollowUps.Add(() => Task.WhenAll(afterwards.Select(async action => await action(world))));
    }

    /// <summary>Ends when all that follows the change is done.</summary>
    internal Task Finish() => following;

    private void Tell(object message, Action<Channels, WrittenJson> tell)
    {
        // Written down at once: the next request may change the records in it.
        var told = new WrittenJson(Json.Reply(message));
        Afterwards(world =>
        {
            tell(world.Channels, told);
            return Task.CompletedTask;
        });
    }

    private Player Recovered(Player player)
    {
        Points.Recover(player, Masters, Now);
        return player;
    }
}
