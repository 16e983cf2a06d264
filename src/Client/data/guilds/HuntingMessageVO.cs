namespace Orvane.VO;

/// <summary>News of the hunt. Its proxy reads the time.</summary>
public class HuntingMessageVO
{
    public string content;
    public DateTime published_at;

    /// <summary>The age in its largest unit: "1日前", "3時間前", "0秒前".</summary>
    public string GetWhenPublished(DateTime now)
    {
        var age = now - published_at;
        if (age.Days >= 1)
            return $"{age.Days}日前";
        if (age.Hours >= 1)
            return $"{age.Hours}時間前";
        if (age.Minutes >= 1)
            return $"{age.Minutes}分前";
        return $"{Math.Max(age.Seconds, 0)}秒前";
    }
}
