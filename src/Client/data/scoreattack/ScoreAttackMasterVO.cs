using Orvane.Core;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A contest for points that runs in terms.</summary>
public class ScoreAttackMasterVO : ScoreAttackWindow
{
    public string code;
    public int kind;

    private List<ScoreAttackTermMasterVO>? terms;

    public bool IsSpecialScoreAttack => kind == (int)KINDS.special;

    /// <summary>In the order in which they begin.</summary>
    public List<ScoreAttackTermMasterVO> GetTerms =>
        terms ??= [
            .. MasterVO.Instance.score_attack_term_masters.Where(row => row.score_attack_code == code).OrderBy(row => row.BeginningAt),
        ];

    /// <summary>The first term that is still to begin.</summary>
    public ScoreAttackTermMasterVO? NextTerm
    {
        get
        {
            var now = App.Now;
            return GetTerms.Find(term => now < term.BeginningAt && term.BeginningAt < term.EndAt);
        }
    }

    public enum KINDS
    {
        normal = (int)ScoreAttackKind.Normal,
        special = (int)ScoreAttackKind.Special,
    }
}
