/*
 * Plays a battle of three players with one unit each and sends their commands through listen. Send
 * returns the data of the answers, and Storm casts the special skill of one player and returns its
 * chain and damage. The test class is created anew for each fact, so each starts with its own
 * battle. Commands all carry the time NOW, so a test that needs time to pass calls step or moves
 * total_time itself.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

/// <summary>Several players in one battle.</summary>
public class SharedBattleTests
{
    const long NOW = SnapshotBuilder.NOW;

    readonly Instance instance = new SnapshotBuilder()
        .Ability(
            "storm",
            new
            {
                special = true,
                chain_bonus1 = 50,
                chain_bonus2 = 100,
                chain_duration_sec = 10,
            },
            new { kind = 1, target_kind = 13 }
        )
        .Unit(Caster)
        .Along(Caster)
        .Along(Caster)
        .Wave(new { max_hp = 1_000_000 })
        .Start();

    /// <summary>
    /// Static, so that it is ready before the field initializer of the instance above uses it,
    /// although it stands below.
    /// </summary>
    static readonly object Caster = new { special_ability_codes = new[] { "storm" } };

    Battle battle => instance.battle;

    /// <summary>
    /// The keys are merged into the command, so a plain command needs only its type and player. The
    /// result holds the answers in the order in which they were sent.
    /// </summary>
    List<DocumentValue> Send(int player_id, string type, object? keys = null)
    {
        var command = JObject.FromObject(new { command_type = type, player_id });
        if (keys != null)
            command.Merge(JObject.FromObject(keys));
        return [.. instance.listen(command, NOW).Select(message => message["data"])];
    }

    (Document Chain, int Damage) Storm(int player_id)
    {
        // Filled before each cast, because the one before has used the points up. Players are
        // numbered from 1, the list from 0.
        battle.players[player_id - 1].special_point = 1000;
        var unit = battle.players[player_id - 1].units[0];
        var order = new
        {
            player_unit = true,
            battle_index = unit.battle_index,
            ability_code = "storm",
        };
        var action = Send(player_id, "ability_enemy", order).Find(data => data["info_type"].Text == "action")["info"];
        // Losses are negative in messages; the sign is turned so that damages can be compared as
        // positive numbers.
        return (action["cross_burst"].Object, -action["targets"].List[0]["effect_infos"].List[0]["hp_value"].List[0].Int);
    }

    [Fact]
    public void Special_skills_strike_harder_when_one_joins_the_other()
    {
        var (first, plain) = Storm(1);
        var (second, joined) = Storm(2);
        var (third, last) = Storm(3);
        Assert.Equal((0, 1, 2), (first["stage"].Int, second["stage"].Int, third["stage"].Int));
        Assert.Equal((false, true, 10_000), (first["play_cb"].Truth, second["play_cb"].Truth, second["rest_time"].Int));
        Assert.Equal("[1,2,3]", third["used_player_ids"].ToString());
        // The second player gains chain_bonus1, 50 percent, and the third chain_bonus2, 100
        // percent: a plain 100 would become 150 and 200.
        Assert.Equal((plain * 3 / 2, plain * 2), (joined, last));
        // A fourth begins anew, and so does whoever comes too late.
        Assert.Equal((0, plain), (Storm(1).Chain["stage"].Int, Storm(1).Damage));
        // Player 1 has just cast, so player 2 could join, but the chain lasts 10 seconds and
        // 10,001 msec have gone by.
        battle.total_time += 10_001;
        Assert.False(Storm(2).Chain["play_cb"].Truth);
    }

    [Fact]
    public void A_party_leaves_the_field_and_comes_back()
    {
        Assert.Equal([1, 2, 3], battle.players.Select(player => player.party_index));
        var left = Send(2, "wait");
        Assert.Equal(["change_mode", "wait_accept"], left.Select(data => data["info_type"].Text));
        // A waiting party has index 0; the others keep their numbers and do not move up.
        Assert.Equal([1, 0, 3], left[0]["info"].List.Select(party => party["party_index"].Int));
        Assert.True(battle.player_units[1].waiting);
        // Reason 5 is the answer to a party that is already waiting. Below, reason 1 meets the
        // last party in the field, which may not leave.
        Assert.Equal(5, Assert.Single(Send(2, "wait"))["reason"].Int);
        Send(3, "wait");
        Assert.Equal(1, Assert.Single(Send(1, "wait"))["reason"].Int);

        Assert.Equal(["change_mode", "sally_accept"], Send(2, "sally").Select(data => data["info_type"].Text));
        // Player 2 gets the old place 2 back, while player 3 still waits with 0.
        Assert.Equal([1, 2, 0], battle.players.Select(player => player.party_index));
        Assert.Equal("sally_reject", Assert.Single(Send(2, "sally"))["info_type"].Text);
    }

    [Fact]
    public void Who_is_in_the_air_comes_down_when_his_party_leaves()
    {
        battle.player_units[1].jump = true;
        // The unit lands before the party leaves, so the notices about its status and the hate
        // come ahead of change_mode.
        Assert.Equal(["buff_notify", "sync_hate", "change_mode", "wait_accept"], Send(2, "wait").Select(data => data["info_type"].Text));
        Assert.True(battle.player_units[1].visible);
    }

    [Fact]
    public void Whoever_the_enemy_hates_most_must_stay()
    {
        battle.enemy_units[0].hate_fix(battle.player_units[1], 50);
        // The single answer is a refusal; no change_mode is sent, so the party stays where it is.
        Assert.Equal(2, Assert.Single(Send(2, "wait"))["reason"].Int);
    }

    [Fact]
    public void Those_who_wait_must_fight_when_all_others_have_fallen()
    {
        Send(1, "start", new { speed2x = true });
        // These steps carry the battle from its start to the fighting before anyone leaves or
        // falls.
        for (var step = 1; step < 4; step++)
            instance.step(NOW + 500 * step);
        Send(2, "wait");
        // Players 1 and 3 have no unit left standing, and only the waiting player 2 could go on.
        // The next step sends that party back in, so the battle is not lost.
        battle.player_units[0].real_hp = battle.player_units[2].real_hp = 0;
        instance.step(NOW + 3000);
        Assert.False(battle.players[1].waiting_flag);
        Assert.Equal(Battle.MODE.in_battle, battle.mode);
    }

    [Fact]
    public void Nobody_sets_the_pace_for_the_others()
    {
        Send(1, "start", new { speed2x = true });
        Send(2, "pause", new { pause = true });
        Send(2, "battle_speed", new { speed2x = true });
        // The start itself counts, but its wish for double speed does not, even from the first
        // player. Pause and speed sent later are ignored as well.
        Assert.Equal((true, false, false), (battle.started, battle.pause, battle.speed.is_speed2x));
    }
}
