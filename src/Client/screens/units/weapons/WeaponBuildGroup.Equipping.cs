using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Unit.List;

// Gives the weapon to the fighter, or to the set that is kept for him.
public sealed partial class WeaponBuildGroup
{
    private static readonly SEData equipSE = new();
    private static readonly SEData unEquipSE = new();

    /// <summary>The weapon of his own that would have to go.</summary>
    private WeaponVO? OwnWeapon => weaponVO is { IsRetal: false } own ? own : null;

    private void OnClickEquipButton(WeaponVO weapon)
    {
        if (updatePrest is not null)
            MySetWeaponChange(weapon, isEquip: true);
        else if (weapon.IsRetal)
            WearRental();
        else if (weapon.unit_id < 1)
            Equip(weapon);
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    "既にこのアイテムを装着しているユニットがいます。\n外してこのユニットに付け替えますか？",
                    () => Equip(weapon),
                    null,
                    "決定",
                    "戻る"
                ),
                createFirstModal: true
            );
    }

    /// <summary>What is lent goes into every empty place by itself: it is enough to make room.</summary>
    private void WearRental()
    {
        const string done = "レンタル装備を装着しました";
        if (OwnWeapon is { } own)
            App.proxy.weaponProxy.UnEquip(own, unitVO, weaponPosition, () => Finish(done, equipSE));
        else
            Finish(done, equipSE);
    }

    private void Equip(WeaponVO weapon) =>
        App.proxy.weaponProxy.Equip(weapon, OwnWeapon, unitVO, weaponPosition, () =>
            Finish($"{weapon.master!.name}を装着しました", equipSE)
        );

    private void OnClickUnSetListItem()
    {
        if (updatePrest is not null)
            MySetWeaponChange(weaponVO, isEquip: false);
        else if (OwnWeapon is { } own)
            App.proxy.weaponProxy.UnEquip(own, unitVO, weaponPosition, () =>
                Finish(unitVO is SpScoreAttackUnitVO ? "レンタル装備を代わりに装着しました" : "装備を外しました", unEquipSE)
            );
    }

    private void MySetWeaponChange(WeaponVO? weapon, bool isEquip)
    {
        if (!updatePrest!(weapon, weaponPosition, isEquip))
            return;
        if (isEquip)
            Finish($"{weapon!.master!.name}を装着しました", equipSE);
        else
            Finish("装備を外しました", unEquipSE);
    }

    private void Finish(string message, SEData sound)
    {
        ShortMessage.Show(message);
        SoundManager.Instance.PlaySE(sound);
        // The player may have left while the server answered.
        if (this != null && Node.ActiveInTree)
            Hide();
    }
}
