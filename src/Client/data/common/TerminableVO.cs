using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A master row that is valid only inside a time window; both ends belong to it. A row with an unreadable time is never valid.</summary>
public class TerminableVO
{
    public string beginning_at;
    public string end_at;

    private DateTime? keptBeginningAt;
    private DateTime? keptEndAt;

    /// <summary>The start, the earliest time when there is none. Assigning it leaves the text as it is.</summary>
    public DateTime beginningAt
    {
        get => keptBeginningAt ??= beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);
        set => keptBeginningAt = value;
    }

    /// <summary>The end, the latest time when there is none. Assigning it leaves the text as it is.</summary>
    public DateTime endAt
    {
        get => keptEndAt ??= end_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);
        set => keptEndAt = value;
    }

    /// <param name="now">The zero time stands for the server's clock.</param>
    public virtual bool IsAvailable(DateTime now = default)
    {
        now = NowOr(now);
        return beginningAt <= now && now <= endAt;
    }

    /// <param name="datenull">True: the row must name both ends and be open. False: it must leave an end out, whatever the time.</param>
    public virtual bool IsAvailable(bool datenull, DateTime now = default)
    {
        var hasStart = beginningAt != DateTime.MinValue;
        var hasEnd = endAt != DateTime.MaxValue;
        return datenull ? hasStart && hasEnd && IsAvailable(now) : !hasStart || !hasEnd;
    }

    /// <summary>By which it is remembered that the player has seen it: what comes round again does so under the same code, and is new.</summary>
    public string NameInRound(string code) => string.IsNullOrEmpty(beginning_at) ? code : $"{code} {beginning_at}";

    private static DateTime NowOr(DateTime now) => now == default ? App.Now : now;
}
