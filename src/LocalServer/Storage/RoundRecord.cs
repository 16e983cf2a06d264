using LocalServer.Masters;
using LocalServer.Requests;

namespace LocalServer.Storage;

/// <summary>
/// What a player has in one round of something that comes back: events, seasons, wars and bosses return every few weeks under the same codes,
/// and what was reached in one round ends with it.
/// </summary>
public abstract class RoundRecord : Record
{
    /// <summary>The code of the event, season, war or boss.</summary>
    public string Code { get; set; } = "";

    /// <summary>When the round began to which all this belongs.</summary>
    [NeverMoved]
    public DateTime Round { get; set; }

    public sealed override string Key() => KeyOf(PlayerId, Code);

    /// <summary>The player's record of the running round; one that is left from an earlier round gives way to a new one.</summary>
    /// <param name="row">What comes back; its times are those of the running round.</param>
    public static T Of<T>(Call call, Row row)
        where T : RoundRecord, new()
    {
        CloseEarlier<T>(call, row);
        return Find<T>(call, row)
            ?? call.Records.Add(
                new T
                {
                    PlayerId = call.Player.Id,
                    Code = row.Text("code"),
                    Round = RoundOf(row),
                }
            );
    }

    /// <summary>The one that is kept, of whatever round; none before he has first been there.</summary>
    public static T? Find<T>(Call call, Row row)
        where T : RoundRecord, new() => call.Records.Find<T>(call.Player.Id, row.Text("code"));

    /// <summary>Forgets what the player has of an earlier round, after giving him what it still owes.</summary>
    public static void CloseEarlier<T>(Call call, Row row)
        where T : RoundRecord, new()
    {
        if (Find<T>(call, row) is not { } kept)
            return;
        // What a game kept that knew no rounds tells when it was used last.
        if (kept.Round > RoundOf(row) && kept.Round <= (row.Time("end_at") ?? DateTime.MaxValue))
            kept.Round = RoundOf(row);
        if (kept.Round == RoundOf(row))
            return;
        kept.Close(call, InRound(row, kept.Round));
        call.Records.Remove(kept);
    }

    /// <summary>The next round has come before the player did: what this one has brought him is given now or never.</summary>
    /// <param name="row">What comes back, with the times of the round that is over.</param>
    protected virtual void Close(Call call, Row row) { }

    private static DateTime RoundOf(Row row) => row.Time("beginning_at") ?? DateTime.MinValue;

    /// <summary>What comes back, with the times that it had in the round that began then.</summary>
    public static Row InRound(Row row, DateTime round)
    {
        var since = RoundOf(row) - round;
        return Row.Of(
            row.Fields.Select(field =>
                field.Name.EndsWith("_at", StringComparison.Ordinal) && row.Time(field.Name) is { } time
                    ? (field.Name, Json.Text(time - since))
                    : field
            )
        );
    }
}
