namespace Orvane.Util;

public static partial class Utils
{
    /// <summary>From one day to another: "2025年1月1日〜1月5日". The second year stands only where it differs.</summary>
    public static string PeriodText(DateTime from, DateTime to)
    {
        var endYear = from.Year == to.Year ? "" : $"{to.Year}年";
        return $"{from.Year}年{from.Month}月{from.Day}日〜{endYear}{to.Month}月{to.Day}日";
    }

    /// <summary>To the minute, for what ends within a day: "01/01 12:00 ～ 01/05 03:59".</summary>
    public static string PeriodTextWithTime(DateTime from, DateTime to) => $"{from:MM/dd HH:mm} ～ {to:MM/dd HH:mm}";
}
