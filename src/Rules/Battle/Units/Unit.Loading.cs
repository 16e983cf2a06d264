namespace BattleServer;

public abstract partial class Unit
{
    /// <summary>What the records of all units have.</summary>
    protected static readonly RecordBinder<Unit> UNIT_ATTRS = new()
    {
        { "id", static unit => ref unit.id },
        { "name", static unit => ref unit.name },
        { "max_hp", static unit => ref unit.max_hp },
        { "attribute_kind", static unit => ref unit.attribute_kind },
        { "total_offense", static unit => ref unit.total_offense },
        { "total_defense", static unit => ref unit.total_defense },
        { "total_resistance_attr10", static unit => ref unit.total_resistance_attr10 },
        { "total_resistance_attr11", static unit => ref unit.total_resistance_attr11 },
        { "total_resistance_attr12", static unit => ref unit.total_resistance_attr12 },
        { "total_resistance_attr20", static unit => ref unit.total_resistance_attr20 },
        { "total_resistance_attr21", static unit => ref unit.total_resistance_attr21 },
    };
}
