using LocalServer.Masters;
using LocalServer.Units;

namespace LocalServer.Parties;

/// <summary>The enemies of a quest, as far as they resist some elements.</summary>
/// <param name="quest">None where it is not known who waits there.</param>
public sealed class Opposition(MasterRows masters, Row? quest)
{
    /// <summary>
    /// How much somebody is worth there, beside what he is worth elsewhere. Half of that are his blows, the rest what he endures. Whom they
    /// shrink from is worth no more than his strength: somebody stronger who stays behind looks like a mistake.
    /// </summary>
    public double WorthOf(Unit unit)
    {
        long life = enemies.Sum(enemy => (long)enemy.Number("max_hp"));
        if (life == 0)
            return 1;
        var share = $"resistance_attr{masters.Get("unit_masters", unit.UnitCode).Number("attribute_kind")}";
        double taken = enemies.Sum(enemy => (double)enemy.Number("max_hp") * enemy.Number(share)) / life;
        return Math.Min(1, (1 + taken / wholeBlow) / 2);
    }

    /// <summary>The share that an enemy takes who neither resists nor shrinks.</summary>
    private const double wholeBlow = 1000;

    private readonly List<Row> enemies =
    [
        .. (quest?.Texts("target_codes") ?? [])
            // A raid's quest names the raid.
            .Select(code => masters.Find("raid_masters", code)?.Text("enemy_group_code") ?? code)
            .SelectMany(group => masters.Find("enemy_group_masters", group)?.Texts("enemy_unit_codes") ?? [])
            .Select(enemy => masters.Get("enemy_unit_masters", enemy)),
    ];
}
