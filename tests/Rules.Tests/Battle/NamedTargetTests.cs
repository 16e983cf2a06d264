/*
 * Sends an order by hand for the skill of unit 101 and reads from the answers which units it has
 * worked on. Start prepares a battle whose first unit may act at once, Order sends the command
 * through listen, and Reached picks the targets out of the action messages. While the unit's turn
 * has not come, the skill appears in the messages of a later step instead, so Reached takes
 * messages from either source.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer.Tests;

/// <summary>An order by hand reaches whom the player has chosen.</summary>
public class NamedTargetTests
{
    const long NOW = SnapshotBuilder.NOW;
    const int ALLY_ONE = 1;
    const int ENEMY_ONE = 11;
    const int ATTACK = 1;
    const int HEAL = 3;
    const int SPEED = 8;
    const int STUN = 14;

    [Theory]
    [InlineData(ATTACK, ENEMY_ONE, false)]
    [InlineData(STUN, ENEMY_ONE, false)]
    [InlineData(HEAL, ALLY_ONE, false)]
    [InlineData(SPEED, ALLY_ONE, false)]
    [InlineData(ATTACK, ENEMY_ONE, true)]
    [InlineData(STUN, ENEMY_ONE, true)]
    [InlineData(HEAL, ALLY_ONE, true)]
    public void Each_of_them_can_be_chosen(int kind, int target_kind, bool duel)
    {
        // Each place gets a fresh battle, since an order spends the turn and changes HP or
        // statuses. Place 0 among the allies is the caster itself.
        for (var place = 0; place < 3; place++)
        {
            var battle = Start(kind, target_kind, duel);
            var chosen = (target_kind == ALLY_ONE ? [.. battle.player_units] : battle.enemy_units)[place];
            Assert.Equal([chosen.battle_index], Order(battle, target_kind, chosen, NOW));
        }
    }

    [Fact]
    public void Another_one_is_found_when_the_chosen_one_has_fallen_before_the_turn()
    {
        var battle = Start(HEAL, ALLY_ONE, duel: false);
        // With 400 msec to go the order is only remembered, and listen answers without a skill
        // action.
        battle.player_units[0].until_next_turn_msec = 400;
        Assert.Empty(Order(battle, ALLY_ONE, battle.player_units[1], NOW));

        // The chosen unit 102 falls while the order waits. Unit 103 is hurt and still stands,
        // whereas 101 has lost nothing, so the heal goes to 103 once 500 msec have used up the
        // 400.
        battle.player_units[1].real_hp = 0;
        battle.player_units[2].real_hp = 500;
        Assert.Equal([103], Reached(battle.instance.step(NOW + 500)));
    }

    static Battle Start(int kind, int target_kind, bool duel)
    {
        var setup = new SnapshotBuilder()
            .Ability(
                "skill",
                new { },
                new
                {
                    kind,
                    target_kind,
                    main_bonus = 10,
                    activation_ratio = 1000,
                }
            )
            .Unit(new { active_ability_codes = new[] { "skill" } })
            // Those that others lend have such numbers.
            .Unit(new { id = -1 })
            .Unit();
        // Three opponents in either kind of battle, so that places 0 to 2 exist on both sides.
        var instance = (duel ? setup.Rival().Rival().Rival() : setup.Wave(new { }, new { }, new { })).Start();
        // The mode and the gauge are set by hand after this step, which spares the test the
        // opening of the battle. A gauge of 0 lets the skill come at once.
        instance.step(NOW);
        instance.battle.mode = Battle.MODE.in_battle;
        instance.battle.player_units[0].until_next_turn_msec = 0;
        return instance.battle;
    }

    /// <summary>
    /// The side decides the command type and also the key for the target: target_index for an ally,
    /// enemy_index for an opponent. Both carry a battle_index, not a place in the list.
    /// </summary>
    static List<int> Order(Battle battle, int target_kind, Unit target, long now) =>
        Reached(
            battle.instance.listen(
                new JObject
                {
                    ["command_type"] = target_kind == ALLY_ONE ? "ability_player" : "ability_enemy",
                    ["player_id"] = 1,
                    ["player_unit"] = true,
                    ["battle_index"] = 101,
                    [target_kind == ALLY_ONE ? "target_index" : "enemy_index"] = target.battle_index,
                    ["ability_code"] = "skill",
                },
                now
            )
        );

    /// <summary>Whom the skill has worked on, as clients hear it.</summary>
    static List<int> Reached(IEnumerable<Document> messages) =>
        [
            .. messages
                .Select(static message => JObject.Parse(message["data"].ToString()!))
                .Where(static data => (string?)data["info_type"] == "action" && (string?)data["info"]!["action"]!["code"] == "skill")
                .SelectMany(static data => data["info"]!["targets"]!)
                .Select(static target => (int)target["battle_index"]!),
        ];
}
