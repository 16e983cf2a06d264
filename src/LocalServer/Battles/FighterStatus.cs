using LocalServer.Masters;
using Rules.Formulas;

namespace LocalServer.Battles;

/// <summary>A fighter's numbers, summed from the rows of its growth, its weapons and the passive abilities that always count.</summary>
public sealed class FighterStatus
{
    /// <summary>The number that a kind of passive ability raises: by a share of the fighter's own, by an amount, or as a chance.</summary>
    private static readonly Dictionary<PassiveKind, string> Shares = new()
    {
        [PassiveKind.HpShare] = "hp",
        [PassiveKind.MpShare] = "mp",
        [PassiveKind.OffenseShare] = "offense",
        [PassiveKind.DefenseShare] = "defense",
        [PassiveKind.MindShare] = "mind",
        [PassiveKind.AgilityShare] = "agility",
    };

    private static readonly Dictionary<PassiveKind, string> Amounts = new()
    {
        [PassiveKind.HpAmount] = "hp",
        [PassiveKind.MpAmount] = "mp",
        [PassiveKind.OffenseAmount] = "offense",
        [PassiveKind.DefenseAmount] = "defense",
        [PassiveKind.MindAmount] = "mind",
        [PassiveKind.AgilityAmount] = "agility",
    };

    private static readonly Dictionary<PassiveKind, string> Chances = new()
    {
        [PassiveKind.PoisonResistance] = "poison_resistance_ratio",
        [PassiveKind.StunResistance] = "stun_resistance_ratio",
        [PassiveKind.SilenceResistance] = "silence_resistance_ratio",
    };

    private readonly Dictionary<string, int> own = [];
    private readonly Dictionary<string, int> all = [];

    /// <summary>What grows when beginners are helped.</summary>
    private static readonly string[] Helped = ["hp", "mp", "offense", "mind"];

    /// <param name="passives">The rows of all passive abilities that work on the fighter.</param>
    /// <param name="isHelped">He goes with a beginner.</param>
    public FighterStatus(MasterRows masters, Fighter fighter, IEnumerable<Row> passives, bool isHelped = false)
    {
        var unit = masters.Get("unit_masters", fighter.Code);
        Add(own, masters.Get("unit_attribute_masters", unit.Text("unit_attribute_code")));
        Add(own, Growth("unit_level_attribute_masters", "unit_level_attribute_group_code", fighter.Level));
        Add(own, Growth("unit_grade_attribute_masters", "unit_grade_attribute_group_code", fighter.Grade));
        Add(own, Growth("enhancement_attribute_masters", "enhancement_attribute_group_code", fighter.SoulRank));

        foreach (var (name, value) in own)
            all[name] = value;
        foreach (var weapon in fighter.Weapons)
            Add(all, OfWeapon(masters, weapon));

        var shares = new Dictionary<string, double>();
        foreach (var passive in passives.Where(passive => WorksFor(passive, unit)))
        foreach (var effect in passive.Parts("effects"))
            Add(effect, shares);
        foreach (var (name, share) in shares)
            all[name] = this[name] + StatusBonus.OfPoints(share, 0, 0);
        foreach (var name in isHelped ? Helped : [])
            all[name] = this[name] + StatusBonus.Beginner(WithoutWeapons(name));
        foreach (var (name, total) in fighter.Collected)
            all[name] = this[name] + (name.EndsWith("_ratio", StringComparison.Ordinal) ? RateFrom(total) : PointsFrom(name, total));

        Row Growth(string list, string group, int level) => masters.OfLevel(list, unit.Text(group), level);
    }

    /// <summary>A number by its name in the rows.</summary>
    public int this[string name] => all.GetValueOrDefault(name);

    public int WithoutWeapons(string name) => own.GetValueOrDefault(name);

    /// <summary>The row with what a weapon gives at its level.</summary>
    public static Row OfWeapon(MasterRows masters, CarriedWeapon weapon) =>
        masters.OfLevel(
            "weapon_attribute_masters",
            masters.Get("weapon_masters", weapon.Code).Text("weapon_attribute_group_code"),
            weapon.Level
        );

    private int PointsFrom(string name, int total) =>
        StatusBonus.OfPoints(0, StatusBonus.Memorial(WithoutWeapons(name), total * StatusBonus.MemorialShare), 0);

    private static int RateFrom(int total) => StatusBonus.OfRate(0, (double)(total * StatusBonus.MemorialRate));

    private static void Add(Dictionary<string, int> numbers, Row row)
    {
        foreach (var (name, value) in row.Fields)
            if (value is int number)
                numbers[name] = numbers.GetValueOrDefault(name) + number;
    }

    private static bool WorksFor(Row passive, Row unit) =>
        Allows(passive.Numbers("target_attributes"), unit.Number("attribute_kind"))
        && Allows(passive.Texts("target_kinds"), unit.Text("kind"));

    private static bool Allows<T>(IEnumerable<T> allowed, T value) => !allowed.Any() || allowed.Contains(value);

    /// <summary>What has a condition, and the chances that battles draw, are left to the battle.</summary>
    private void Add(Row effect, Dictionary<string, double> shares)
    {
        if (effect.Number("condition_kind") != 0)
            return;
        var kind = (PassiveKind)effect.Number("kind");
        if (Shares.TryGetValue(kind, out var name))
            shares[name] = shares.GetValueOrDefault(name) + WithoutWeapons(name) * effect.Number("ratio") / 1000.0;
        else if (Amounts.TryGetValue(kind, out name))
            all[name] = this[name] + effect.Number("amount");
        else if (Chances.TryGetValue(kind, out name))
            all[name] = this[name] + effect.Number("ratio");
    }
}
