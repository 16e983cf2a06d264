namespace BattleServer;

/// <summary>Standing bonuses that a unit carries, itself or through a weapon.</summary>
public sealed class PassiveAbility
{
    static readonly RecordBinder<PassiveAbility> ATTRS = new()
    {
        { "code", static passive => ref passive.code },
        { "target_attributes", static passive => ref passive.target_attributes },
        { "target_kinds", static passive => ref passive.target_kinds },
    };

    public readonly Unit unit;
    public string code;

    /// <summary>The elements and weapon kinds of the units it works for; an empty list means all.</summary>
    public List<int> target_attributes = [];
    public List<string> target_kinds = [];

    public readonly List<PassiveAbilityEffect> effects = [];

    public bool target_attributes_none => target_attributes.Count == 0;

    public bool target_kinds_none => target_kinds.Count == 0;

    public PassiveAbility(Unit unit, string code)
    {
        this.unit = unit;
        this.code = code;
        var record = unit.battle.record(code);
        ATTRS.Bind(this, record);
        foreach (var element in Snapshot.Objects(record, "effects"))
            effects.Add(new PassiveAbilityEffect(this, element));
    }
}
