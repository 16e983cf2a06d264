namespace Orvane.Battle;

/// <summary>One line of the sheet that shows a score attack's result.</summary>
public partial class ScoreAttackBattleResultText
{
    public enum TEXT_DIC_KEY
    {
        REMAINING = 0,
        EVALUATION = 1,
        RESULT = 2,
    }
}
