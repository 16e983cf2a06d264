/*
 * Reads a resistance by a field or property name built from the attribute number, so attribute 3
 * of a rival is total_resistance_attr3.
 */
namespace Orvane.Battle.Unit;

/// <summary>How much of an attribute a unit keeps off: each kind of record has one field for each attribute.</summary>
internal static class Resistances
{
    public static int Of(BattleUnitBase view, int attribute) =>
        view switch
        {
            PlayerBattleUnit player => Read(player.unitVO.statusVO, "resistance_attr" + attribute),
            EnemyBattleUnit enemy => Read(enemy.enemyUnitVO.master, "resistance_attr" + attribute),
            PvPEnemyBattleUnit rival => Read(rival.pvpEnemyUnitVO, "total_resistance_attr" + attribute),
            _ => 0,
        };

    /// <summary>
    /// Readers are kept by runtime type and name, so reflection looks each member up once.
    /// </summary>
    private static readonly Dictionary<(Type, string), Func<object, int>> known = [];

    private static int Read(object record, string name)
    {
        var key = (record.GetType(), name);
        if (!known.TryGetValue(key, out var read))
            known[key] = read = ReaderOf(key.Item1, name);
        return read(record);
    }

    private static Func<object, int> ReaderOf(Type type, string name)
    {
        // A field is preferred to a property. If neither exists, the stored reader gives 0, so an
        // unknown attribute counts as no resistance.
        if (type.GetField(name) is { } field)
            return record => Convert.ToInt32(field.GetValue(record));
        return type.GetProperty(name) is { } property ? record => Convert.ToInt32(property.GetValue(record)) : static _ => 0;
    }
}
