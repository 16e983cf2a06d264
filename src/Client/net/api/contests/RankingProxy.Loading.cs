using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

public partial class RankingProxy
{
    /// <param name="master">Which ranking.</param>
    /// <param name="kindCode">What is ranked within it.</param>
    /// <param name="count">Which time it was held; 0 for the latest.</param>
    /// <param name="callback">Gets the places. What they give is asked for apart.</param>
    public void LoadRanking(RankingMasterVO master, string kindCode, int count, Action<RankingResultVO> callback)
    {
        var fields = FieldsOf(master, kindCode);
        if (count > 0)
            fields.Add("count", count.ToString());
        fields.Add("category", master.code);
        loader.GetJSON("/api/rankings.json", fields, reply =>
        {
            var result = new RankingResultVO
            {
                count = (int)Required(reply, "count"),
                rankings = DecodeAll<RankingVO>(reply["rankings"]),
                rewards = [],
            };
            if (Given(reply["self_ranking"]))
                result.self_ranking = Decode<RankingVO>(reply["self_ranking"]!);
            if (Given(reply["beginning_at"]))
                result.beginning_at = ((string)reply["beginning_at"]!).ToDateTime(DateTime.MinValue);
            if (Given(reply["end_at"]))
                result.end_at = ((string)reply["end_at"]!).ToDateTime(DateTime.MinValue);
            callback(result);
        });
    }

    /// <summary>What the places of a ranking give.</summary>
    public void LoadRankingRewards(RankingMasterVO master, string kindCode, Action<List<RankingRewardMasterVO>> callback) =>
        loader.GetJSON("/api/rankings/reward.json", FieldsOf(master, kindCode), reply =>
        {
            var bands = DecodeAll<RankingRewardMasterVO>(reply);
            foreach (var band in bands)
                band.items ??= [];
            callback(bands);
        });

    private static Param FieldsOf(RankingMasterVO master, string kindCode) =>
        new() { { "kind", master.kind.ToString() }, { "kind_code", kindCode } };
}
