namespace Orvane.VO;

public class ScoreAttackTermMasterVO
{
    public string code;
    public string score_attack_code;
    public string coin_item_code;
    public int coin_rate;
    public string tower_rule_choice_group_code;
    public int term;
    public string beginning_at;
    public string end_at;
    public string option_group_code;
    public string raising_status_code;
    public List<string> rental_weapon_codes;
    public string description;

    public bool IsOpen => throw new NotImplementedException();

    public ScoreAttackMasterVO? GetScoreAttackMaster => throw new NotImplementedException();
}
