using System.Text.Json;

namespace Rules.Protocol;

/// <summary>
/// Who has played last on the server beside the game. Only the game that has started the server can ask, through its input: whoever knows the
/// identifier is that player.
/// </summary>
/// <param name="Uuid">The identifier of the device on which he played.</param>
/// <param name="Name">Empty while he has none.</param>
public sealed record KeptPlayer(string Uuid, string Name, int Rank, DateTime PlayedAt)
{
    /// <summary>The line to which the server answers with one of <see cref="Write"/>.</summary>
    public const string Question = "who has played last";

    /// <summary>In letters that every console has.</summary>
    public static string Write(KeptPlayer? player) => JsonSerializer.Serialize(player);

    /// <summary>Null when nobody has played.</summary>
    /// <exception cref="JsonException">The line is no answer.</exception>
    public static KeptPlayer? Read(string line) => JsonSerializer.Deserialize<KeptPlayer>(line);
}
