/*
 * Builds one wave from its record: the constructor binds the timing numbers, creates the enemies,
 * takes them off the field unless the wave is the first, and numbers them. The index has to be set
 * and the list filled before the last two steps, since both work from them.
 */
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
            enemy_units.Add(new EnemyUnit(battle, unit));
        set_inactive();
        set_battle_index();
    }

    /// <summary>Later waves wait off the field.</summary>
    void set_inactive()
    {
        if (index == 0)
            return;
        foreach (var enemy in enemy_units)
            enemy.inactive();
    }

    void set_battle_index()
    {
        // Wave 0 gets 1, 2, 3 and wave 1 gets 11, 12, 13. The numbers stay unique across waves
        // only while a wave has at most ten enemies.
        for (var i = 0; i < enemy_units.Count; i++)
            enemy_units[i].battle_index = i + 1 + 10 * index;
    }
}
