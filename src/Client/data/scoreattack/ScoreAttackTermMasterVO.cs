namespace Orvane.VO;

/// <summary>One term of a score attack, with its options and what it lends.</summary>
public class ScoreAttackTermMasterVO : ScoreAttackWindow
{
    public string code;
    public string score_attack_code;
    public string coin_item_code = ItemMasterVO.PVP_COIN;
    public int coin_rate;
    public string tower_rule_choice_group_code;
    public int term;
    public string option_group_code;
    public string raising_status_code;
    public List<string> rental_weapon_codes;
    public string description;

    private ScoreAttackMasterVO? scoreAttackMaster;
    private List<ScoreOptionMasterVO>? scoreOptionMasters;
    private List<string>? defaultOptionCodes;

    /// <summary>While any term runs, players show the crowns that they have won.</summary>
    public static bool IsAnyOpen => MasterVO.Instance.score_attack_term_masters.Exists(row => row.IsOpen);

    /// <summary>The running term of the score attack that is held all year.</summary>
    public static ScoreAttackTermMasterVO? OpenNormalTerm =>
        MasterVO.Instance.score_attack_term_masters.Find(row => row.IsOpen && row.GetScoreAttackMaster?.IsSpecialScoreAttack == false);

    /// <summary>The running term of a special score attack.</summary>
    public static ScoreAttackTermMasterVO? OpenSpecialTerm =>
        MasterVO.Instance.score_attack_term_masters.Find(row => row.IsOpen && row.GetScoreAttackMaster?.IsSpecialScoreAttack == true);

    public ScoreAttackMasterVO? GetScoreAttackMaster =>
        scoreAttackMaster ??= MasterVO.Instance.score_attack_masters.Find(row => row.code == score_attack_code);

    public List<ScoreOptionMasterVO> GetScoreOptionMasters =>
        scoreOptionMasters ??= MasterVO.Instance.score_option_masters.FindAll(row => row.option_group_code == option_group_code);

    public List<string> GetDefaultOptionCodes =>
        defaultOptionCodes ??= [.. GetScoreOptionMasters.Where(option => option.is_default).Select(option => option.code)];

    /// <summary>The party costs among which the player chooses.</summary>
    public List<int> MaxCosts =>
        [
            .. GetScoreOptionMasters
                .Where(option => option.kind == (int)ScoreOptionMasterVO.KINDS.max_cost)
                .Select(option => option.kind_num),
        ];
}
