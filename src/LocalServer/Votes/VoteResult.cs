/*
 * Stores one winner per section and round; the key holds only the round's date, not its time.
 */
using LocalServer.Storage;

namespace LocalServer.Votes;

/// <summary>Who has won a vote.</summary>
public sealed class VoteResult : Record
{
    public required string Section { get; init; }

    [NeverMoved]
    public required DateTime Round { get; init; }

    public string Winner { get; set; } = "";

    public override string Key() => $"{Section} {Round:yyyyMMdd}";
}
