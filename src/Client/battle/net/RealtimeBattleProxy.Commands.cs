/*
 * Builds the battle's commands as JSON and hands them to Publish, or to PublishLogged when a copy
 * without the client id should also be logged. Command supplies the type and the sender, Ability
 * adds the fighter and the skill, and WithTarget adds a chosen target if there is one. Publish
 * stamps the time and sends the message to the local engine or to the raid's channel. That choice
 * rests on a flag set by OpenBattleCh, so a raid's channel must be opened before its commands are
 * sent.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// One operation for each command of the battle's protocol.
public sealed partial class RealtimeBattleProxy
{
    /// <summary>
    /// The speed is read when the command is built; a later change has to go out through
    /// BattleSpeedCmd, which uses the same key.
    /// </summary>
    public void BattleStartCmd() => Publish(Command("start", ("speed2x", BattleSpeed.Instance.is_speedx2)));

    public void BattleSyncAllCmd() => Publish(Command("sync_all"));

    public void BattleSurrenderCmd(string eventCode) => Publish(Command("surrender", ("event_code", eventCode)));

    /// <summary>
    /// Sends the same type as BattleSurrenderCmd, but without event_code, and logs it.
    /// </summary>
    public void SurrenderCmd() => PublishLogged("battleSurrenderCmd=", Command("surrender"));

    /// <remarks>The only command that names its subject before its sender.</remarks>
    public void BattleSyncUnitCmd(int unitType, int battleIndex) =>
        Publish(
            new JObject
            {
                ["command_type"] = "sync_unit",
                ["unit_type"] = unitType,
                ["battle_index"] = battleIndex,
                ["player_id"] = App.core.playerVO.id,
                ["client_id"] = App.loader.client_id,
            }
        );

    public void BattlePlayerIdsCmd() => Publish(Command("player_ids"));

    public void BattleModeCmd() => Publish(Command("mode"));

    public void BattleAttackSelectedTargetCmd(UnitVO unitVO, UnitVOBase targetUnitVO) =>
        PublishLogged(
            "BattleAttackSelectedTargetCmd=",
            Command("battle_command", ("battle_index", unitVO.battle_index), ("enemy_index", targetUnitVO.battle_index))
        );

    /// <summary>
    /// The same type as an attack on a selected target; only the missing enemy_index tells the two
    /// apart.
    /// </summary>
    public void BattleNormalAttackCmd(UnitVO unitVO) =>
        PublishLogged("BattleNormalAttackCmd: ", Command("battle_command", ("battle_index", unitVO.battle_index)));

    public void BattleSpeedCmd(bool speed2x) => Publish(Command("battle_speed", ("speed2x", speed2x)));

    public void BattlePauseCmd(bool pause) => Publish(Command("pause", ("pause", pause)));

    /// <param name="target">The enemy whom the player has chosen; none when the engine is to find one.</param>
    public void BattleAbilityEnemyOneCommandCmd(UnitVO unitVO, string abilityCode, bool isPlayerUnit, UnitVOBase? target = null) =>
        PublishLogged(
            "battleAbilityEnemyOneCommandCmd=",
            WithTarget(Ability("ability_enemy", unitVO, abilityCode, isPlayerUnit), "enemy_index", target)
        );

    /// <summary>
    /// Shares its type with the single-target command. Here enemy_index is always present and 0,
    /// while there it holds the target's number or is left out.
    /// </summary>
    public void BattleAbilityEnemyAllCommandCmd(UnitVO unitVO, string abilityCode, bool isPlayerUnit) =>
        PublishLogged(
            "battleAbilityEnemyAllCommandCmd=",
            Command(
                "ability_enemy",
                ("player_unit", isPlayerUnit),
                ("battle_index", unitVO.battle_index),
                ("enemy_index", 0),
                ("ability_code", abilityCode)
            )
        );

    /// <param name="target">The friend whom the player has chosen; none when the engine is to find one.</param>
    public void BattleAbilityOneCommandCmd(UnitVO unitVO, string abilityCode, bool isPlayerUnit, UnitVOBase? target = null) =>
        PublishLogged(
            "battleAbilityOneCommandCmd=",
            WithTarget(Ability("ability_player", unitVO, abilityCode, isPlayerUnit), "target_index", target)
        );

    /// <summary>
    /// No target_index is sent, so the message equals that of BattleAbilityOneCommandCmd without a
    /// target.
    /// </summary>
    public void BattleAbilityPartyAllCommandCmd(UnitVO unitVO, string abilityCode, bool isPlayerUnit) =>
        PublishLogged("battleAbilityPartyAllCommandCmd=", Ability("ability_player", unitVO, abilityCode, isPlayerUnit));

    /// <summary>
    /// The message is the same as for the whole party; only the log prefix differs.
    /// </summary>
    public void BattleAbilityPlayerAllCommandCmd(UnitVO unitVO, string abilityCode, bool isPlayerUnit) =>
        PublishLogged("battleAbilityPlayerAllCommandCmd=", Ability("ability_player", unitVO, abilityCode, isPlayerUnit));

    public void BattleSetAutoTargetCmd(EnemyUnitVO enemyUnitVO) =>
        Publish(Command("set_auto_target", ("target_index", enemyUnitVO.battle_index)));

    public void BattleSortieCmd() => PublishLogged("battleSortieCmd=", Command("sally"));

    public void BattleWaitCmd() => PublishLogged("battleWaitCmd=", Command("wait"));

    /// <summary>Shows a stamp to everybody in the battle.</summary>
    public void BattleNotifyStampCmd(string stampName, int playerId, bool inBattle)
    {
        // The player_id inside the stamp is the caller's argument, while Command names the current
        // player as sender, so the two may differ.
        var stamp = new JObject
        {
            ["stamp_name"] = stampName,
            ["player_id"] = playerId,
            ["in_battle"] = inBattle,
        };
        PublishLogged("BattleNotifyStampCmd=", Command("stamp", ("stamp", stamp)));
    }

    /// <summary>Lets the battle play by itself, or not.</summary>
    public void SetAICmd(bool on) => PublishLogged("setAICmd=", Command(on ? "set_ai" : "unset_ai"));

    /// <summary>
    /// Unlike SetAICmd, which switches by two command types, this keeps one type and carries the
    /// state as a flag.
    /// </summary>
    public void SetManualCmd(int battleIndex, bool manual) =>
        PublishLogged("SetManualCmd=", Command("manual", ("battle_index", battleIndex), ("manual", manual)));

    public void FinishComboCmd() => PublishLogged("FinishComboCmd=", Command("finish_combo"));

    public void FinishSpecialAbilityCmd() => PublishLogged("FinishSpecialAbilityCmd=", Command("finish_special_ability"));

    /// <summary>Fighters keep their places while a battle runs: there is nothing to send.</summary>
    public void BattleChangeUnitCmd(int slot1, int battleIndex1, int slot2, int battleIndex2) { }

    public void ForceWinCmd() => Publish(Command("force_win"));

    private static JObject Ability(string command, UnitVO unit, string code, bool isPlayerUnit) =>
        Command(command, ("player_unit", isPlayerUnit), ("battle_index", unit.battle_index), ("ability_code", code));

    /// <summary>
    /// Changes the given object and returns the same one. Without a target the key is left out
    /// altogether, not written as null.
    /// </summary>
    private static JObject WithTarget(JObject order, string key, UnitVOBase? target)
    {
        if (target is not null)
            order[key] = target.NumberInBattle;
        return order;
    }

    /// <summary>
    /// Puts client_id ahead of the command's own values: BattlePauseCmd(true) passes client_id,
    /// then pause = true. PublishLogged removes that key by name from the copy it logs, so renaming
    /// it here alone would put the id in the log.
    /// </summary>
    private static JObject Command(string type, params ReadOnlySpan<(string, JToken)> values) =>
        BattleServer.PlayerCommand.create(type, App.core.playerVO.id, [("client_id", App.loader.client_id), .. values]);
}
