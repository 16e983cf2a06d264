using LocalServer.Storage;

namespace LocalServer.Draws;

/// <summary>How many things a player has drawn from gachas with this card; every ten are a stamp.</summary>
public sealed class GachaStampCard : Record
{
    public required string GachaStampCardCode { get; init; }

    /// <summary>From which he has drawn last.</summary>
    public string GachaCode { get; set; } = "";

    public int GachaCount { get; set; }

    public override string Key() => KeyOf(PlayerId, GachaStampCardCode);
}
