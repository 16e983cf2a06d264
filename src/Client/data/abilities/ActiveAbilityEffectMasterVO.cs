namespace Orvane.VO;

public class ActiveAbilityEffectMasterVO
{
    public int kind;
    public int target_kind;
    public List<int> main_bonus_attrs;
    public List<int> sub_bonus_attrs;
    public float revenge_hp_ratio;
    public float revenge_damage_ratio;
    public int cancel_condition_kind;
    public int required_damage_lower_limit_to_cancel;
    public int required_attack_count_to_cancel;
}
