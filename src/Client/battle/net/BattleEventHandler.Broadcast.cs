/*
 * Hands each battle message that all players receive to the method of the battle that carries it
 * out, chosen by its type. In a raid, a message first has to pass IsForMe; one that is held back
 * there changes nothing but the raid's started flag. Special points are then read from the message
 * whatever its type, before the event itself. Actions and new enemies also depend on whether a
 * wave event is running: actions are put aside with the unit manager, and an enemy is added
 * without starting the next wave.
 */
using Newtonsoft.Json.Linq;
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

// What all players hear.
public sealed partial class BattleEventHandler
{
    private void HandleBroadcast(string infoType, JObject data)
    {
        if (App.core.currentRaidBattle is { } raid && !IsForMe(raid))
            return;
        // Stands before the switch, so that even a type without an event of its own, such as
        // "combo", still updates the points.
        TakePoints(data);
        var info = data["info"];
        switch (infoType)
        {
            case "action":
                TakeAction(InfoReader.ReadAction((JObject)info!, time));
                break;
            // Goes straight to the battle, unlike "action": a running wave event doesn't hold it
            // back.
            case "after_battle_recover":
                battle.Action(InfoReader.ReadAction((JObject)info!, time));
                break;
            case "failed":
                battle.FaildCommand((JObject)info!);
                break;
            case "buff_notify":
                _ = InfoReader.Needed(info, "actor");
                battle.BuffNotify(InfoReader.ReadBuff(info));
                break;
            case "hot":
                battle.HpHot(InfoReader.ReadTick(info!));
                break;
            case "mphot":
                battle.MpHot(InfoReader.ReadTick(info!));
                break;
            case "dot":
                battle.Dot(InfoReader.ReadTick(info!));
                break;
            case "delay_damage":
                battle.DelayDamage(InfoReader.ReadTick(info!));
                break;
            case "bleeding":
                battle.Bleeding(InfoReader.ReadTick(info!));
                break;
            case "delay_damage_time":
                battle.DelayDamageTime(InfoReader.ReadUnit(InfoReader.Needed(info, "actor")), (int)info!["value"]!);
                break;
            case "hp_burst":
                battle.HpBurst(InfoReader.ReadBurst(info!));
                break;
            case "instant_death":
                battle.InstantDeath(InfoReader.ReadUnit(InfoReader.Needed(info, "actor")), (string?)info!["ability_code"]);
                break;
            case "sync_hate":
                Utils.Log("BattleCh sync_hate");
                battle.SyncHate(InfoReader.List(info, InfoReader.ReadUnit));
                break;
            case "mutate_enemy":
                battle.MutateEnemy(InfoReader.List(info, InfoReader.ReadUnit));
                break;
            case "change_mode":
                battle.ChangeMode(Players(info));
                break;
            case "knockback":
                // The player is read from "player_info" beside "info", not from within it.
                battle.KnockBack(InfoReader.ReadPlayer(data["player_info"], battle.SetBattleTimer));
                break;
            case "gush_enemy":
                TakeNewcomer(InfoReader.ReadUnit(info));
                break;
            case "prepare_stance":
                battle.PrepareStance(InfoReader.ReadStance(info!));
                break;
            case "prevent_stance":
                battle.PreventStance(InfoReader.ReadStanceEnd(info!));
                break;
            case "breaking_ability_barrier":
                battle.BreakAbilityBarrier((int)info!["battle_index"]!);
                break;
            case "battle_result":
                // "won" must be there, or the cast throws; a missing "is_tutorial_won" counts as
                // false.
                battle.BattleResult((bool)info!["won"]!, (bool?)info["is_tutorial_won"] ?? false);
                break;
            case "battle_message":
                ShortMessage.Show((string?)info!["message"] ?? "");
                break;
            case "stamp":
                battle.NotifyStamp(JsonFields.Read<Stamp>(info!["stamp"]));
                break;
            // Known types with nothing to do here; without this case they would be logged as
            // errors.
            case "combo" or "jump_start":
                break;
            default:
                Utils.LogError("BATTLE_CHANNEL_EVENT, not implemented: " + infoType);
                break;
        }
    }

    /// <summary>The first word only tells that a raid has begun, and until the player has joined, nothing is meant for him.</summary>
    private static bool IsForMe(Battle.RaidBattle raid)
    {
        // The first message only sets the flag and is dropped, even if the player has joined by
        // then. From the second on, joining alone decides.
        if (raid.isBattleStarted)
            return raid.isBattleJoined;
        raid.isBattleStarted = true;
        return false;
    }

    private void TakePoints(JObject data)
    {
        // Without an interface there is nowhere to show points, but the event itself is still
        // handled.
        if (battle.uiManager == null)
            return;
        var own = InfoReader
            .List(data["player_actions"], JsonFields.Read<PlayerAction>)
            .Find(static action => action.player_id == App.core.playerVO.id);
        // A message without an entry for this player leaves his points as they are shown.
        if (own is not null)
            battle.uiManager.UpdateSpecialPoint((float)own.special_point);
        foreach (var rival in InfoReader.List(data["enemy_player_actions"], JsonFields.Read<PlayerAction>))
            battle.uiManager.UpdatePvPSpecialPoint((float)rival.special_point);
    }

    private void TakeAction(ActionInfo action)
    {
        // Without a unit manager there is nothing to keep the action, so it is carried out at
        // once.
        if (battle.unitManager != null && battle.unitManager.isWaveEvent)
            battle.unitManager.AddWaveKeepAction(action);
        else
            battle.Action(action);
    }

    private void TakeNewcomer(Unit unit)
    {
        if (battle.unitManager == null)
            return;
        battle.unitManager.AddEnemy(unit);
        // The enemy is added in either case, but NextWave is called only when no wave event is
        // running already.
        if (battle.unitManager.isWaveEvent)
            return;
        battle.unitManager.NextWave();
        if (!battle.uiManager!.isFlarecast)
            return;
        Utils.Log("ウェーブがきているのにisFlarecast == true");
        battle.uiManager.isFlarecast = false;
    }
}
