/*
 * Keeps the collected cards' totals as whole hundredths of a percent and turns them into decimal
 * factors on demand. UpdateCollectBonus writes one total, then ResetCollectBonusDic drops the
 * cached table and resets the units in App.core.unitVOs. The next read of TotalCollectBonusDic
 * builds the table again from all eleven totals. Code that sets a total directly must call
 * ResetCollectBonusDic itself, or readers keep getting the old table.
 */
using Orvane.Core;
using Rules.Formulas;

namespace Orvane.VO;

/// <summary>What collected memory cards add to every fighter of the player's.</summary>
public class MemorialCollectBonusVO
{
    /// <summary>
    /// Hundredths in one percent, the scale between the values passed to UpdateCollectBonus and the
    /// stored totals.
    /// </summary>
    public const int TOTAL_STATUS = 100;

    public static readonly decimal STATUS_PERSENT = StatusBonus.MemorialShare;
    public static readonly decimal RATIO_PERSENT = StatusBonus.MemorialRate;

    // All in hundredths of a percent.
    public int total_hp;
    public int total_mp;
    public int total_offense;
    public int total_defense;
    public int total_mind;

    public int total_critical_ratio;
    public int total_double_ratio;
    public int total_counter_ratio;
    public int total_stun_resistance_ratio;
    public int total_poison_resistance_ratio;
    public int total_silence_resistance_ratio;

    /// <summary>
    /// Null means not built yet; once built, the same instance goes to every reader until a reset.
    /// </summary>
    private Dictionary<STATUS, decimal>? totalCollectBonusDic;

    public enum STATUS
    {
        HP = 0,
        MP = 1,
        OFFENCE = 2,
        DEFENCE = 3,
        MIND = 4,
        CRITICAL = 5,
        DOUBLE = 6,
        COUNTER = 7,
        STUN = 8,
        POISON = 9,
        SILENCE = 10,
    }

    /// <summary>The first five as fractions of the fighter's own values, the others to be added to his ratios.</summary>
    public Dictionary<STATUS, decimal> TotalCollectBonusDic =>
        totalCollectBonusDic ??= new Dictionary<STATUS, decimal>
        {
            [STATUS.HP] = total_hp * STATUS_PERSENT,
            [STATUS.MP] = total_mp * STATUS_PERSENT,
            [STATUS.OFFENCE] = total_offense * STATUS_PERSENT,
            [STATUS.DEFENCE] = total_defense * STATUS_PERSENT,
            [STATUS.MIND] = total_mind * STATUS_PERSENT,
            [STATUS.CRITICAL] = total_critical_ratio * RATIO_PERSENT,
            [STATUS.DOUBLE] = total_double_ratio * RATIO_PERSENT,
            [STATUS.COUNTER] = total_counter_ratio * RATIO_PERSENT,
            [STATUS.STUN] = total_stun_resistance_ratio * RATIO_PERSENT,
            [STATUS.POISON] = total_poison_resistance_ratio * RATIO_PERSENT,
            [STATUS.SILENCE] = total_silence_resistance_ratio * RATIO_PERSENT,
        };

    /// <param name="name">Contains the name of a total without "total_": the first that fits is set.</param>
    public void UpdateCollectBonus(string name, decimal value)
    {
        // The cast cuts off what is finer than a hundredth: 12.345 gives 1234. A product beyond
        // the range of int throws an OverflowException.
        var total = (int)(value * TOTAL_STATUS);
        // The match is case-sensitive and the new total replaces the old one. A name that fits
        // nothing changes no total but still causes the reset below.
        if (name.Contains("hp"))
            total_hp = total;
        else if (name.Contains("mp"))
            total_mp = total;
        else if (name.Contains("offense"))
            total_offense = total;
        else if (name.Contains("defense"))
            total_defense = total;
        else if (name.Contains("mind"))
            total_mind = total;
        else if (name.Contains("critical_ratio"))
            total_critical_ratio = total;
        else if (name.Contains("double_ratio"))
            total_double_ratio = total;
        else if (name.Contains("counter_ratio"))
            total_counter_ratio = total;
        else if (name.Contains("stun_resistance_ratio"))
            total_stun_resistance_ratio = total;
        else if (name.Contains("poison_resistance_ratio"))
            total_poison_resistance_ratio = total;
        else if (name.Contains("silence_resistance_ratio"))
            total_silence_resistance_ratio = total;
        ResetCollectBonusDic();
    }

    /// <summary>Has every fighter's status worked out anew.</summary>
    public void ResetCollectBonusDic()
    {
        // Cleared before the loop, so that a unit reading the bonus during its reset gets the new
        // totals.
        totalCollectBonusDic = null;
        foreach (var unit in App.core.unitVOs)
            unit.ResetStatusVO();
    }
}
