using LocalServer.Chat;
using LocalServer.Guilds;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;

namespace LocalServer.Residents;

/// <summary>
/// What the residents do of their own accord, minute by minute: they come and go, talk, and ask for help. They
/// answer a little later than they were spoken to.
/// </summary>
public sealed class DailyLife : IAsyncDisposable
{
    private const int MinutesPerHour = 60;

    /// <summary>How seldom someone who is awake does something in a minute: once in so many.</summary>
    private const int AskSeldom = 400;
    private const int EventSeldom = 300;
    private const int HelpMinutes = 5;

    private readonly World world;
    private readonly Log log;
    private readonly Lock @lock = new();
    private readonly List<(DateTime At, Action<Call> Action, string Once)> planned = [];
    private readonly CancellationTokenSource end = new();
    private readonly SemaphoreSlim turn = new(1);
    private readonly Task running;
    private DateTime minute;

    /// <summary>Who has asked for help last.</summary>
    private (int PlayerId, ChatChannel Channel, DateTime At)? asked;

    public DailyLife(World world, Log log)
    {
        (this.world, this.log) = (world, log);
        running = Task.Run(Run);
    }

    /// <summary>How much they have still to do.</summary>
    public int Planned
    {
        get
        {
            lock (@lock)
                return planned.Count;
        }
    }

    /// <summary>Does something so many seconds from now. Who ends the server before has missed it.</summary>
    /// <param name="once">A name for it: nothing is planned as long as the same is still to be done. Requests may come again and again.</param>
    public void Plan(double seconds, [Later] Action<Call> action, string once = "")
    {
        lock (@lock)
            if (once.Length == 0 || !planned.Exists(planned => planned.Once == once))
                planned.Add((world.Now.AddSeconds(seconds), action, once));
    }

    /// <summary>Whoever greets is greeted, and whoever answers a question is thanked.</summary>
    public void Hear(Call call, ChatChannel channel, string content)
    {
        var speaker = call.Player.Name;
        if (this.asked is { } asked && asked.Channel == channel && asked.At.AddMinutes(HelpMinutes) >= call.Now)
        {
            this.asked = null;
            Plan(Delay(call), later => SayAs(later, asked.PlayerId, "help_thanks", channel, speaker));
        }
        else if (Smalltalk.IsGreeting(content) && Anyone(call, id => Hears(call, channel, id)) is { } resident)
            Plan(Delay(call), later => SayAs(later, resident, "answer_greeting", channel, speaker));
    }

    /// <summary>A letter to a resident is answered with a greeting, when he is up.</summary>
    public void Receive(Call call, Player reader)
    {
        var (writerId, readerId) = (call.Player.Id, reader.Id);
        if (Neighbourhood.Awake(call.Records, call.Masters, call.Now).Find(resident => resident.Player == reader) is { Row: { } row })
            Plan(Delay(call), later =>
                Smalltalk.Write(later, later.Records.Find<Player>(readerId)!, row, "answer_greeting", later.Records.Find<Player>(writerId)!)
            );
    }

    /// <summary>Somebody has reached another rank. Nobody knows whom to greet before he has a name.</summary>
    public void Congratulate(Call call)
    {
        var name = call.Player.Name;
        if (name.Length > 0 && Anyone(call) is { } resident)
            Plan(Delay(call), later => SayAs(later, resident, "rank_up", ChatChannel.World, name));
    }

    /// <summary>One of those who were in a raid has a word about it.</summary>
    public void TalkAbout(Call call, IEnumerable<int> playerIds, bool won)
    {
        var name = call.Player.Name;
        if (playerIds.FirstOrDefault(id => Neighbourhood.RowOf(call.Records, call.Masters, id) is not null) is > 0 and var id)
            Plan(Delay(call), later => SayAs(later, id, won ? "raid_won" : "raid_lost", ChatChannel.Raid, name));
    }

    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync();
        await running;
        end.Dispose();
        turn.Dispose();
    }

    private static double Delay(Call call) => 3 + call.World.ResidentsChance.Next(12);

    /// <summary>What is said among a few reaches them only. Residents are in no team.</summary>
    private static bool Hears(Call call, ChatChannel channel, int playerId) =>
        channel switch
        {
            ChatChannel.Guild => GuildBook.Of(call.Records, playerId)?.GuildId == GuildBook.Of(call.Records, call.Player.Id)?.GuildId,
            ChatChannel.Group => call.Records.Find<Player>(playerId)!.Group == call.Player.Group,
            ChatChannel.Team => false,
            _ => true,
        };

    /// <summary>The number of a resident who is up, if there is one.</summary>
    private static int? Anyone(Call call, Func<int, bool>? who = null)
    {
        var awake = Neighbourhood
            .RowsAwake(call.Records, call.Masters, call.Now)
            .Where(resident => who?.Invoke(resident.PlayerId) != false);
        return awake.ToList() is { Count: > 0 } found ? found[call.World.ResidentsChance.Next(found.Count)].PlayerId : null;
    }

    private static void SayAs(Call call, int playerId, string occasion, ChatChannel channel, string to)
    {
        if (Neighbourhood.RowOf(call.Records, call.Masters, playerId) is { } row)
            Smalltalk.Say(call, call.Records.Find<Player>(playerId)!, row, occasion, channel, to);
    }

    private async Task Run()
    {
        using var timer = new PeriodicTimer(TimeSpan.FromMilliseconds(250));
        try
        {
            while (await timer.WaitForNextTickAsync(end.Token))
                await Live();
        }
        catch (OperationCanceledException)
        {
            // The server ends.
        }
    }

    /// <summary>Lets the residents do all that is due by now.</summary>
    public async Task Live()
    {
        await turn.WaitAsync();
        try
        {
            await CatchUp();
        }
        finally
        {
            turn.Release();
        }
    }

    private async Task CatchUp()
    {
        var now = world.Now;
        var minute = now.Date.AddMinutes((int)now.TimeOfDay.TotalMinutes);
        foreach (var action in Due(now))
            await Try(action);
        if (minute == this.minute)
            return;
        // In its first minute the server only notes the time: nobody arrives just because the game has started.
        if (this.minute != default)
        {
            // Somebody may have set it right just now, or summer time has ended. It is looked at when its turn comes: the machine may have slept.
            await Try(() => world.Database.Run(records => records.BelieveClock(world.Now)));
            await Try(Minute);
            foreach (var subject in Subject.All)
                await Try(subject.Live);
        }
        this.minute = minute;
    }

    private List<Action<Call>> Due(DateTime now)
    {
        lock (@lock)
        {
            var due = planned.Where(planned => planned.At <= now).Select(planned => planned.Action).ToList();
            planned.RemoveAll(planned => planned.At <= now);
            return due;
        }
    }

    private Task Try(Action<Call> action) => Try(() => Call.Act(world, action));

    /// <summary>A resident who fails at something leaves it.</summary>
    private async Task Try(Func<Task> act)
    {
        try
        {
            await act();
        }
        catch (Refusal)
        {
            // A refusal is no failure: residents keep to the rules of players.
        }
        catch (Exception problem) when (problem is not OperationCanceledException)
        {
            log.Write($"A resident failed: {problem}");
        }
    }

    private void Minute(Call call)
    {
        var hour = Neighbourhood.HourOf(call.Now);
        foreach (var (player, row) in Neighbourhood.Awake(call.Records, call.Masters, call.Now))
        {
            // Each comes and goes at a minute of his own.
            var comes = player.Id * 7 % MinutesPerHour;
            var isFirstHour = Neighbourhood.HoursOf(row).Any(span => hour == span.Begin);
            var isLastHour = Neighbourhood.HoursOf(row).Any(span => hour == span.End - 1);
            if (isFirstHour && call.Now.Minute == comes)
                Smalltalk.Say(call, player, row, Greeting(hour), ChatChannel.World);
            else if (isLastHour && call.Now.Minute == MinutesPerHour - 1 - comes / 4)
                Smalltalk.Say(call, player, row, "good_night", ChatChannel.World);
            else
                Wander(call, player, row);
        }
    }

    private void Wander(Call call, Player player, Row row)
    {
        var chance = call.World.ResidentsChance;
        if (player.Rank is >= 5 and <= 45 && chance.Next(AskSeldom) == 0)
        {
            if (Smalltalk.Say(call, player, row, "ask_help", ChatChannel.Beginner))
                asked = (player.Id, ChatChannel.Beginner, call.Now);
        }
        else if (chance.Next(EventSeldom) < row.Number("event") && call.Masters.All("event_masters").Any(e => e.IsOpen(call.Now)))
            Smalltalk.Say(call, player, row, "event_talk", ChatChannel.Event);
    }

    private static string Greeting(int hour) =>
        hour switch
        {
            < 11 => "greet_morning",
            < 17 => "greet_day",
            < 22 => "greet_evening",
            _ => "greet_night",
        };
}
