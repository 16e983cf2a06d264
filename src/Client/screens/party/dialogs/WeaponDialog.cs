using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List;

namespace Scenes.Shared.UnitList;

/// <summary>The choice of a weapon, over any screen that shows a fighter's places for them.</summary>
public sealed class WeaponDialog : DialogBase
{
    /// <param name="onReturn">The fighter may carry something else now.</param>
    /// <param name="updatePrest">See <see cref="WeaponBuildGroup.Show"/>.</param>
    public void Initialize(
        UnitVO unit,
        WeaponVO? weapon,
        int position,
        Action? onReturn,
        WeaponVO? rentalWeapon = null,
        Func<WeaponVO?, int, bool, bool>? updatePrest = null
    )
    {
        onBeforeClose += onReturn;
        _weaponBuildGroup.Initialize(Close);
        _weaponBuildGroup.Show(unit, weapon, position, rentalWeapon, updatePrest);
    }

    [Bound]
    private WeaponBuildGroup _weaponBuildGroup = null!;
}
