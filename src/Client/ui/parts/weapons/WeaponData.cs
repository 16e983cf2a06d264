using Orvane.VO;

namespace Scenes.Shared;

/// <summary>A weapon at a glance, and who may carry it.</summary>
public sealed class WeaponData : WeaponInfo
{
    public void SetWeaponData(WeaponVO weaponVO)
    {
        Set(weaponVO.master, weaponVO: weaponVO);
        SetWeapomLevelText(weaponVO.level);
        CreateKindIcons(weaponVO.master!);
    }

    public void CreateKindIcons(WeaponMasterVO master) => _conditions.Show(master);

    [Bound]
    private EquipConditions _conditions = null!;
}
