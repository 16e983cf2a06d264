using LocalServer.Storage;

namespace LocalServer.Duels;

/// <summary>How a player stands in duels, and against whom he may fight now.</summary>
public sealed class Standing : Record
{
    public const int FirstRate = 1000;

    public int Rate { get; set; } = FirstRate;

    public int WinCount { get; set; }

    /// <summary>The strongest first.</summary>
    public List<int> RivalIds { get; set; } = [];

    public override string Key() => $"of {PlayerId}";

    public static Standing Of(Records records, int playerId) =>
        records.Find<Standing>($"of {playerId}") ?? records.Add(new Standing { PlayerId = playerId });
}
