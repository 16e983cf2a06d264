namespace Orvane.VO;

public class WeaponPassiveSlotMasterVO
{
    public string code;
    public bool pre_assignment;
    public bool change_flg;
    public int require_level;
    public List<string> require_item_codes;
    public string weapon_passive_gacha_group_code;

    /// <summary>The passives that can be drawn for the slot.</summary>
    public List<WeaponPassiveGachaMasterVO> GetPassiveGachaMasterVOs =>
        MasterVO.Instance.weapon_passive_gacha_masters.FindAll(entry => entry.group_code == weapon_passive_gacha_group_code);

    /// <summary>Those of them that an item can bring, by the chances that it gives each rarity.</summary>
    public IEnumerable<WeaponPassiveGachaMasterVO> PossibleWith(ItemMasterVO item) =>
        GetPassiveGachaMasterVOs.Where(entry => item.rarity_ratios.ElementAtOrDefault(entry.rarity - 1) != 0);
}
