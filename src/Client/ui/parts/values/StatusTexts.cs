using System.Globalization;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>How values stand in panels. Ratios are kept in tenths of a percent.</summary>
internal static class StatusTexts
{
    /// <summary>The twelve values that panels show, in their order.</summary>
    public static readonly StatusVO.KIND[] ShownKinds =
    [
        StatusVO.KIND.HP,
        StatusVO.KIND.MP,
        StatusVO.KIND.OFFENCE,
        StatusVO.KIND.DEFENCE,
        StatusVO.KIND.MIND,
        StatusVO.KIND.AGI,
        StatusVO.KIND.DOUBLE_RATIO,
        StatusVO.KIND.CRT,
        StatusVO.KIND.COUNTER_RATIO,
        StatusVO.KIND.POISON_REGIST,
        StatusVO.KIND.STUN_REGIST,
        StatusVO.KIND.SILENCE_RESISTANCE_RATIO,
    ];

    /// <summary>At most seven digits, as many as a float really has: 1.3 and not 1.3000001.</summary>
    public static string Plain(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>Without a sign: 12.5, or 120.</summary>
    public static string Amount(int value, bool isRatio) =>
        isRatio ? Plain(Math.Abs(value / 10f)) : Math.Abs((long)value).ToString(CultureInfo.InvariantCulture);

    public static bool IsRatio(StatusVO.KIND kind) => StatusVO.RATIO_STATUS_KIND.Contains(kind);

    public static int Round(double part) => (int)Math.Round(part, MidpointRounding.ToEven);
}
