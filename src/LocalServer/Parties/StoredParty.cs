using LocalServer.Storage;

namespace LocalServer.Parties;

/// <summary>A party as the player has laid it out, for one kind of battle.</summary>
public sealed class StoredParty : Record
{
    public required PartyKind Kind { get; init; }

    /// <summary>The party's place among those of its kind, from 0.</summary>
    public required int Index { get; init; }

    /// <summary>The fighters by their places; 0 for an empty one.</summary>
    public List<int> UnitIds { get; set; } = [];

    /// <summary>Who stood in it when it was emptied.</summary>
    public List<int> LastUnitIds { get; set; } = [];

    /// <summary>Only for a special score attack, whose lent fighters have no numbers: there the codes count.</summary>
    public List<string> UnitCodes { get; set; } = [];

    /// <summary>What the player has taken upon himself with the party, in a special score attack.</summary>
    public List<string> OptionCodes { get; set; } = [];

    public int LeaderIndex { get; set; }

    public string SelectedPassiveAbilityCode { get; set; } = "";

    public override string Key() => KeyOf(PlayerId, Kind, Index);

    public static string KeyOf(int playerId, PartyKind kind, int index) => $"{playerId} {kind:D} {index}";
}
