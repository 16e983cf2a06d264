using Newtonsoft.Json.Linq;

namespace BattleServer;

public sealed partial class Battle
{
    static readonly RecordBinder<Battle> ATTRS = new()
    {
        { "id", static battle => ref battle.id },
        { "owner_id", static battle => ref battle.owner_id },
        { "player_ids", static battle => ref battle.player_ids },
        { "buff_codes", static battle => ref battle.buff_codes },
        { "pvp_id", static battle => ref battle.pvp_id },
        { "status", static battle => ref battle.status },
        { "solo", static battle => ref battle.solo },
        { "limit_time", static battle => ref battle.limit_time },
        { "enemy_hp", static battle => ref battle.enemy_hp },
        { "enemy_barrier_hp", static battle => ref battle.enemy_barrier_hp },
    };

    /// <summary>Builds the whole battle from its snapshot, which nothing reads afterwards.</summary>
    public Battle(BattleSetup setup, Instance instance)
    {
        this.setup = setup;
        this.instance = instance;
        random = setup.random;
        election = new Election(random);
        special_ability_manager = new SpecialAbilityManager(this);
        special_chain = new SpecialChain(this);
        player_points = new SpecialPoints<Player>(players);
        rival_points = new SpecialPoints<EnemyPlayer>(pvprival);
        id = setup.battle_id;

        ATTRS.Bind(this, record("battle"));
        // Without the list a battle would wait for its waves for ever.
        enemy_group_codes = [.. Snapshot.List(record("battle"), "enemy_group_codes").Values<string>().OfType<string>()];
        if (is_pvp)
            pvprival.Add(new EnemyPlayer(this, record("enemy_data")));
        else
            enemy_groups.AddRange(enemy_group_codes.Select((code, index) => new EnemyGroup(this, code, index)));
        players.Add(new Player(this, record("player_data")));
        // In a raid, those who fight along have records of their own.
        foreach (var player_id in player_ids)
            if (setup.snapshot[$"player_data_{player_id}"] is JObject along)
                players.Add(new Player(this, along));
        buffs.AddRange(buff_codes.Select(code => new Buff(record(code))));
    }

    /// <summary>The snapshot's record with the code. A battle without one of its records can't be built.</summary>
    public JObject record(string code) =>
        setup.snapshot[code] as JObject ?? throw new SnapshotException($"the snapshot has no record '{code}'");
}
