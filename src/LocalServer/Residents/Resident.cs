using LocalServer.Storage;

namespace LocalServer.Residents;

/// <summary>A head of house whom the server plays; the row of that code says what he is like.</summary>
public sealed class Resident : Record
{
    public required string Code { get; init; }

    /// <summary>How strong his party is, once somebody has asked.</summary>
    public int? Power { get; set; }

    public override string Key() => Code;
}
