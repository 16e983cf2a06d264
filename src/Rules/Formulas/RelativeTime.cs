using System.Globalization;
using System.Text.RegularExpressions;

namespace Rules.Formulas;

/// <summary>
/// Times of the sample data, counted from the day of packing so that events are always open:
/// <c>today</c>, <c>today 05:00</c>, <c>today-3 05:00</c>, <c>today+30 04:59:59</c>.
/// </summary>
public static partial class RelativeTime
{
    public const string Format = "yyyy/MM/dd HH:mm:ss";

    /// <summary>The text unless it begins with "today"; then the time that it names.</summary>
    /// <exception cref="FormatException">It begins with "today" and goes on in another way than the above.</exception>
    public static string Resolve(string text, DateTime now)
    {
        if (!text.StartsWith("today", StringComparison.Ordinal))
            return text;
        if (Notation().Match(text) is not { Success: true } match)
            throw new FormatException($"'{text}' is no time like 'today-3 05:00'");
        var days = match.Groups["days"] is { Success: true } shift ? int.Parse(shift.Value, CultureInfo.InvariantCulture) : 0;
        var time = match.Groups["time"] is { Success: true } clock
            ? TimeSpan.Parse(clock.Value, CultureInfo.InvariantCulture)
            : TimeSpan.Zero;
        return (now.Date.AddDays(days) + time).ToString(Format, CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"^today(?<days>[+-]\d+)?( (?<time>([01]\d|2[0-3]):[0-5]\d(:[0-5]\d)?))?$")]
    private static partial Regex Notation();
}
