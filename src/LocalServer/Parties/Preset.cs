using LocalServer.Storage;

namespace LocalServer.Parties;

/// <summary>Parties that are kept under a name, to be taken out again.</summary>
public sealed class Preset : Record
{
    public required PresetKind PresetKind { get; init; }

    /// <summary>The preset's number among those of its kind, which the client gives.</summary>
    public required int PartyPresetId { get; init; }

    public string PartyName { get; set; } = "";

    /// <summary>Four for each party; 0 for an empty place.</summary>
    public List<int> UnitIds { get; set; } = [];

    /// <summary>In their stead for a special score attack.</summary>
    public List<string> UnitCodes { get; set; } = [];

    public List<int> LeaderIndexes { get; set; } = [];

    public override string Key() => KeyOf(PlayerId, PresetKind, PartyPresetId);

    public static string KeyOf(int playerId, PresetKind kind, int number) => $"{playerId} {(int)kind} {number}";
}
