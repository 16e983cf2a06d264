using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using R3;

namespace Orvane.Proxy;

/// <summary>Battles against other players' parties.</summary>
public sealed partial class PvpEventProxy : BaseProxy
{
    /// <summary>Whom the player may challenge now.</summary>
    public List<PvPRivalListVO> pvpRivalList = [];

    /// <summary>The place of the one whom he has chosen.</summary>
    public int selectRivalDataNum { get; set; }

    /// <summary>Who has attacked the player, since the history was last asked for.</summary>
    public ReadOnlyReactiveProperty<List<PvPOpponentInfo>> OpponentInfo => opponents;

    public PvPRivalListVO? GetPvPRivalListVO => pvpRivalList.ElementAtOrDefault(selectRivalDataNum);

    /// <summary>Puts the strongest first.</summary>
    public List<PvPRivalListVO> sortPvpRivalList()
    {
        pvpRivalList = [.. pvpRivalList.OrderByDescending(rival => rival.power)];
        foreach (var (place, rival) in pvpRivalList.Index())
            rival.rival_rank = place;
        return pvpRivalList;
    }

    /// <param name="callback">Gets the row of wins and the player's rate.</param>
    /// <param name="selectApi">"influence_battle_top" for the battles of the forces, otherwise "top.json".</param>
    public void GetRivalList(Action<int, int> callback, string selectApi, string? openEventCode)
    {
        if (string.IsNullOrEmpty(openEventCode))
        {
            Utils.LogError("開催中のイベントが取得できませんでした。");
            return;
        }
        loader.PostJSON("/api/pvp_events/" + selectApi, new JObject { ["event_code"] = openEventCode }, reply =>
        {
            var rivals = Required(reply, "rivals");
            pvpRivalList = [.. places.Where(place => Given(rivals[place])).Select(place => Decode<PvPRivalListVO>(rivals[place]!))];
            pvpRivalList.ForEach(static rival => rival.SettingParty());
            callback((int)Required(reply, "win_count"), (int)Required(reply, "player_rate"));
        });
    }

    /// <param name="callback">Gets what the player's defences have earned, and what his points have.</param>
    public void checkDefenceReward(string pvpCode, string pvpEventCode, Action<List<RewardItemVO>, List<RewardItemVO>> callback) =>
        loader.PostJSON(
            "/api/pvp_events/check_defense_reward.json",
            new JObject { ["pvp_code"] = pvpCode, ["pvp_event_code"] = pvpEventCode },
            reply => callback(CreateRewardItems(Required(reply, "defense_rewards")), CreateRewardItems(Required(reply, "total_rewards")))
        );

    /// <summary><see cref="OpponentInfo"/> tells when it has come. Until then it tells what was known of this season.</summary>
    public void GetDefenseHistoryList(string pvpEventCode)
    {
        if (pvpEventCode != attackedSeason)
            (attackedSeason, opponents.Value) = (pvpEventCode, []);
        loader.PostJSON("/api/pvp_events/defense_history_list.json", new JObject { ["pvp_event_code"] = pvpEventCode }, reply =>
            opponents.Value = BuildOpponents(reply)
        );
    }

    /// <summary>Somebody else plays from now on.</summary>
    public void ForgetPlayer() => (pvpRivalList, attackedSeason, opponents.Value) = ([], "", []);

    /// <summary>Writes into the log how many points the player has outside of events.</summary>
    public void GetStationaryPvPPoint() =>
        loader.PostJSON("/api/stationary_pvps/pvp_point.json", callback: static reply =>
            Utils.LogError("定常PvPポイント : " + reply.ToString(Formatting.None))
        );

    public void BpRecovery() => loader.PostJSON("/api/pvp_events/bp_recovery.json", callback: static _ =>
        {
            var player = App.core.playerVO;
            player.bpr.Value = ++player.bp;
            player.power -= App.core.gameInfoVO.paid_bp_power;
            ShortMessage.Show("BPを回復しました");
        });

    /// <summary>Rewards that come in groups, as one list.</summary>
    public static List<RewardItemVO> CreateRewardItems(JToken? items) =>
        Given(items) ? [.. items.Where(group => Given(group)).SelectMany(DecodeAll<RewardItemVO>)] : [];

    private static readonly string[] places = ["player1", "player2", "player3"];

    private readonly ReactiveProperty<List<PvPOpponentInfo>> opponents = new([]);

    /// <summary>Where they came.</summary>
    private string attackedSeason = "";
}
