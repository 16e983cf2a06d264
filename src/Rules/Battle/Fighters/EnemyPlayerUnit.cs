using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A fighter of the rival player.</summary>
public sealed partial class EnemyPlayerUnit : PartyUnit
{
    static readonly RecordBinder ATTRS = new(typeof(EnemyPlayerUnit), COMMON_ATTRS);

    /// <summary>The weapon kind.</summary>
    public int kind;

    public EnemyPlayerUnit(Battle battle, EnemyPlayer player, JObject record)
        : base(battle, player)
    {
        load(ATTRS, record);
        battle.pvprival_units.Add(this);
    }

    public override int weapon_kind => kind;

    public override string weapon_kind_code => kind.ToString("00");
}
