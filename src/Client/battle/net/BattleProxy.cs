using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Starts and finishes battles. What the server's start data mean stands in <c>BattleProxy.Parsing.cs</c>.</summary>
public sealed partial class BattleProxy : BaseProxy
{
    /// <summary>Begins a battle. The record is complete when the call comes; the snapshot for the engine follows before the next frame.</summary>
    /// <param name="kindCode">The quest; the rival's public id; or the raid.</param>
    /// <param name="partyKind">One of <see cref="PartyVO.KINDS"/>, or the number of a raid.</param>
    /// <param name="unitCodes">Only for a special score attack.</param>
    public void Start(
        string kindCode,
        int partyKind,
        List<int>? unitIds,
        List<int>? supportUnitIds,
        bool useEnemytips,
        Action? callback,
        string? event_code = null,
        AppLoader.ErrorCallback? errorCallback = null,
        bool isRaid = false,
        List<string>? optionCodes = null,
        List<string>? unitCodes = null
    )
    {
        if (IsFighting)
        {
            Utils.LogWarning($"A battle against '{kindCode}' was asked for while another one runs.");
            return;
        }
        sendReport = null;
        MatchJoin(null);
        App.core.currentMatchingVO = null;
        App.core.selectedPartyKind = partyKind;

        var message = new JObject { ["code"] = kindCode };
        if (PartyVO.IsOfDuel(partyKind))
            message["rival_rank"] = App.proxy.pvpProxy.pvpRivalList.Find(rival => rival.display_id == kindCode)!.rival_rank;
        AddList(message, "unit_ids", unitIds);
        AddList(message, "support_unit_ids", supportUnitIds);
        AddList(message, "unit_codes", unitCodes);
        message["party_kind"] = partyKind;
        message["event_code"] = event_code;
        AddList(message, "option_codes", optionCodes);
        loader.PostJSON(
            "/api/battles/start.json",
            message,
            reply => OnStart(reply, callback, isRaid, isSpScoreAttack: unitCodes is { Count: > 0 }),
            errorCallback,
            modal: useEnemytips ? AppLoader.MODAL_TYPE.CLEAR_IMAGE : AppLoader.MODAL_TYPE.NORMAL
        );
    }

    /// <summary>Goes back into the raid that the player's game has fallen out of. The record is complete when the call comes.</summary>
    public void Rejoin(Action callback, AppLoader.ErrorCallback errorCallback) =>
        loader.GetJSON(
            "/api/battles/rejoin.json",
            null,
            start =>
            {
                ParseBattleStart(start, null, isRaid: true, isSpScoreAttack: false);
                callback();
            },
            errorCallback
        );

    /// <summary>Leaves the room of a raid for its battle.</summary>
    public void MatchJoin(Action? callback)
    {
        if (App.core.currentMatchingVO is { } room)
            App.proxy.fayeProxy.CloseMatchingCh(room.id);
        callback?.Invoke();
    }

    /// <param name="callback">Gets the realtime channels to choose from.</param>
    public void FayeChannels(Action<List<FayeChannelVO>>? callback) =>
        loader.GetJSON("/api/battles/faye_channels.json", null, reply => callback?.Invoke(BuildVOs<FayeChannelVO>(reply)));

    public void ChangeFayeChannel(int fayeChannelID, Action<ChangeFayeChannelVO>? callback) =>
        loader.PostJSON("/api/battles/change_faye_channel.json", new JObject { ["faye_channel_id"] = fayeChannelID }, reply =>
        {
            var change = BuildVO<ChangeFayeChannelVO>(reply);
            change.faye_channels = BuildVOs<FayeChannelVO>(Required(reply, "faye_channels"));
            callback?.Invoke(change);
        });

    /// <param name="callback">Gets whether damage rankings are fought on the server.</param>
    public void IsServerBattle(Action<bool>? callback) =>
        loader.GetJSON("/api/battles/is_server_battle.json", null, reply => callback?.Invoke((bool?)reply["is_server_battle"] ?? false));

    /// <summary>Asks whether the server still runs the battle.</summary>
    public void Status(Action<BattleStatusVO> callback) =>
        loader.GetJson<BattleStatusVO>("/api/battles/status", null, status => callback(status!));

    /// <summary>A question that was still open on the page before must not begin the next battle in the middle of this one.</summary>
    public static bool IsFighting =>
        SceneLoader.Instance.currentSceneName is SceneName.SoloBattle or SceneName.RaidBattle
        && App.core.currentBattle is { isBattleFinished: false };

    private static void AddList<T>(JObject message, string key, List<T>? values)
    {
        if (values is not null)
            message[key] = new JArray(values);
    }

    private void OnStart(JToken reply, Action? callback, bool isRaid, bool isSpScoreAttack)
    {
        var start = Required(reply, "battle");
        var player = App.core.playerVO;
        App.proxy.achievementProxy.UpdateAchievement(reply);
        // The enemy takes its looks from it.
        if (Given(reply["guardian"]))
            player.battling_guardian = Decode<GuardianVO>(reply["guardian"]!);
        ParseBattleStart(start, callback, isRaid, isSpScoreAttack);
        player.UpdateNextApRecovery();
        player.ap = (int)Required(reply, "ap");
        player.bp = player.bpr.Value = (int)Required(reply, "bp");
        player.ebp = player.ebpr.Value = (int)Required(reply, "ebp");
        if (reply["local_battle"] is JObject snapshot)
        {
            snapshot["battle"] = start["battle"];
            Battle.LocalBattleDataStore.set(snapshot);
        }
        if (App.core.currentBattleVO is { IsDuel: true } duel && Given(reply["rival_info"]))
            duel.pvpRivalVO = Decode<PvPRivalVO>(reply["rival_info"]!);
    }
}
