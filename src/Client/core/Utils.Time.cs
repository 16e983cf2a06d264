/*
 * Turns clock times, durations and numbers into text for the screen. The duration methods cut off
 * what is less than their smallest unit, while GetRemainingText counts a unit that has begun as a
 * whole one. The millisecond method builds on ConvertSecToTimeString, and both forms of
 * ZeroPadding end in the one for strings.
 */
using Orvane.Core;

namespace Orvane.Util;

public static partial class Utils
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    public static double UnixTime() => (App.Clock.GetUtcNow().UtcDateTime - UNIX_EPOCH).TotalSeconds;

    /// <summary>Hours and minutes, or minutes and seconds below an hour: "01時間02分", "01分15秒", "01:15".</summary>
    public static string ConvertSecToTimeString(float sec, bool hour_min = false, bool is_abbreviation = false)
    {
        var seconds = (int)sec;
        var hours = sec >= 3600 || hour_min;
        // 3725 seconds give 3725 / 3600 = 1 and 125 / 60 = 2, so "01時間02分". With hour_min, 75
        // seconds become "00時間01分".
        var (first, second) = hours ? (seconds / 3600, seconds % 3600 / 60) : (seconds / 60, seconds % 60);
        if (is_abbreviation)
            return $"{first:D2}:{second:D2}";
        return hours ? $"{first:D2}時間{second:D2}分" : $"{first:D2}分{second:D2}秒";
    }

    public static string ConvertMiliSecToTimeStringWithFewSec(int miliSec) =>
        ConvertSecToTimeString(miliSec / 1000, false, true) + $".{miliSec % 1000:D3}";

    /// <summary>What is left until then: "あと2日", "あと3時間", "あと31分".</summary>
    public static string GetRemainingText(DateTime targetDateTime, bool drawMinute = false)
    {
        // Subtracting ignores the kind of a DateTime, so the target must be in the same time zone
        // as App.Now.
        var left = targetDateTime - App.Now;
        var hours = (float)left.TotalHours;
        // Adding one before Floor counts the begun unit: 30 hours give 1.25 + 1, so 2 days.
        if (hours >= 24)
            return $"あと{(int)Math.Floor(hours / 24 + 1)}日";
        if (left.TotalHours < 1)
            return $"あと{(int)Math.Floor(left.TotalMinutes + 1)}分";
        return drawMinute
            ? $"あと{(int)Math.Floor(hours)}時間{(int)Math.Floor(left.TotalMinutes % 60 + 1)}分"
            : $"あと{(int)Math.Floor(hours + 1)}時間";
    }

    public static string ZeroPadding(int number, int size) => ZeroPadding(number.ToString(), size);

    /// <summary>
    /// Text that is already as long as size comes back whole and is not cut.
    /// </summary>
    public static string ZeroPadding(string str, int size) => str.PadLeft(size, '0');

    public static string ConvertIntegerToCommaString(int number) => number.ToString("#,0");
}
