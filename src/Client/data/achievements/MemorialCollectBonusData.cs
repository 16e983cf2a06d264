using System.Globalization;

namespace Orvane.VO;

/// <summary>The status bonuses that collecting memorial cards brings, as texts.</summary>
public static partial class MemorialCollectBonusData
{
    /// <summary>Percent for each unit of a reward.</summary>
    public const decimal BASE_VALUE = 0.01m;

    // The first one that a reward's code contains counts.
    private static readonly (string Status, string Label)[] labels =
    [
        ("hp", "HP"),
        ("mp", "SP"),
        ("offense", "攻撃力"),
        ("defense", "防御力"),
        ("mind", "回復力"),
        ("critical_ratio", "会心率"),
        ("double_ratio", "連撃率"),
        ("counter_ratio", "反撃率"),
        ("stun_resistance_ratio", "気絶耐性"),
        ("poison_resistance_ratio", "毒耐性"),
        ("silence_resistance_ratio", "沈黙耐性"),
    ];

    /// <summary>The statuses in the order of their icons.</summary>
    public enum STATUS_ICON_INDEX
    {
        hp = 0,
        mp = 1,
        offense = 2,
        defense = 3,
        mind = 4,
        critical_ratio = 5,
        double_ratio = 6,
        counter_ratio = 7,
        stun_resistance_ratio = 8,
        poison_resistance_ratio = 9,
        silence_resistance_ratio = 10,
    }

    /// <summary>Which status a reward raises, and by how many percent; an empty name when it raises none.</summary>
    public static (string Status, decimal Value) GetUpStatus(string rewardCode, int num) =>
        (Array.Find(labels, row => rewardCode.Contains(row.Status)).Status ?? "", num * BASE_VALUE);

    /// <summary>As in "防御力 +1.50%".</summary>
    public static string GetUpStatusText(string rewardCode, int num)
    {
        var label = Array.Find(labels, row => rewardCode.Contains(row.Status)).Label;
        return $"{label} {Percent(num * BASE_VALUE)}";
    }

    /// <summary>As in "+1.50%".</summary>
    public static string Percent(decimal value) => string.Create(CultureInfo.InvariantCulture, $"+{value:0.00}%");
}
