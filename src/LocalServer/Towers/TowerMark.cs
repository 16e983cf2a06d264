using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.Towers;

/// <summary>How high a player has come in a tower within one week. Runs are begun anew; this stays.</summary>
public sealed class TowerMark : Record
{
    public required string TowerCode { get; init; }

    /// <summary>When the week began.</summary>
    public required DateTime Term { get; init; }

    public int Position { get; set; }

    public DateTime ReachedAt { get; set; }

    public override string Key() => $"{PlayerId} {TowerCode} {Term:yyyyMMdd}";

    public static void Set(Call call, string towerCode, int position)
    {
        var mark = new TowerMark
        {
            PlayerId = call.Player.Id,
            TowerCode = towerCode,
            Term = TowerTerms.Begin(call.Masters, call.Now),
        };
        mark = call.Records.Find<TowerMark>(mark.Key()) ?? call.Records.Add(mark);
        if (position > mark.Position)
            (mark.Position, mark.ReachedAt) = (position, call.Now);
    }
}
