namespace BattleServer;

/// <summary>One wave of enemies.</summary>
public sealed class EnemyGroup
{
    static readonly RecordBinder<EnemyGroup> column_names = new()
    {
        { "base_speed_msec", static group => ref group.base_speed_msec },
        { "base_agility", static group => ref group.base_agility },
        { "diff_agility_msec", static group => ref group.diff_agility_msec },
        { "cap_speed_msec", static group => ref group.cap_speed_msec },
        { "init_delay_msec", static group => ref group.init_delay_msec },
    };

    /// <summary>The wave's place in the battle, from 0.</summary>
    public readonly int index;
    public readonly List<EnemyUnit> enemy_units = [];

    public int base_speed_msec;
    public int base_agility;
    public int diff_agility_msec;
    public int cap_speed_msec;
    public int init_delay_msec;

    public EnemyGroup(Battle battle, string code, int index)
    {
        this.index = index;
        var record = battle.record(code);
        column_names.Bind(this, record);
        foreach (var unit in Snapshot.Objects(record, "enemy_units"))
        {
            var enemy = new EnemyUnit(battle, unit);
            enemy_units.Add(enemy);
            enemy.battle_index = enemy_units.Count + 10 * index;
            // Later waves wait off the field.
            if (index > 0)
                enemy.inactive();
        }
    }
}
