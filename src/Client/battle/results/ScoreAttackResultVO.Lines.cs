/*
 * Puts the numbers of a score attack into the texts that its result sheet draws, keyed by the part
 * of the line. ScoreSheet asks for each line by its node name with "_" in front, and a name
 * without a case yields no texts, so that line stays blank. The best and total scores come from
 * the player's data at the moment of the call, so asking again after a record gives new values.
 */
using Orvane.Core;
using static Orvane.Battle.ScoreAttackBattleResultText;

namespace Orvane.VO;

public partial class ScoreAttackResultVO
{
    /// <summary>The texts of one line of the result sheet.</summary>
    /// <param name="name">The line's name on the sheet.</param>
    public Dictionary<TEXT_DIC_KEY, string> GetSelectTextDic(string name) =>
        name switch
        {
            "_baseText" => Result($"{clear_point:#,0}"),
            "_timeText" => new() { [TEXT_DIC_KEY.REMAINING] = remain_time_str, [TEXT_DIC_KEY.RESULT] = $"{time_point}" },
            "_aliveText" => Judged($"{alive_unit_count}人", death_penalty_rank_str, death_penalty),
            "_remainingHPText" => Judged($"{resthp_rate_ave}%", resthp_penalty_rank_str, resthp_penalty),
            "_optionRatioText" => Result($"x {total_score_rate}"),
            "_finalText" => Result($"{final_score}"),
            "_bestText" => Result($"{App.core.playerVO.score_attack_member.score:#,0}"),
            "_spBestText" => Result($"{App.core.playerVO.currentSpScoreAttackMember?.score ?? 0:#,0}"),
            "_totalText" => Result($"{App.core.playerVO.current_sp_score_attack_members.Sum(member => (long)member.score)}"),
            _ => [],
        };

    /// <summary>
    /// Plain digits are enough here, because Write groups whatever parses as a number: "12000" is
    /// drawn as "12,000".
    /// </summary>
    private static Dictionary<TEXT_DIC_KEY, string> Result(string text) => new() { [TEXT_DIC_KEY.RESULT] = text };

    /// <summary>
    /// The keys go in the order in which DrawLines reveals them. A factor of 2 becomes "x 2", which
    /// Write can't parse and so leaves as it is.
    /// </summary>
    private static Dictionary<TEXT_DIC_KEY, string> Judged(string remaining, string evaluation, double factor) =>
        new()
        {
            [TEXT_DIC_KEY.REMAINING] = remaining,
            [TEXT_DIC_KEY.EVALUATION] = evaluation,
            [TEXT_DIC_KEY.RESULT] = $"x {factor}",
        };
}
