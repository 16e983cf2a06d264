/*
 * Holds the outcome of one action on one unit and turns it into an ordered set of keys and values.
 * The constructor from a hit fills only the damage type and the factors; names, amounts and flags
 * keep their defaults until somebody writes the public fields. The listing reads the fields at the
 * moment it is asked for, and nests each mine's own document under one key.
 */
namespace BattleServer;

/// <summary>What one hit, heal or status did to a unit, as clients show it. Made by the one who acts, completed by the unit that it strikes.</summary>
public sealed class Effect() : Document
{
    public string name = "";
    public int[] hp_value = [];
    public int[] mp_value = [];
    public int[] barrier_hp_value = [];
    public string effect_name = "";
    public Unit.VALUE_TYPE hp_type;
    public Unit.VALUE_TYPE mp_type;
    public bool critical;
    public bool over_critical;
    public bool _double;
    public bool counter;
    public bool cover;
    public bool miss;
    /// <summary>
    /// The ratios start at 1, so an effect that wasn't made from a hit still tells a factor that
    /// changes nothing.
    /// </summary>
    public float special_attack_ratio = 1;
    public float weapon_weaknes_ratio = 1;
    public int weapon_attr;
    public float attr_ratio = 1;
    public float over_critical_ratio = 1;
    public List<MineEffect>? mine_effects;

    /// <summary>A hit with the factors that made it.</summary>
    public Effect(in HitDamage hit)
        : this()
    {
        hp_type = Unit.VALUE_TYPE.damage;
        attr_ratio = hit.attr_ratio;
        weapon_weaknes_ratio = hit.weapon_weaknes_ratio;
        weapon_attr = hit.weapon_attr;
        special_attack_ratio = hit.special_attack_ratio;
        over_critical_ratio = hit.over_critical_ratio;
    }

    protected override Entries listed()
    {
        // Nineteen is the most there can be: fifteen keys that are told in any case and four that
        // depend on their content, so the array needn't grow.
        var document = new Entries(19) { { "name", name } };
        AddUnlessEmpty(document, "hp_value", hp_value);
        AddUnlessEmpty(document, "mp_value", mp_value);
        AddUnlessEmpty(document, "barrier_hp_value", barrier_hp_value);
        if (mine_effects is { Count: > 0 })
        {
            var mines = new DocumentList(mine_effects.Count);
            foreach (var mine in mine_effects)
                mines.Add(mine.ToDocument());
            document.Add("mine_effects", mines);
        }
        document.Add("effect_name", effect_name);
        document.Add("hp_type", (int)hp_type);
        document.Add("mp_type", (int)mp_type);
        document.Add("critical", critical);
        document.Add("over_critical", over_critical);
        // The field has its underscore because double is a C# keyword; readers get the key without
        // it.
        document.Add("double", _double);
        document.Add("counter", counter);
        document.Add("cover", cover);
        document.Add("miss", miss);
        document.Add("special_attack_ratio", special_attack_ratio);
        document.Add("weapon_weaknes_ratio", weapon_weaknes_ratio);
        document.Add("weapon_attr", weapon_attr);
        document.Add("attr_ratio", attr_ratio);
        document.Add("over_critical_ratio", over_critical_ratio);
        return document;
    }

    internal static void AddUnlessEmpty(Entries document, string key, int[] values)
    {
        // An empty array leaves the key out, while [0] is told. The array itself must not be null.
        if (values.Length > 0)
            document.Add(key, DocumentList.Of(values));
    }
}

/// <summary>A mine that went off under a hit.</summary>
public sealed record MineEffect(int[] hp_value, int main_bonus_attr)
{
    public Document ToDocument()
    {
        var document = new Entries(2) { { "main_bonus_attr", main_bonus_attr } };
        Effect.AddUnlessEmpty(document, "hp_value", hp_value);
        return document;
    }
}
