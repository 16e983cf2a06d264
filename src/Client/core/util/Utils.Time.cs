using Orvane.Core;
using Orvane.Extensions;
using Rules.Formulas;

namespace Orvane.Util;

public static partial class Utils
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    /// <summary>The time by which battles go.</summary>
    public static double UnixTime() => (App.ForwardNow.UtcDateTime - UNIX_EPOCH).TotalSeconds;

    public static long UnixTimeMilSeconds() => App.ForwardNow.ToUnixTimeMilliseconds();

    public static long ConvertDeltaTimeToUnixTime(DateTime dateTime) => (long)(dateTime.ToUniversalTime() - UNIX_EPOCH).TotalSeconds;

    /// <summary>Milliseconds of game time since the start.</summary>
    public static int GetTimer() => unchecked((int)(long)(Stage.Current.Clock.Game * 1000));

    /// <summary>Hours and minutes, or minutes and seconds below an hour: "01時間02分", "01分15秒", "01:15".</summary>
    public static string ConvertSecToTimeString(float sec, bool hour_min = false, bool is_abbreviation = false)
    {
        var seconds = (int)sec;
        var hours = sec >= 3600 || hour_min;
        var (first, second) = hours ? (seconds / 3600, seconds % 3600 / 60) : (seconds / 60, seconds % 60);
        if (is_abbreviation)
            return $"{first:D2}:{second:D2}";
        return hours ? $"{first:D2}時間{second:D2}分" : $"{first:D2}分{second:D2}秒";
    }

    /// <summary>A clear time: 01:23.456, and from an hour on 1:02:03.</summary>
    public static string ConvertMiliSecToTimeStringWithFewSec(int miliSec) =>
        miliSec >= 3_600_000
            ? $"{miliSec / 3_600_000}:{miliSec / 60_000 % 60:D2}:{miliSec / 1000 % 60:D2}"
            : $"{miliSec / 60_000:D2}:{miliSec / 1000 % 60:D2}.{miliSec % 1000:D3}";

    /// <summary>What is left until then, as <see cref="TimeLeft.Words"/> tells it; on the last day with the minutes, where they are wanted.</summary>
    public static string GetRemainingText(DateTime targetDateTime, bool drawMinute = false)
    {
        var left = targetDateTime - App.Now;
        if (!drawMinute || (float)left.TotalHours is < 1 or >= 24)
            return TimeLeft.Words(left);
        int minutes = (int)Math.Floor(left.TotalMinutes + 1);
        return $"あと{minutes / 60}時間{minutes % 60}分";
    }

    /// <summary>How long ago that was: "3日前", "5時間前", "1時間以内".</summary>
    public static string DiffPastTime(string a_pastTime)
    {
        var passed = App.Now - WholeMinute(a_pastTime);
        return passed.Days >= 1 ? $"{passed.Days}日前"
            : passed.Hours >= 1 ? $"{passed.Hours}時間前"
            : "1時間以内";
    }

    /// <summary>What is left until then: "あと2日", "あと3時間12分", "あと12分"; nothing in the last minute.</summary>
    public static string DiffFutureTime(string? a_futureTime)
    {
        if (string.IsNullOrEmpty(a_futureTime))
            return "";
        var left = WholeMinute(a_futureTime) - App.Now;
        return left.Days >= 1 ? $"あと{left.Days}日"
            : left.Hours > 0 ? $"あと{left.Hours}時間{left.Minutes}分"
            : left.Minutes < 1 ? ""
            : $"あと{left.Minutes}分";
    }

    private static DateTime WholeMinute(string time)
    {
        var exact = time.ToDateTime(DateTime.MinValue);
        return exact.AddTicks(-(exact.Ticks % TimeSpan.TicksPerMinute));
    }
}
