using LocalServer.Battles;
using LocalServer.Links;
using LocalServer.Masters;
using LocalServer.Realtime;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using Rules.Formulas;
using Rules.Masters;

namespace LocalServer;

/// <summary>What all subjects share: the rows, the clock, chance, who lives and fights there, and where the server can be reached.</summary>
public sealed class World
{
    private readonly Lazy<DateTime> resetTime;
    private volatile Edition? masters;

    /// <summary>What lives in it begins to live.</summary>
    public World(ServerSettings settings, Database database, Log log)
    {
        (Settings, Database, Log) = (settings, database, log);
        resetTime = new(() => new MasterRows(settings.ContentFolder, default).ResetTime);
        Tags = new BattleTags(settings.ContentFolder);
        Attempts = new Attempts(settings.Time);
        Talk = new Pace(settings.Time, settings.MostTalk);
        Pace = new Pace(settings.Time, settings.MostRequests);
        StartedAt = settings.Now;
        (Chance, ResidentsChance) = settings.Seed is { } seed ? (new Random(seed), new Random(seed)) : (new Random(), new Random());
        Channels = new Channels(this);
        Hall = new BattleHall(this, Channels, log);
        Life = new DailyLife(this, log);
    }

    public ServerSettings Settings { get; }

    public Database Database { get; }

    /// <summary>The rows as they are today.</summary>
    public MasterRows Masters => Today.Rows;

    /// <summary>All rows that clients have, in one document.</summary>
    public byte[] MasterDocument => Today.Document.Value;

    /// <summary>How the server knows the reports of its battles.</summary>
    public BattleTags Tags { get; }

    public Attempts Attempts { get; }

    /// <summary>Of all that players say and show to each other.</summary>
    public Pace Talk { get; }

    /// <summary>Of all that clients ask and order.</summary>
    public Pace Pace { get; }

    public Log Log { get; }

    public Channels Channels { get; }

    public FollowUps FollowUps { get; } = new();

    public BattleHall Hall { get; }

    public DailyLife Life { get; }

    /// <summary>The players' time, to the second, as all texts have it.</summary>
    public DateTime Now => Settings.Now;

    /// <summary>The same clock as battles and clients' connections count it.</summary>
    public long UnixMilliseconds => Settings.Time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>When this run of the server began: nobody can have sent a sign of life since before it.</summary>
    public DateTime StartedAt { get; }

    public Random Chance { get; }

    /// <summary>The residents' own dice: nobody finds or draws anything else because they have done something meanwhile.</summary>
    public Random ResidentsChance { get; }

    /// <summary>Known once the server listens.</summary>
    public string Address { get; internal set; } = "";

    private Edition Today
    {
        get
        {
            // What ends with one round and begins anew with the next does both at the reset.
            var day = GameDay.LastReset(Now, resetTime.Value).Date;
            if (this.masters is not { } masters || masters.Day != day)
                this.masters = masters = new Edition(
                    day,
                    new MasterRows(Settings.ContentFolder, day),
                    new Lazy<byte[]>(() => MasterPacker.Pack(Path.Combine(Settings.ContentFolder, "master"), day))
                );
            return masters;
        }
    }

    /// <summary>One object, since requests, pages and battles look at it from threads of their own.</summary>
    private sealed record Edition(DateTime Day, MasterRows Rows, Lazy<byte[]> Document);
}
