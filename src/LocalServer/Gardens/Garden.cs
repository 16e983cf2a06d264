using LocalServer.Storage;

namespace LocalServer.Gardens;

/// <summary>A room of a player's.</summary>
public sealed class Garden : Record
{
    /// <summary>The room's colour, which is also the code of its row.</summary>
    public required string GardenCode { get; init; }

    /// <summary>What the furniture in it may cost together.</summary>
    public int MaxCost { get; set; }

    /// <summary>The fighters who live there.</summary>
    public List<int> UnitIds { get; set; } = [];

    public override string Key() => KeyOf(PlayerId, GardenCode);
}
