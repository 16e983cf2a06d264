/*
 * Copies a unit's id, death flag, HP and MP at construction, so ToJson gives the values of that
 * moment even if the unit changes later.
 */
namespace BattleServer;

/// <summary>What the result report tells of one unit.</summary>
public sealed class BattleUnitTracker(Unit unit)
{
    public int id { get; } = unit.id;
    public bool dead { get; } = unit.dead;
    public int real_hp { get; } = unit.real_hp;
    public int real_mp { get; } = unit.real_mp;

    public Document ToJson() =>
        new Entries(4)
        {
            { "id", id },
            { "dead", dead },
            { "real_hp", real_hp },
            { "real_mp", real_mp },
        };
}
