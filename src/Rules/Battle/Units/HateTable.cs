namespace BattleServer;

/// <summary>How hate grows and goes, in a table by battle index.</summary>
static class HateTable
{
    /// <summary>Adds hate as the unit draws it; gives the new amount, which is at least 1.</summary>
    public static float Raise(Dictionary<int, float> hate, Unit unit, float value) =>
        hate[unit.battle_index] = Mathf.Max(hate.GetValueOrDefault(unit.battle_index) + unit.hate_ratio * value, 1);

    public static void Clear(Dictionary<int, float> hate, Unit unit)
    {
        if (hate.ContainsKey(unit.battle_index))
            hate[unit.battle_index] = 0;
    }
}
