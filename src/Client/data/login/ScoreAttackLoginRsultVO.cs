namespace Orvane.VO;

/// <summary>The grade that the last score attack has led to, and the coins for it.</summary>
public class ScoreAttackLoginRsultVO
{
    public int before_max_grade;
    public int from;
    public int to;
    public int coin_num;

    /// <summary>The player has never stood in this grade before.</summary>
    public bool IsFirstAchive => before_max_grade < to;
}
