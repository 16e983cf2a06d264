/*
 * Builds the human player and the units from a snapshot record, and takes the whole side off the
 * field or back onto it by switching the waiting flag, knockback and party index together.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>The human player.</summary>
public sealed class Player : PlayerBase
{
    static readonly RecordBinder<Player> ATTRS = new()
    {
        { "id", static player => ref player.id },
        { "name", static player => ref player.name },
        { "player_battle_ch", static player => ref player.player_battle_ch },
        { "limit_break_tutorial", static player => ref player.limit_break_tutorial },
    };

    public Player(Battle battle, JObject record)
        : base(battle)
    {
        // Set before the binding, which writes the record's "id" to the same field; 0 if the
        // battle has no ids.
        id = battle.player_ids.FirstOrDefault();
        // Counted before this player is in the list, so the first gets 1, the same number that
        // enter_field works out from the list later.
        party_index = battle.players.Count + 1;
        ATTRS.Bind(this, Snapshot.Object(record, "player"));
        foreach (var unit in Snapshot.Objects(record, "party_units"))
            units.Add(new PlayerUnit(battle, this, unit));
    }

    /// <summary>Out of everybody's sight and reach until <see cref="enter_field"/>.</summary>
    public void leave_field()
    {
        (waiting_flag, knockback, party_index) = (true, true, 0);
        foreach (var unit in units)
            unit.be_wait();
    }

    public void enter_field() => (waiting_flag, knockback, party_index) = (false, false, battle.players.IndexOf(this) + 1);

    protected override string party_type => "player";
}
