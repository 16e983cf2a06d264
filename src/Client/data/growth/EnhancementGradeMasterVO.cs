using Rules.Protocol;

namespace Orvane.VO;

/// <summary>What a soul rank brings: the weapons that a unit can carry, and its colour.</summary>
public class EnhancementGradeMasterVO
{
    public int level;
    public int max_weapon_count;

    /// <summary>A <see cref="SOUL_GRADE_COLOR"/>.</summary>
    public int grade;

    public enum SOUL_GRADE_COLOR
    {
        WHITE = (int)SoulColour.White,
        BRONZE = (int)SoulColour.Bronze,
        SILVER = (int)SoulColour.Silver,
        GOLD = (int)SoulColour.Gold,
        LAPISLAZULI = (int)SoulColour.LapisLazuli,
        RAINBOW = (int)SoulColour.Rainbow,
        NONE = (int)SoulColour.None,
    }

    /// <summary>The letter of each colour.</summary>
    public static readonly Dictionary<SOUL_GRADE_COLOR, string> soulRankDic = new()
    {
        [SOUL_GRADE_COLOR.WHITE] = "C",
        [SOUL_GRADE_COLOR.BRONZE] = "B",
        [SOUL_GRADE_COLOR.SILVER] = "A",
        [SOUL_GRADE_COLOR.GOLD] = "S",
        [SOUL_GRADE_COLOR.LAPISLAZULI] = "SS",
        [SOUL_GRADE_COLOR.RAINBOW] = "SSS",
    };

    /// <summary>How the animation of reaching each colour is called, after "soulrankUP_". Nobody rises to the lowest.</summary>
    public static readonly Dictionary<SOUL_GRADE_COLOR, string> soulRankUPDic = new()
    {
        [SOUL_GRADE_COLOR.BRONZE] = "CB",
        [SOUL_GRADE_COLOR.SILVER] = "BA",
        [SOUL_GRADE_COLOR.GOLD] = "AS",
        [SOUL_GRADE_COLOR.LAPISLAZULI] = "SSS",
        [SOUL_GRADE_COLOR.RAINBOW] = "SSSSS",
    };

    public static SOUL_GRADE_COLOR GetEnhanceColor(int enhanceLevel) =>
        (SOUL_GRADE_COLOR)MasterVO.Instance.EnhancementGradeMasterDic[enhanceLevel].grade;

    /// <summary>How far a level has come within its colour; the colour's first level counts as 1.</summary>
    public static int GetSoulGauge(int enhanceLevel) => enhanceLevel - BandOf(enhanceLevel).First + 1;

    /// <summary>How many levels the colour of a level has.</summary>
    public static int GetMaxSoulGauge(int enhanceLevel)
    {
        var (first, last) = BandOf(enhanceLevel);
        return last - first + 1;
    }

    private static (int First, int Last) BandOf(int enhanceLevel)
    {
        var colour = (int)GetEnhanceColor(enhanceLevel);
        var rows = MasterVO.Instance.enhancement_grade_masters;
        return (rows.Find(row => row.grade == colour)!.level, rows.FindLast(row => row.grade == colour)!.level);
    }
}
