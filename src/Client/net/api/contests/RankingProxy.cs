/*
 * Loads score attack rankings and the event rankings that come several to a reply. Most replies
 * are read by BuildRankingResultVO in the other half of the class, with the kind that was asked
 * for; the standings by cost are decoded as plain records instead. LoadEventRankingResult puts the
 * present ranking before the previous one and drops either if it is null, so its list can hold
 * fewer than two. The loader for several kind codes asks for the player's places by category only
 * where a result has a place of the player's own.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>All rankings. Nothing of them is kept: whoever asks gets the places.</summary>
public sealed partial class RankingProxy : BaseProxy
{
    /// <param name="categoryNum">The cost of a special score attack; 0 for all together.</param>
    /// <param name="scoreAttackKind">One of <see cref="ScoreAttackMasterVO.KINDS"/>.</param>
    public void LoadScoreAttackRanking(string kindCode, int categoryNum, int scoreAttackKind, Action<RankingResultVO>? callback)
    {
        bool isSpecial = scoreAttackKind == (int)ScoreAttackMasterVO.KINDS.special;
        // A special score attack has a kind of its own for each cost, counted up from
        // SP_SCORE_ATTACK: cost 20 gives SP_SCORE_ATTACK + 20 with category 20. Cost 0 gives
        // SP_SCORE_ATTACK itself, and its category is replaced by TOTAL_SCORE_CATEGORY below. For
        // an ordinary score attack the number changes only the category.
        int kind = isSpecial ? (int)RankingVO.KIND.SP_SCORE_ATTACK + categoryNum : (int)RankingVO.KIND.SCORE_ATTACK;
        var form = new Param
        {
            ["kind"] = kind,
            ["kind_code"] = kindCode,
            ["category"] = isSpecial && categoryNum == 0 ? RankingVO.TOTAL_SCORE_CATEGORY : categoryNum,
        };
        // The kind code is not passed on, so the places carry an empty kind_code; their kind is
        // the one computed above.
        loader.GetJSON("/api/rankings.json", form, reply => callback?.Invoke(BuildRankingResultVO(reply, kind)));
    }

    /// <summary>Where a player stands at each cost of a special score attack.</summary>
    public void LoadSpScoreAttackScoreInfos(
        ScoreAttackTermMasterVO term,
        int player_id,
        Action<List<SpScoreAttackRankingResultVO>>? callback,
        bool isNeedDisplayUnit
    )
    {
        var costs = term.GetScoreOptionMasters.Where(static option => option.kind == (int)ScoreOptionMasterVO.KINDS.max_cost);
        // Find gives null when no event belongs to this score attack, and the event may have no
        // ranking. In both cases kind_code is sent as null and the request still goes out.
        var gift = MasterVO.Instance.event_masters.Find(row => row.score_attack_code == term.score_attack_code);
        var form = new Param
        {
            ["costs"] = costs.Select(static option => option.kind_num).ToList(),
            ["kind_code"] = gift?.rankingMaster?.kind_code,
            ["player_id"] = player_id,
            ["is_need_display_unit"] = isNeedDisplayUnit,
        };
        loader.GetJSON("/api/rankings/sp_score_ranking_ranks.json", form, reply =>
            callback?.Invoke(BuildSpScoreAttackRankingResultVO(reply))
        );
    }

    /// <param name="prev_kind_code">"-1" when there was none before.</param>
    /// <param name="callback">Gets this time's ranking and the last one, if there was one.</param>
    public void LoadEventRankingResult(int kind, string now_kind_code, string prev_kind_code, Action<List<RankingResultVO>>? callback) =>
        loader.GetJSON(
            "/api/rankings/multiple_ranking.json",
            new Param
            {
                ["kind"] = kind,
                ["kind_code"] = now_kind_code,
                ["previous_kind_code"] = prev_kind_code,
            },
            reply =>
                callback?.Invoke([
                    .. new[] { Required(reply, "present"), reply["previous"] }
                        .Where(static result => Given(result))
                        .Select(result => BuildRankingResultVO(result!, kind, self: true)),
                ])
        );

    /// <summary>Several rankings of one kind at once.</summary>
    public void LoadEventMultiCodesRankingResult(
        int kind,
        List<string> kind_codes,
        string? category,
        Action<List<RankingResultVO>>? callback
    ) =>
        loader.GetJSON(
            "/api/rankings/multiple_kind_code_event_rankings.json",
            new Param
            {
                ["kind"] = kind,
                ["kind_codes"] = kind_codes,
                ["category"] = category,
            },
            reply => callback?.Invoke([.. reply.Select(result => BuildRankingResultVO(result, kind, self: Given(result["self_ranking"])))])
        );

    public List<SpScoreAttackRankingResultVO> BuildSpScoreAttackRankingResultVO(JToken jsons) =>
        BuildVOs<SpScoreAttackRankingResultVO>(jsons);
}
