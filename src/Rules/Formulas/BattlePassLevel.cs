namespace Rules.Formulas;

/// <summary>The level that a battle pass has reached.</summary>
public static class BattlePassLevel
{
    public static int Of(int exp, int expPerLevel) => expPerLevel == 0 ? 0 : exp / expPerLevel;
}
