/*
 * Fetches targets, history and rankings for the war of the forces and hands them decoded to the
 * caller. The player's own standing takes another path: ReloadMageRanking has TakeOver write it
 * into App.core.playerVO, and its callback gets no data but reads it there. Surrender ends with
 * the same reload, so its callback runs only after both replies.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Proxy;

/// <summary>The war of the four forces, fought against each other's guardians.</summary>
public sealed class MageWarsProxy : BaseProxy
{
    /// <summary>
    /// The guardian proxy does the work and puts the new guardians into playerVO once the server
    /// has answered.
    /// </summary>
    public void SetUnits(GuardianBaseVO guardianBase, Action? callback) => App.proxy.guardianProxy.SetUnits(guardianBase, callback);

    /// <summary>Some whom the player could attack.</summary>
    public void SampleTargets(Action<List<RankingVO>> callback) =>
        loader.GetJSON("/api/guardians/sample_targets.json", callback: reply =>
            callback([
                .. reply.Select(target => Decode<RankingVO>(Required(target, MageBattleRankingsResultVO.isMonthly ? "monthly" : "weekly"))),
            ])
        );

    public void History(bool isOffence, Action<List<GuardianBattleLogVO>> callback) =>
        loader.GetJSON(
            "/api/guardians/history.json",
            new Param { ["kind"] = (int)(isOffence ? GuardianHistory.Attacks : GuardianHistory.Defences) },
            reply => callback(DecodeAll<GuardianBattleLogVO>(reply))
        );

    /// <param name="force">From 1 to 4.</param>
    public void LoadMageWarsRanking(int force, bool isMonthly, string? category, Action<List<RankingVO>>? callback) =>
        loader.GetJSON(
            "/api/rankings.json",
            new Param
            {
                ["kind"] = (int)(isMonthly ? WarTerm.Month : WarTerm.Week),
                ["kind_code"] = force,
                ["category"] = category,
            },
            reply => callback?.Invoke(DecodeAll<RankingVO>(Required(reply, "rankings")))
        );

    public void ReloadMageRanking(Action? callback, AppLoader.MODAL_TYPE modal_type = AppLoader.MODAL_TYPE.NORMAL) =>
        loader.GetJSON(
            "/api/players/mage_ranking.json",
            callback: reply =>
            {
                // The record is brought up to date before the callback, which may therefore read
                // the new standing from playerVO.
                TakeOver(reply);
                callback?.Invoke();
            },
            modal: modal_type
        );

    /// <summary>Gives up the guardian whom the player is fighting.</summary>
    public void Surrender(Action? callback) => loader.GetJSON("/api/guardians/surrender.json", callback: _ => ReloadMageRanking(callback));

    /// <summary>
    /// A null means something different for each part of the reply: the ranking and the time of the
    /// next battle keep their old values, while the guardian is replaced by an empty one.
    /// </summary>
    private static void TakeOver(JToken reply)
    {
        var player = App.core.playerVO;
        if (Given(Required(reply, "mage_battle_ranking_result")))
            player.mage_ranking = Decode<MageBattleRankingsResultVO>(reply["mage_battle_ranking_result"]!);
        var guardian = Required(reply, "battling_guardian");
        // Without a guardian in the reply the former opponent must go, for instance after
        // Surrender. An empty GuardianVO takes his place, so the field is not null.
        player.battling_guardian = Given(guardian) ? Decode<GuardianVO>(guardian) : new();
        // This leaves the whole method, so a step that does not depend on the time belongs above
        // it.
        if (!Given(Required(reply, "battle_possible_at")))
            return;
        player.guardian_battle_possible_at = reply["battle_possible_at"]!.ToString();
        // Read anew from the text when it is next asked for.
        player.guardian_battle_possible_at_as_date_time = DateTime.MaxValue;
    }
}
