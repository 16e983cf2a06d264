using System.Text.Json.Nodes;
using LocalServer.Storage;

namespace LocalServer.ScoreAttacks;

/// <summary>How a player has won his place on a board of the contest, and with whom.</summary>
public sealed class BestRun : Record
{
    public required string Board { get; init; }

    public string QuestCode { get; set; } = "";

    /// <summary>In milliseconds.</summary>
    public int Time { get; set; }

    public double Rate { get; set; } = 1;

    /// <summary>As rankings show it.</summary>
    public JsonObject Party { get; set; } = [];

    public override string Key() => KeyOf(PlayerId, Board);
}
