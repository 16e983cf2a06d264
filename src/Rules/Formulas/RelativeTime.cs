using System.Globalization;
using System.Text.RegularExpressions;

namespace Rules.Formulas;

/// <summary>
/// Times that come round again, so that there is always something open, something about to end and something to look forward to. The rows
/// tell how things stand on the first day of a round, <c>today</c>: <c>today 05:00</c>, <c>today-3 05:00</c>, <c>today+10 03:59:59</c>.
/// What stands so many days later in the round counts from there: <c>today@12-2 04:00</c>. What never pauses goes from <c>today-18</c> to
/// <c>today+20</c>. What is there in the first round, the third and so on has no time in those between:
/// <c>today@12-2 04:00 every other round</c>.
/// </summary>
public static partial class RelativeTime
{
    public const string Format = "yyyy/MM/dd HH:mm:ss";

    /// <summary>After how many days the whole calendar of events comes round again.</summary>
    public const int RoundDays = 38;

    /// <summary>How many days before an event comes round again its next time is told instead of its last.</summary>
    private const int DaysAhead = 18;

    private static readonly DateTime FirstRound = new(2026, 4, 1);

    /// <summary>The text unless it begins with "today"; then the time that it names, empty in a round that has none.</summary>
    /// <exception cref="FormatException">It begins with "today" and goes on in another way than the above.</exception>
    public static string Resolve(string text, DateTime now)
    {
        if (!text.StartsWith("today", StringComparison.Ordinal))
            return text;
        if (Notation().Match(text) is not { Success: true } match)
            throw new FormatException($"'{text}' is no time like 'today-3 05:00'");
        var time = match.Groups["time"] is { Success: true } clock
            ? TimeSpan.Parse(clock.Value, CultureInfo.InvariantCulture)
            : TimeSpan.Zero;
        var later = Number("later");
        var round = RoundAt(now, later);
        if (match.Groups["alternates"].Success && round % 2 != 0)
            return "";
        return (FirstRound.AddDays(later + round * RoundDays + Number("days")) + time).ToString(Format, CultureInfo.InvariantCulture);

        int Number(string group) =>
            match.Groups[group] is { Success: true } number ? int.Parse(number.Value, CultureInfo.InvariantCulture) : 0;
    }

    /// <summary>Which round's times are told of rows that stand so many days later in it; 0 for the first.</summary>
    private static int RoundAt(DateTime now, int later) =>
        (int)Math.Floor(((now.Date - FirstRound.AddDays(later)).TotalDays + DaysAhead) / RoundDays);

    [GeneratedRegex(
        @"^today(@(?<later>\d+))?(?<days>[+-]\d+)?( (?<time>([01]\d|2[0-3]):[0-5]\d(:[0-5]\d)?))?(?<alternates> every other round)?$"
    )]
    private static partial Regex Notation();
}
