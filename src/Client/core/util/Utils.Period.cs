namespace Orvane.Util;

public static partial class Utils
{
    /// <summary>From one day to another: "2025年1月1日〜1月5日". The second year stands only where it differs.</summary>
    public static string PeriodText(DateTime from, DateTime to)
    {
        var endYear = from.Year == to.Year ? "" : $"{to.Year}年";
        return $"{from.Year}年{from.Month}月{from.Day}日〜{endYear}{to.Month}月{to.Day}日";
    }
}
