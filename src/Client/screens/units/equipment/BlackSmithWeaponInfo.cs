using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.BlackSmith;

/// <summary>The weapon on the bench, with the ways to make it stronger.</summary>
public sealed class BlackSmithWeaponInfo : WeaponInfoModule
{
    public override void Set(WeaponVO newWeaponVO)
    {
        base.Set(newWeaponVO);
        _switchButtonGO.Active = false;
        UpdateWeaponUI(0);
        setEnhanceView();
    }
}
