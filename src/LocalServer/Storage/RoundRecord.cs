using System.Globalization;
using LocalServer.Masters;
using LocalServer.Requests;
using Newtonsoft.Json.Linq;
using Rules.Formulas;

namespace LocalServer.Storage;

/// <summary>
/// What a player has in one round of something that comes back: events, seasons, wars and bosses return every few weeks under the same codes,
/// and what was reached in one round ends with it.
/// </summary>
public abstract class RoundRecord : Record
{
    /// <summary>What comes back.</summary>
    public string Code { get; set; } = "";

    /// <summary>When the round began to which all this belongs.</summary>
    public DateTime Round { get; set; }

    public sealed override string Key() => $"{PlayerId} {Code}";

    /// <summary>
    /// The player's record of the running round; one that is left from an earlier round gives way to a new one, and whatever was still due of it
    /// is given.
    /// </summary>
    /// <param name="row">What comes back; its times are those of the running round.</param>
    public static T Of<T>(Call call, JObject row)
        where T : RoundRecord, new()
    {
        var fresh = new T
        {
            PlayerId = call.Player.Id,
            Code = row.Text("code"),
            Round = row.Time("beginning_at") ?? DateTime.MinValue,
        };
        if (call.Records.Find<T>(fresh.Key()) is { } kept)
        {
            if (kept.Round == fresh.Round)
                return kept;
            kept.Close(call, InRound(row, kept.Round));
            call.Records.Remove(kept);
        }
        return call.Records.Add(fresh);
    }

    /// <summary>The next round has come before the player did: what this one has brought him is given now or never.</summary>
    /// <param name="row">What comes back, with the times of the round that is over.</param>
    protected virtual void Close(Call call, JObject row) { }

    private static JObject InRound(JObject row, DateTime round)
    {
        var past = (JObject)row.DeepClone();
        var since = row.Time("beginning_at")!.Value - round;
        foreach (var field in past.Properties().Where(static field => field.Name.EndsWith("_at", StringComparison.Ordinal)))
            if (past.Time(field.Name) is { } time)
                field.Value = (time - since).ToString(RelativeTime.Format, CultureInfo.InvariantCulture);
        return past;
    }
}
