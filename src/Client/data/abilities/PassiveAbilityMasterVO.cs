namespace Orvane.VO;

public class PassiveAbilityMasterVO
{
    public int level;
    public string name;
    public string description;
    public string code;
    public string group_code;
    public string icon_name;
    public string effect_name;
    public string effect_se_name;
    public List<int> target_attributes;
    public List<string> target_kinds;
    public int rarity;
    public List<PassiveAbilityEffectMasterVO> effects;

    public string GetIconPath => throw new NotImplementedException();

    public bool IsPassiveTarget(UnitVO unit) => throw new NotImplementedException();
}
