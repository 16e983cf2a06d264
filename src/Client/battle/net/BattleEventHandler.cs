/*
 * Applies one battle message to the current battle, wholly inside the constructor: OpenRaidChs
 * throws the new object away, and only its effects remain. A message without data or info_type, or
 * one that comes while there is no current battle, is logged and dropped. Otherwise the
 * constructor fills battle and time, syncs the clock and only then hands over by channel name, so
 * the handlers and their helpers can rely on battle. There info_type picks what is done.
 */
using Newtonsoft.Json.Linq;
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>Takes one message of a battle to the battle on the screen, whether the engine in the client or the battle server sent it.</summary>
public sealed partial class BattleEventHandler
{
    /// <param name="eventName">"battleCh" for what all players hear, "playerBattleCh" for what only this one hears.</param>
    public BattleEventHandler(string eventName, JObject message)
    {
        // Comes before the checks, so a listener also hears the messages that are dropped below.
        Overheard?.Invoke(eventName, message);
        if (message["data"] is not JObject data)
        {
            Utils.Log("not contain data.");
            return;
        }
        if ((string?)data["info_type"] is not { } infoType)
        {
            Utils.Log("not contain info_type.");
            return;
        }
        if (App.core.currentBattle is not { } current)
        {
            Utils.LogWarning("App.core.currentBattle is null.");
            return;
        }
        battle = current;
        time = InfoReader.Time(message["time"]);
        App.core.currentRaidBattle?.UpdateNoResTime();
        // Done ahead of the dispatch, so even a message whose info_type turns out to be unknown
        // syncs the clock.
        battle.SyncUnixTimOffset(time);
        switch (eventName)
        {
            case "playerBattleCh":
                HandlePlayerChannel(infoType, data);
                break;
            case "battleCh":
                HandleBroadcast(infoType, data);
                break;
            default:
                Utils.LogError("FayeProxy.HandleBattleEvent error, illigal eventName");
                break;
        }
    }

    /// <summary>Tools and tests listen in here.</summary>
    public static Action<string, JObject>? Overheard { get; set; }

    /// <summary>
    /// Stays null when the constructor returns early; no handler runs then, so none of them checks
    /// it.
    /// </summary>
    private readonly BaseBattle battle = null!;

    /// <summary>Seconds, as the message tells.</summary>
    private readonly double time;

    private void HandlePlayerChannel(string infoType, JObject data)
    {
        var info = data["info"];
        switch (infoType)
        {
            case "sync_unit":
                Utils.Log("info_type: sync_unit");
                battle.SyncUnit(InfoReader.ReadUnit(info));
                break;
            case "failed":
                Utils.Log("PlayerCh received failed");
                // Here the unit lies one level deeper, under the actor of info; for sync_unit,
                // info itself is the unit.
                battle.SyncUnit(InfoReader.ReadUnit(info?["actor"]));
                break;
            case "sync_all":
                Utils.Log("info_type: sync_all");
                battle.SyncAll(Players(info));
                // With total_time missing or null, SyncTime is skipped.
                if ((long?)data["total_time"] is { } passed)
                    battle.SyncTime(passed);
                if (App.core.currentRaidBattle is { } raid)
                    raid.isBattleStarted = true;
                break;
            case "next_auto_target":
                Utils.Log("PlayerCh received next_auto_target");
                battle.NextAutoTarget(JsonFields.Read<NextAutoTargetInfo>(info));
                break;
            case "battle_finished":
                Utils.Log("PlayerCh received battle_finished");
                battle.BattleFinished();
                break;
            case "surrender":
                Surrender((string?)info?["event_code"] ?? "");
                break;
            case "sally_accept" or "sally_reject":
                battle.SortieCmdResponse(infoType == "sally_accept");
                break;
            case "wait_accept":
                battle.WaitCmdResponse(true, null);
                break;
            case "wait_reject":
                // A rejection hands over the whole data, not just its info; an acceptance passes
                // null.
                battle.WaitCmdResponse(false, data);
                break;
            // Known types that are only logged; without this case they would be reported as errors
            // below.
            case "player_ids" or "mode":
                Utils.Log("BattleCh " + infoType);
                break;
            case "lot_command":
                Utils.Log("PlayerCh recieved lot_command");
                break;
            default:
                Utils.LogError("BATTLE_PLAYER_CHANNEL_EVENT, not implemented: " + infoType);
                break;
        }
    }

    private void Surrender(string eventCode)
    {
        battle.BattleFinished();
        battle.Surrender();
        SoundManager.Instance.LoadAndPlayBGM(BgmMasterVO.PickBgmName("", (int)BgmMasterVO.BGM_LOCATION_ENUM.BATTLE_RETIRE, 0, "", "", ""));
        // Only a solo battle whose record is a duel is reported to the server. ExitPross waits in
        // the reply's callback, so the duel is not left before the server has answered.
        if (App.core.currentSoloBattle is { record.IsDuel: true } duel)
            App.proxy.battleProxy.Surrender(eventCode, _ => duel.ExitPross());
    }

    private List<PlayerDetail> Players(JToken? info) =>
        InfoReader.List(info, player => InfoReader.ReadPlayer(player, battle.SetBattleTimer));
}
