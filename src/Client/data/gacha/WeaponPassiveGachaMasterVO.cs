namespace Orvane.VO;

/// <summary>One effect that can be drawn for a weapon.</summary>
public class WeaponPassiveGachaMasterVO
{
    public string group_code;
    public string passive_ability_code;
    public int rarity;

    public PassiveAbilityMasterVO? passiveAbilityMasterVO => PassiveAbilityMasterVO.Find(passive_ability_code);
}
