using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>The rival player, whose units the engine plays.</summary>
public sealed class EnemyPlayer : PlayerBase
{
    static readonly RecordBinder ATTRS = new(
        typeof(EnemyPlayer),
        "id",
        "name",
        "player_battle_ch",
        "limit_break_tutorial",
        "special_point"
    );

    public EnemyPlayer(Battle battle, JObject record)
        : base(battle)
    {
        id = battle.owner_id;
        ATTRS.Bind(this, Snapshot.Object(record, "enemy_player"));
        foreach (var unit in Snapshot.Objects(record, "party_units"))
            units.Add(new EnemyPlayerUnit(battle, this, unit));
    }

    protected override string party_type => "enemy_player";
}
