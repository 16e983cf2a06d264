/*
 * Restores one rival fighter from its record, binding the weapon kind along with the fields common
 * to party units.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A fighter of the rival player.</summary>
public sealed partial class EnemyPlayerUnit : PartyUnit
{
    static readonly RecordBinder<EnemyPlayerUnit> ATTRS = COMMON_ATTRS.And(
        new RecordBinder<EnemyPlayerUnit> { { "kind", static unit => ref unit.kind } }
    );

    /// <summary>The weapon kind.</summary>
    public int kind;

    public EnemyPlayerUnit(Battle battle, EnemyPlayer player, JObject record)
        : base(battle, player)
    {
        ATTRS.Bind(this, record);
        load();
        // Creating a unit already changes the battle; the caller adds it only to the player's
        // units.
        battle.pvprival_units.Add(this);
    }

    public override int weapon_kind => kind;

    /// <summary>
    /// At least two digits: 3 gives "03", 12 gives "12".
    /// </summary>
    public override string weapon_kind_code => kind.ToString("00");
}
