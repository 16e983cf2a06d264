using System.Globalization;
using LocalServer.Requests;

namespace LocalServer.Battles;

/// <summary>What a client asks for when it begins a battle.</summary>
/// <param name="Code">A quest, a step of a tower, a rival ... as the kind of the parties says.</param>
/// <param name="UnitIds">Four for each party; 0 is an empty place.</param>
public sealed record Order(
    string Code,
    PartyKind PartyKind,
    List<int> UnitIds,
    List<string> UnitCodes,
    string EventCode,
    List<string> OptionCodes,
    int RivalRank
)
{
    /// <summary>The room that sets out on a raid; 0 for the one in which the player of the call sits. Residents may host several.</summary>
    public int RoomId { get; private init; }

    /// <summary>Raids name their parties by their own code.</summary>
    public static Order ForRaid(string code, List<int> unitIds, int roomId) =>
        new(code, (PartyKind)int.Parse(code, CultureInfo.InvariantCulture), unitIds, [], "", [], 0) { RoomId = roomId };

    public static Order Read(Parameters values) =>
        new(
            values.Text("code"),
            (PartyKind)values.Number("party_kind"),
            values.Numbers("unit_ids"),
            values.Texts("unit_codes"),
            values.OptionalText("event_code") ?? "",
            values.Texts("option_codes"),
            values.Number("rival_rank", 0)
        );
}
