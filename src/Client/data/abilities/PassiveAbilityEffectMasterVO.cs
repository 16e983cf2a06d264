namespace Orvane.VO;

public class PassiveAbilityEffectMasterVO
{
    public List<int> target_actions;
    public List<int> condition_details;
    public int condition_kind;
    public int kind;
    public int ratio;
    public int amount;
    public int passive_timer;
}
