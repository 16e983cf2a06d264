using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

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
        _weaponBuildGroup.Show(
            unit,
            weapon,
            position,
            rentalWeapon,
            updatePrest,
            TutorialDatas.HasHad(KIND.UNIT_WEAPON) ? null : LessonsWeapon
        );
    }

    /// <summary>With it the lesson on weapons is given: until then it is the one to try.</summary>
    private static WeaponVO? LessonsWeapon => App.core.playerVO.weapons.Find(static weapon => weapon.weapon_code == "code_wepon_1211_08");

    [Bound]
    private WeaponBuildGroup _weaponBuildGroup = null!;
}
