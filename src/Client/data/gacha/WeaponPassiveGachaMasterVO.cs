namespace Orvane.VO;

/// <summary>One effect that can be drawn for a weapon.</summary>
public class WeaponPassiveGachaMasterVO
{
    public string group_code;
    public string passive_ability_code;
    public int rarity;

    public PassiveAbilityMasterVO? passiveAbilityMasterVO =>
        MasterVO.Instance.passive_ability_masters.Find(row => row.code == passive_ability_code);
}
