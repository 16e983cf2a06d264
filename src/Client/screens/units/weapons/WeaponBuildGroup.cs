using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Unit.List.HaveWeapon;

namespace Scenes.Unit.List;

/// <summary>The player's weapons, of which one goes into a place of a fighter. Its hosts hide it when the choice is made.</summary>
public sealed class WeaponBuildGroup : Component
{
    /// <param name="onHide">The player has chosen, or leaves.</param>
    public void Initialize(Action onHide)
    {
        _onHide = onHide;
        _haveWeaponListGroup.Initialize(OnSelectedHaveWeaponListItem);
    }

    /// <param name="weaponVO">What is in the place.</param>
    /// <param name="position">The place, from 1.</param>
    /// <param name="rentalWeaponVO">What is lent to the fighter while the place is empty.</param>
    /// <param name="updatePrest">
    /// Puts the weapon into the fighter's kept set, or takes it out, in place of giving it to him now. False when it has refused.
    /// </param>
    public void Show(
        UnitVO unitVO,
        WeaponVO? weaponVO,
        int position,
        WeaponVO? rentalWeaponVO = null,
        Func<WeaponVO?, int, bool, bool>? updatePrest = null
    )
    {
        _unitVO = unitVO;
        _weaponVO = weaponVO;
        _weaponPosition = position;
        _updatePrest = updatePrest;
        _unitWeaponInfo.Initialize(OnClickEquipButton, OnClickUnSetListItem, _haveWeaponListGroup.UpdateDatas, isMySet);
        _haveWeaponListGroup.InitListData(weaponVO, [.. App.core.playerVO.weapons], unitVO, rentalWeaponVO);
        UpdateWeaponHaveNumText();
    }

    public bool isMySet => _updatePrest is not null;

    public void OnClickReturnButton() => _onHide();

    public void OnClickExpandWeaponMaxNum()
    {
        var dialog = Dialogs.New<IncreaseWeaponCountDialog>();
        if (dialog.CheckIncrease())
        {
            dialog.Initialize(UpdateWeaponHaveNumText);
            DialogManager.Open(dialog, createFirstModal: true);
        }
        else
        {
            dialog.Node.Destroy();
        }
    }

    [Bound(Below = true)]
    private HaveWeaponListGroup _haveWeaponListGroup = null!;

    [Bound(Below = true)]
    private UnitWeaponInfo _unitWeaponInfo = null!;

    [Bound(Below = true)]
    private Label _haveWeaponNumText = null!;

    private static readonly SEData _equipSE = new();
    private static readonly SEData _unEquipSE = new();

    private Action _onHide = null!;
    private UnitVO _unitVO = null!;
    private WeaponVO? _weaponVO;
    private int _weaponPosition;
    private Func<WeaponVO?, int, bool, bool>? _updatePrest;

    /// <summary>The weapon of his own that would have to go.</summary>
    private WeaponVO? OwnWeapon => _weaponVO is { IsRetal: false } own ? own : null;

    private void OnSelectedHaveWeaponListItem(WeaponVO? weapon)
    {
        _unitWeaponInfo.Node.Active = weapon is not null;
        if (weapon is not null)
            _unitWeaponInfo.Set(weapon, _weaponVO, _unitVO);
    }

    private void OnClickEquipButton(WeaponVO weapon)
    {
        if (_updatePrest is not null)
            MySetWeaponChange(weapon, isEquip: true);
        else if (weapon.IsRetal)
            App.proxy.weaponProxy.UnEquip(OwnWeapon!, _unitVO, _weaponPosition, () => Finish("レンタル装備を装着しました", _equipSE));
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

    private void Equip(WeaponVO weapon) =>
        App.proxy.weaponProxy.Equip(weapon, OwnWeapon, _unitVO, _weaponPosition, () =>
            Finish($"{weapon.master!.name}を装着しました", _equipSE)
        );

    private void OnClickUnSetListItem()
    {
        if (_updatePrest is not null)
            MySetWeaponChange(_weaponVO, isEquip: false);
        else if (OwnWeapon is { } own)
            App.proxy.weaponProxy.UnEquip(own, _unitVO, _weaponPosition, () =>
                Finish(_unitVO is SpScoreAttackUnitVO ? "レンタル装備を代わりに装着しました" : "装備を外しました", _unEquipSE)
            );
    }

    private void MySetWeaponChange(WeaponVO? weapon, bool isEquip)
    {
        if (!_updatePrest!(weapon, _weaponPosition, isEquip))
            return;
        if (isEquip)
            Finish($"{weapon!.master!.name}を装着しました", _equipSE);
        else
            Finish("装備を外しました", _unEquipSE);
    }

    private void Finish(string message, SEData sound)
    {
        ShortMessage.Show(message);
        SoundManager.Instance.PlaySE(sound);
        // The player may have left while the server answered.
        if (this != null)
            _onHide();
    }

    private void UpdateWeaponHaveNumText()
    {
        if (this != null)
            _haveWeaponNumText.Text =
                $"{App.core.playerVO.weapons.Count.NumberWithDelimiter()}/{App.core.playerVO.max_weapon_count.NumberWithDelimiter()}";
    }
}
