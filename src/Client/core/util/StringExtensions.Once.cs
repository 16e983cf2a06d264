namespace Orvane.Extensions;

public static partial class StringExtensions
{
    /// <summary>
    /// The time that the text names, parsed once: the latest time in <paramref name="cache"/> means "not parsed yet".
    /// An empty or unreadable text gives the earliest time. Later changes of the text do not show.
    /// </summary>
    public static DateTime ToDateTimeOnce(this string? text, ref DateTime cache) =>
        cache == DateTime.MaxValue ? cache = text.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue) : cache;
}
