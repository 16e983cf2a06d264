/*
 * Builds the rival's side of a battle from the record: the player's own fields come from
 * "enemy_player", and each entry of "party_units" becomes one fighter.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>The rival player, whose units the engine plays.</summary>
public sealed class EnemyPlayer : PlayerBase
{
    static readonly RecordBinder<EnemyPlayer> ATTRS = new()
    {
        { "id", static player => ref player.id },
        { "name", static player => ref player.name },
        { "player_battle_ch", static player => ref player.player_battle_ch },
        { "limit_break_tutorial", static player => ref player.limit_break_tutorial },
        { "special_point", static player => ref player.special_point },
    };

    public EnemyPlayer(Battle battle, JObject record)
        : base(battle)
    {
        // Must come before the binding; after it, this would overwrite an id read from the record.
        id = battle.owner_id;
        ATTRS.Bind(this, Snapshot.Object(record, "enemy_player"));
        // Read from the outer record, not from inside "enemy_player".
        foreach (var unit in Snapshot.Objects(record, "party_units"))
            units.Add(new EnemyPlayerUnit(battle, this, unit));
    }

    protected override string party_type => "enemy_player";
}
