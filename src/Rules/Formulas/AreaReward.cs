namespace Rules.Formulas;

/// <summary>An area rewards every so many quests cleared in it.</summary>
public static class AreaReward
{
    /// <param name="perQuests">How many quests earn one reward; 0 for none at all.</param>
    public static int Earned(int clearedQuests, int perQuests) => perQuests == 0 ? 0 : clearedQuests / perQuests;
}
