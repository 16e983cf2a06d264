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

/// <summary>What all subjects share: the rows, the clock, chance, and where the server can be reached.</summary>
public sealed class World(ServerSettings settings, Database database)
{
    private readonly Lazy<DateTime> resetTime = new(() => new MasterRows(settings.ContentFolder, default).ResetTime);
    private volatile Edition? masters;

    public ServerSettings Settings => settings;

    public Database Database => database;

    /// <summary>The rows as they are today.</summary>
    public MasterRows Masters => Today.Rows;

    /// <summary>All rows that clients have, in one document.</summary>
    public byte[] MasterDocument => Today.Document.Value;

    /// <summary>How the server knows the reports of its battles.</summary>
    public BattleTags Tags { get; } = new(settings.ContentFolder);

    public Attempts Attempts { get; } = new(settings.Time);

    public Log Log { get; internal set; } = null!;

    public Channels Channels { get; internal set; } = null!;

    public BattleHall Hall { get; internal set; } = null!;

    public DailyLife Life { get; internal set; } = null!;

    /// <summary>The players' time, to the second, as all texts have it.</summary>
    public DateTime Now => settings.Now;

    /// <summary>When this run of the server began: nobody can have sent a sign of life since before it.</summary>
    public DateTime StartedAt { get; } = settings.Now;

    public Random Chance { get; } = settings.Seed is { } seed ? new Random(seed) : new Random();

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
                    new MasterRows(settings.ContentFolder, day),
                    new Lazy<byte[]>(() => MasterPacker.Pack(Path.Combine(settings.ContentFolder, "master"), day))
                );
            return masters;
        }
    }

    /// <summary>One object, since requests, pages and battles look at it from threads of their own.</summary>
    private sealed record Edition(DateTime Day, MasterRows Rows, Lazy<byte[]> Document);
}
