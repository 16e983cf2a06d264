/*
 * Fetches rankings and the rewards for their places, and builds the objects that callers get. The
 * loaders make their query with FieldsOf and send it through the shared loader; LoadRanking and
 * LoadRankingEventTower pass the reply to BuildRankingResultVO, which turns its places into
 * RankingVO objects through BuildRankingVO. The kind and kind code of a place come from the
 * request, so they have to be handed down through both builders. Rewards come from a request of
 * their own, which is why the result starts with an empty reward list.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

public sealed partial class RankingProxy
{
    /// <param name="master">Which ranking.</param>
    /// <param name="kindCode">What is ranked within it.</param>
    /// <param name="count">Which time it was held; 0 for the latest.</param>
    /// <param name="callback">Gets the places. What they give is asked for apart.</param>
    public void LoadRanking(RankingMasterVO master, string kindCode, int count, Action<RankingResultVO>? callback)
    {
        var fields = FieldsOf(master, kindCode, count);
        fields.Add("category", master.code);
        loader.GetJSON("/api/rankings.json", fields, reply =>
            callback?.Invoke(BuildRankingResultVO(reply, master.kind, kindCode: kindCode))
        );
    }

    /// <summary>An event's tower has one ranking, without categories.</summary>
    public void LoadRankingEventTower(RankingMasterVO master, string kindCode, int count, Action<RankingResultVO>? callback) =>
        loader.GetJSON("/api/rankings.json", FieldsOf(master, kindCode, count), reply =>
            callback?.Invoke(BuildRankingResultVO(reply, master.kind, kindCode: kindCode))
        );

    /// <summary>
    /// The reply is decoded straight into ClanRankingResultVO, so neither BuildRankingResultVO nor
    /// its handling of missing times applies here.
    /// </summary>
    public void LoadEventRanking(RankingMasterVO master, string kindCode, int count, Action<ClanRankingResultVO>? callback)
    {
        var fields = FieldsOf(master, kindCode, count);
        fields.Add("category", master.code);
        loader.GetJson<ClanRankingResultVO>("/api/rankings/event_ranking.json", fields, result => callback?.Invoke(result!));
    }

    /// <summary>What the places of a ranking give.</summary>
    public void LoadRankingRewards(RankingMasterVO master, string kindCode, Action<List<RankingRewardMasterVO>>? callback) =>
        loader.GetJSON("/api/rankings/reward.json", FieldsOf(master, kindCode), reply => callback?.Invoke(BuildRankingRewardVOs(reply)));

    /// <param name="self">The player's places by category come along.</param>
    /// <param name="kindCode">What is ranked within the kind.</param>
    public RankingResultVO BuildRankingResultVO(JToken json, int kind, bool self = false, string kindCode = "")
    {
        var own = Required(json, "self_ranking");
        // An own place that is null leaves self_ranking null, and without self the list
        // self_rankings is null rather than empty, so callers must check both. A null beginning_at
        // becomes DateTime.MaxValue and a null end_at DateTime.MinValue; when the key is missing,
        // TimeOf gives DateTime.MinValue for either.
        return new()
        {
            self_ranking = Given(own) ? BuildRankingVO(own, kind, kindCode) : null!,
            count = (int)Required(json, "count"),
            rankings = [.. Required(json, "rankings").Select(place => BuildRankingVO(place, kind, kindCode))],
            self_rankings = self ? [.. Required(json, "self_rankings").Select(place => BuildRankingVO(place, kind, kindCode))] : null!,
            beginning_at = TimeOf(json, "beginning_at", DateTime.MaxValue),
            end_at = TimeOf(json, "end_at", DateTime.MinValue),
            rewards = [],
        };
    }

    public RankingVO BuildRankingVO(JToken json, int kind, string kindCode = "")
    {
        var place = BuildVO<RankingVO>(json);
        // Set after BuildVO, so that the values from the request win over whatever the decoded
        // record held.
        place.kind = kind;
        place.kind_code = kindCode;
        if (json["parties"] is { } parties)
            place.parties = BuildVOs<RankingPartyVO>(parties);
        place.ranked_at = TimeOf(json, "ranked_at", DateTime.MaxValue);
        return place;
    }

    public List<RankingRewardMasterVO> BuildRankingRewardVOs(JToken jsons) =>
        [
            .. jsons.Select(json =>
            {
                var band = BuildVO<RankingRewardMasterVO>(json);
                // A band without items gets an empty list, so it can be walked without a null
                // check.
                band.items = json["items"] is { } items ? BuildVOs<RankingRewardItemMasterVO>(items) : [];
                return band;
            }),
        ];

    private static Param FieldsOf(RankingMasterVO master, string kindCode, int count = 0)
    {
        var fields = new Param { ["kind"] = master.kind, ["kind_code"] = kindCode };
        // The latest time is asked for by leaving count out: 0 sends only kind and kind_code,
        // while 2 adds a count of 2.
        if (count > 0)
            fields.Add("count", count);
        return fields;
    }

    /// <param name="json">The record.</param>
    /// <param name="key">The earliest time when there is none.</param>
    /// <param name="open">What null stands for.</param>
    private static DateTime TimeOf(JToken json, string key, DateTime open) =>
        json[key] is not { } value ? DateTime.MinValue
        : Given(value) ? ((string)value!).ToDateTime(open)
        : open;
}
