/*
 * Loads the two raid rankings, by clearing time and by total damage, for one quest or for a list
 * of areas. The public loaders differ only in path, form and callback; they go through Load, and
 * their replies end in one result builder per ranking. Both result builders use EntriesOf for the
 * list of places, and both kinds of place share BuildRaid, which fills in the members and the
 * clearing time. Total damage is the one value that is added on top of that.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

// Raid parties, ranked by how fast they won and by the damage that they dealt.
public sealed partial class RankingProxy
{
    /// <param name="callback">Gets the quest's name too.</param>
    public void TimeAttackRaidRanking(QuestMasterVO questMaster, Action<string, TimeAttackRankingResultVO>? callback) =>
        Load("time_attack_rankings", Quest(questMaster.code), reply =>
            callback?.Invoke(questMaster.name, BuildTimeAttackRankingResultVO(reply))
        );

    public void PlayerTimeAttackRankings(List<string> area_codes, Action<TimeAttackRankingResultVO>? callback) =>
        Load("time_attack_rankings/rankings_for_player", Areas(area_codes), reply =>
            callback?.Invoke(BuildTimeAttackRankingResultVO(reply))
        );

    public void TopTimeAttackRankings(List<string> area_codes, Action<TimeAttackRankingResultVO>? callback) =>
        Load("time_attack_rankings/rankings_for_top", Areas(area_codes), reply => callback?.Invoke(BuildTimeAttackRankingResultVO(reply)));

    public void PlayerTotalDamageRanking(string quest_code, Action<TotalDamageRankingResultVO>? callback) =>
        Load("total_damage_rankings/damage_rankings_for_player", Quest(quest_code), reply =>
            callback?.Invoke(BuildTotalDamagRankingResultVO(reply))
        );

    /// <summary>
    /// The quest code is handed back with the result, so a caller with several requests under way
    /// can tell which quest a reply belongs to.
    /// </summary>
    public void TotalDamageRankingsAroundPlayer(string quest_code, Action<string, TotalDamageRankingResultVO>? callback) =>
        Load("total_damage_rankings/damage_rankings_for_around_player", Quest(quest_code), reply =>
            callback?.Invoke(quest_code, BuildTotalDamagRankingResultVO(reply))
        );

    public void TotalDamageRankingsTop(string quest_code, Action<string, TotalDamageRankingResultVO>? callback) =>
        Load("total_damage_rankings", Quest(quest_code), reply => callback?.Invoke(quest_code, BuildTotalDamagRankingResultVO(reply)));

    /// <summary>
    /// Optional parts fall back one by one: no list gives an empty one, no place of the player's
    /// gives null, no rank gives an empty string and no view type gives 0. Only player_ranking
    /// needs a null check by the caller.
    /// </summary>
    public TimeAttackRankingResultVO BuildTimeAttackRankingResultVO(JToken json) =>
        new()
        {
            rankings = EntriesOf(json, BuildTimeAttackRankingVO),
            player_ranking = Given(json["player_ranking"]) ? BuildTimeAttackRankingVO(json["player_ranking"]!) : null!,
            player_rank = json["player_rank"]?.ToString() ?? "",
            ranking_view_type = (int?)json["ranking_view_type"] ?? 0,
        };

    public TotalDamageRankingResultVO BuildTotalDamagRankingResultVO(JToken json) =>
        new()
        {
            rankings = EntriesOf(json, BuildTotalDamageRankingVO),
            player_ranking = Given(json["player_ranking"]) ? BuildTotalDamageRankingVO(json["player_ranking"]!) : null!,
            player_rank = json["player_rank"]?.ToString() ?? "",
            ranking_view_type = (int?)json["ranking_view_type"] ?? 0,
        };

    public TimeAttackRankingVO BuildTimeAttackRankingVO(JToken json) => BuildRaid<TimeAttackRankingVO, TimeAttackRankingMemberVO>(json);

    public TotalDamageRankingVO BuildTotalDamageRankingVO(JToken json)
    {
        var place = BuildRaid<TotalDamageRankingVO, TotalDamageRankingMemberVO>(json);
        // The damage is read from its text form and parsed as a long, since totals may pass the
        // int limit: "3000000000" is above 2147483647 but fits here. Text that is not a whole
        // number throws, and the callback is then not reached.
        place.total_damage = long.Parse(Required(json, "total_damage_to_s").ToString(), CultureInfo.InvariantCulture);
        return place;
    }

    private TRanking BuildRaid<TRanking, TMember>(JToken json)
        where TRanking : RaidRankingVO<TMember>, new()
        where TMember : RaidRankingMemberVO, new()
    {
        var place = BuildVO<TRanking>(json);
        place.ranking_members = Given(json["ranking_members_as_json"]) ? BuildVOs<TMember>(json["ranking_members_as_json"]!) : [];
        // A missing or null time is turned into an empty string first, so ToDateTime gets a string
        // in either case, with DateTime.MinValue beside it.
        place.cleared_at = ((string?)json["cleared_at"] ?? "").ToDateTime(DateTime.MinValue);
        return place;
    }

    private static List<T> EntriesOf<T>(JToken json, Func<JToken, T> build) =>
        Given(json["rankings"]) ? [.. json["rankings"]!.Select(build)] : [];

    private static Param Quest(string code) => new() { ["quest_code"] = code };

    private static Param Areas(List<string> codes) => new() { ["area_codes"] = codes };

    /// <summary>
    /// Takes the path without its frame: "time_attack_rankings/rankings_for_top" is sent to
    /// "/api/time_attack_rankings/rankings_for_top.json". A leading slash or an ending in the
    /// argument would be doubled.
    /// </summary>
    private static void Load(string path, Param form, AppLoader.Callback read) => loader.GetJSON($"/api/{path}.json", form, read);
}
