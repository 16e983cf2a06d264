namespace Orvane.VO;

/// <summary>A campaign in which certain weapons and fighters find more. Weapon attributes name it by its code.</summary>
public class DropBonusMasterVO : TerminableVO
{
    public string code;

    public static bool isAvailableSpecialWeaponDrop => MasterVO.Instance.weapon_attribute_masters.Exists(row => row.isHaveDropBonus);

    public static bool isAvailableSpecialUnitDrop(QuestMasterVO questMaster) =>
        MasterVO.Instance.unit_masters.Exists(unit => unit.isHaveSpecialBonus(questMaster));
}
