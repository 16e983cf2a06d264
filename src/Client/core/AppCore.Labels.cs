namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>How likely something drops, in a word.</summary>
    /// <param name="rate">Per mille.</param>
    public string GetRateLabel(int rate) =>
        rate switch
        {
            1000 => "確定",
            > 599 => "高",
            >= 300 => "中",
            >= 100 => "低",
            >= 30 => "稀",
            _ => "極稀",
        };
}
