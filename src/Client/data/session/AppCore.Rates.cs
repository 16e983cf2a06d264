namespace Orvane.Core;

public partial class AppCore
{
    /// <summary>What separates the party kinds of the special score attack's cost limits.</summary>
    public const int SP_SCORE_ATTACK_COST_SHIFT = 100;

    public const int RATE_GUARANTEED = 1000;
    public const int RATE_HIGH = 600;
    public const int RATE_MEDIUM = 300;
    public const int RATE_LOW = 100;
    public const int RATE_RARE = 30;

    /// <summary>How likely something is, in one word.</summary>
    /// <param name="rate">Tenths of a percent.</param>
    public string GetRateLabel(int rate) =>
        rate switch
        {
            RATE_GUARANTEED => "確定",
            >= RATE_HIGH => "高",
            >= RATE_MEDIUM => "中",
            >= RATE_LOW => "低",
            >= RATE_RARE => "稀",
            _ => "極稀",
        };
}
