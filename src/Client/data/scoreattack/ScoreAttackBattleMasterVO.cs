/*
 * Links a battle row to its quest and its term by looking up their codes in the tables of
 * MasterVO.Instance.
 */
namespace Orvane.VO;

/// <summary>One battle that a term offers.</summary>
public class ScoreAttackBattleMasterVO
{
    public string code;
    public string score_attack_term_code;
    public int difficulty;
    public string quest_code;
    public int clear_point;
    public int time_point_rate;

    private QuestMasterVO? questMasterVO;

    /// <summary>
    /// A quest once found is kept; a null is not, so the next read looks again.
    /// </summary>
    public QuestMasterVO? GetQuestMasterVO => questMasterVO ??= MasterVO.Instance.QuestMasterDic.Find(quest_code);

    public ScoreAttackTermMasterVO? GetScoreAttackTermMaster =>
        MasterVO.Instance.score_attack_term_masters.Find(row => row.code == score_attack_term_code);
}
