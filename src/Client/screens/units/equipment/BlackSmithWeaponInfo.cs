using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.BlackSmith;

/// <summary>The weapon on the bench, with the ways to make it stronger, or whoever carries it.</summary>
public sealed class BlackSmithWeaponInfo : WeaponInfoModule
{
    public override void Set(WeaponVO newWeaponVO)
    {
        base.Set(newWeaponVO);
        _switchButtonGO.Active = false;
        if (mode == MODE.UNIT && UnitVO.FindBy(newWeaponVO.unit_id) is { } carrier)
        {
            UpdateAfterEquipUnitStatusUI(carrier);
            return;
        }
        mode = MODE.WEAPON;
        UpdateWeaponUI(0);
        setEnhanceView();
    }
}
