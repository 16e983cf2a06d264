using Rules.Masters;

namespace LocalServer;

/// <summary>How a server is started.</summary>
public sealed record ServerSettings
{
    /// <summary>Where everything is kept.</summary>
    public required string DataFolder { get; init; }

    public string ContentFolder { get; init; } = GameFolder.Content;

    /// <summary>Who plays on a device that the server does not know yet.</summary>
    public ReadyPlayer Player { get; init; } = ReadyPlayer.Fresh;

    /// <summary>Begins with the copy of what was kept, if that can be read; otherwise everything stays as it is.</summary>
    public bool GoesBackToCopy { get; init; }

    /// <summary>0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>Runs the solo battles too, which clients otherwise run themselves.</summary>
    public bool BattlesOnServer { get; init; }

    /// <summary>Developers can log in as any player: never for a server on which others play.</summary>
    public bool LetsDevelopersIn { get; init; }

    /// <summary>How often a player may say or show something to others within ten seconds. By hand nobody comes near it.</summary>
    public int MostTalk { get; init; } = 30;

    /// <summary>
    /// How much a client may ask or order within ten seconds before it has to wait: several times what a login sends at once. Whoever plays at the
    /// machine's speed, or by a clock that stands, lifts it.
    /// </summary>
    public int MostRequests { get; init; } = 300;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Chance repeats itself with a seed.</summary>
    public int? Seed { get; init; }

    /// <summary>All that is kept.</summary>
    internal string File => Path.Combine(DataFolder, "library.db");

    internal DateTime Now
    {
        get
        {
            var now = Time.GetLocalNow().DateTime;
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        }
    }
}

/// <summary>The players that stand ready.</summary>
public enum ReadyPlayer
{
    /// <summary>Nobody yet: the player is made as the first thing in the game.</summary>
    Fresh,

    /// <summary>Someone who has the first three chapters behind him.</summary>
    Advanced,
}
