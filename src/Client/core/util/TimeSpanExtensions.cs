namespace Orvane.Extensions;

public static class TimeSpanExtensions
{
    /// <summary>Written like a time of the day, as in "H:mm:ss".</summary>
    public static string ToString(TimeSpan timeSpan, string format) => new DateTime(timeSpan.Ticks).ToString(format);
}
