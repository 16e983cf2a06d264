using LocalServer.Storage;

namespace LocalServer.TrainingCamps;

/// <summary>Fighters who are away at a training camp, or are back and wait to be received.</summary>
public sealed class CampParty : Record
{
    public required string TrainingCampCode { get; init; }

    /// <summary>How likely a great success is, per mille. It was settled when they left.</summary>
    public int SuccessRatio { get; init; }

    public List<int> UnitIds { get; init; } = [];

    public DateTime BeginningAt { get; init; }

    public DateTime EndAt { get; set; }
}
