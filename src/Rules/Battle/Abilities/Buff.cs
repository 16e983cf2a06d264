using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A kind of status that abilities can ask for by its code.</summary>
public sealed class Buff
{
    static readonly RecordBinder<Buff> ATTRS = new()
    {
        { "code", static buff => ref buff.code },
        { "name", static buff => ref buff.name },
        { "kind", static buff => ref buff.kind },
        { "buff", static buff => ref buff.buff },
        { "description", static buff => ref buff.description },
    };

    public string code = "";
    public string name = "";
    public string description = "";
    public ActiveAbilityConst.ABILITY_KIND kind;

    /// <summary>Raises its unit, rather than lowering it.</summary>
    public bool buff;

    public int kind_key => (int)kind;

    public Buff(JObject record) => ATTRS.Bind(this, record);
}
