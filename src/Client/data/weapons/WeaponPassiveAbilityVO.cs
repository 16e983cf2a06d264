namespace Orvane.VO;

/// <summary>One passive slot of an owned weapon.</summary>
public class WeaponPassiveAbilityVO
{
    public int id;
    public string passive_ability_code;
    public string selected_passive_code;
    public string used_item_code;
    public int require_level;
    public int position;
    public int rarity;
    public int selected_rarity;
    public bool is_lock;

    /// <summary>Another effect was drawn, and the player has not said yet which of the two stays.</summary>
    public bool IsWaiting => !string.IsNullOrEmpty(selected_passive_code);

    public PassiveAbilityMasterVO? currentPassiveAbilityMasterVO => PassiveAbilityMasterVO.Find(passive_ability_code);

    public PassiveAbilityMasterVO? selectedPassiveAbilityMasterVO => PassiveAbilityMasterVO.Find(selected_passive_code);
}
