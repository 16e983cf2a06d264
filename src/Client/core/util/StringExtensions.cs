using System.Globalization;
using Orvane.Core;

namespace Orvane.Extensions;

public static partial class StringExtensions
{
    private const DateTimeStyles style = DateTimeStyles.AllowWhiteSpaces | DateTimeStyles.AdjustToUniversal;

    /// <summary>The time that the text names, in the time base of <see cref="App.Now"/>; an empty text gives the default.</summary>
    /// <exception cref="FormatException">The text is no time.</exception>
    public static DateTime ToDateTime(this string? text, DateTime defaultValue) =>
        string.IsNullOrEmpty(text) ? defaultValue : InClockTime(DateTime.Parse(text, CultureInfo.InvariantCulture, style));

    /// <summary>As <see cref="ToDateTime"/>, for rows that one bad text must not take down.</summary>
    public static DateTime ToDateTimeOr(this string? text, DateTime empty, DateTime unreadable) =>
        string.IsNullOrEmpty(text) ? empty
        : DateTime.TryParse(text, CultureInfo.InvariantCulture, style, out var time) ? InClockTime(time)
        : unreadable;

    // Only a text with a zone comes out as universal time; all others are in the server's own zone already.
    private static DateTime InClockTime(DateTime time) =>
        time.Kind == DateTimeKind.Utc
            ? DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(time, App.Clock.LocalTimeZone), DateTimeKind.Unspecified)
            : time;
}
