using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List.HaveWeapon;
using Scenes.Unit.Passive;

namespace Scenes.Unit.List;

/// <summary>
/// The player's weapons, of which one goes into a place of a fighter; and the workbench, where any of them is made stronger or gets another
/// effect. Its hosts hide it when the choice is made.
/// </summary>
public sealed partial class WeaponBuildGroup : Component
{
    public enum STATE
    {
        SET_WEAPON = 0,
        SELECT_PRODUCE_MATERIAL = 1,
        SELECT_WEAPON = 2,

        /// <summary>Materials go up in sparks. Nothing enters it: meanwhile a guard keeps the player from leaving.</summary>
        ACTIVE_WEAPON_PRODUCE_EFFECT = 3,
        CHANGE_PASSIVE = 4,
    }

    /// <param name="onHide">The player has chosen, or leaves.</param>
    public void Initialize(Action onHide)
    {
        this.onHide = onHide;
        _haveWeaponListGroup.Initialize(OnSelectedHaveWeaponListItem);
        _unitWeaponInfo.Initialize(
            OnClickToProduceButton,
            _weaponForge.Produce,
            _ => _weaponForge.AutoSelect(keepsPicked: false),
            _haveWeaponListGroup.UpdateDatas,
            OnClickPassiveChangeButton
        );
        _weaponForge.Initialize(_unitWeaponInfo, OnProduced);
    }

    /// <param name="weaponVO">What is in the place.</param>
    /// <param name="position">The place, from 1.</param>
    /// <param name="rentalWeaponVO">What is lent to the fighter while the place is empty.</param>
    /// <param name="firstChoice">What is chosen at first when nothing is in the place; else the list's first weapon.</param>
    /// <param name="updatePrest">
    /// Puts the weapon into the fighter's kept set, or takes it out, in place of giving it to him now. False when it has refused.
    /// </param>
    public void Show(
        UnitVO unitVO,
        WeaponVO? weaponVO,
        int position,
        WeaponVO? rentalWeaponVO = null,
        Func<WeaponVO?, int, bool, bool>? updatePrest = null,
        WeaponVO? firstChoice = null
    )
    {
        (this.unitVO, this.weaponVO, weaponPosition, this.updatePrest) = (unitVO, weaponVO, position, updatePrest);
        this.rentalWeaponVO = rentalWeaponVO;
        _tabs.Active = !isMySet;
        _carrier.Show(unitVO);
        _unitWeaponInfo.Equip(OnClickEquipButton, OnClickUnSetListItem, isMySet);
        currentSelectWeapon = weaponVO ?? firstChoice;
        _workshop.OpenBook();
        _weaponToggle.IsOn = true;
        OpenList(STATE.SET_WEAPON);
        // Another fighter carries other weapons.
        _haveWeaponListGroup.ReturnToStart();
        App.SetAndroidBackAction(OnBackKey);
        StartRoutine(PassiveSelecting());
    }

    /// <summary>Weapons may have come, gone or grown elsewhere. What the player has chosen stays, unless it is gone.</summary>
    public void Refresh()
    {
        (weaponVO, currentSelectWeapon) = (Now(weaponVO), Now(currentSelectWeapon));
        if (currentSelectWeapon is not { } chosen || state is STATE.SET_WEAPON or STATE.SELECT_WEAPON)
        {
            _workshop.OpenBook();
            OpenList(state == STATE.SET_WEAPON ? state : STATE.SELECT_WEAPON);
        }
        else if (state == STATE.CHANGE_PASSIVE)
            _workshop.ShowPassive(chosen);
        else
            _weaponForge.Refresh(chosen);

        static WeaponVO? Now(WeaponVO? weapon) =>
            weapon is null or { IsRetal: true } ? weapon : App.core.playerVO.weapons.Find(own => own.id == weapon.id);
    }

    /// <summary>Makes the list's rows anew. Nothing calls it; opening the list does the same.</summary>
    public void FromPartyMagic() => _haveWeaponListGroup.FromPartyMagic();

    public bool isMySet => updatePrest is not null;

    /// <summary>One step back; from the first one out.</summary>
    public void OnClickReturnButton()
    {
        switch (state)
        {
            case STATE.SELECT_PRODUCE_MATERIAL:
                // Its tab opens the list from which he wears one.
                _weaponToggle.IsOn = true;
                break;
            case STATE.CHANGE_PASSIVE:
                _workshop.OpenBook();
                OpenList(STATE.SELECT_WEAPON);
                break;
            default:
                Hide();
                break;
        }
    }

    /// <summary>One of the tabs was chosen.</summary>
    public void OnToggleActive(bool isOn)
    {
        if (!isOn || unitVO is null)
            return;
        if (_weaponToggle.IsOn && state != STATE.SET_WEAPON)
            OpenList(STATE.SET_WEAPON);
        else if (_enhancementToggle.IsOn && state == STATE.SET_WEAPON)
            OpenList(STATE.SELECT_WEAPON);
    }

    public void OnClickExpandWeaponMaxNum() => _workshop.OfferRoom();

    protected override void OnDisabled() => App.DropAndroidBackAction(OnBackKey);

    [Bound]
    private Workshop _workshop = null!;

    [Bound]
    private HaveWeaponListGroup _haveWeaponListGroup = null!;

    [Bound]
    private UnitWeaponInfo _unitWeaponInfo = null!;

    [Bound]
    private WeaponForge _weaponForge = null!;

    [Bound]
    private WeaponCarrier _carrier = null!;

    [Bound]
    private Node _tabs = null!;

    [Bound]
    private Toggle _weaponToggle = null!,
        _enhancementToggle = null!;

    private Action onHide = null!;
    private UnitVO unitVO = null!;

    /// <summary>What is in the place.</summary>
    private WeaponVO? weaponVO;
    private WeaponVO? rentalWeaponVO;
    private WeaponVO? currentSelectWeapon;
    private int weaponPosition;
    private Func<WeaponVO?, int, bool, bool>? updatePrest;
    private STATE state;

    private void OnBackKey()
    {
        if (!DialogManager.CloseOver(this))
            OnClickReturnButton();
    }

    private void Hide()
    {
        App.DropAndroidBackAction(OnBackKey);
        onHide();
    }

    private void SetState(STATE state)
    {
        this.state = state;
        _workshop.Header = state switch
        {
            STATE.SELECT_PRODUCE_MATERIAL => "強化素材選択",
            STATE.CHANGE_PASSIVE => "特殊効果",
            _ => "装備品一覧",
        };
    }

    /// <summary>The player's weapons: to wear one, or to choose what goes on the bench.</summary>
    private void OpenList(STATE state)
    {
        SetState(state);
        _weaponForge.Close();
        _haveWeaponListGroup.Node.Active = true;
        _unitWeaponInfo.ShowPage(isEnhancing: state == STATE.SELECT_WEAPON);
        _haveWeaponListGroup.InitListData(currentSelectWeapon, [.. App.core.playerVO.weapons], unitVO, rentalWeaponVO, weaponVO);
        _workshop.ShowCount();
    }

    private void OnSelectedHaveWeaponListItem(WeaponVO? weapon)
    {
        _unitWeaponInfo.Node.Active = weapon is not null;
        if (weapon is null)
            return;
        currentSelectWeapon = weapon;
        _unitWeaponInfo.Set(weapon, weaponVO, unitVO);
    }

    private void OnClickToProduceButton(WeaponVO weapon)
    {
        SetState(STATE.SELECT_PRODUCE_MATERIAL);
        _haveWeaponListGroup.Node.Active = false;
        _weaponForge.Open(weapon);
    }

    private void OnProduced(WeaponVO before, WeaponVO grown)
    {
        currentSelectWeapon = grown;
        if (weaponVO?.id == before.id)
            weaponVO = grown;
        _workshop.ShowCount();
    }

    private void OnClickPassiveChangeButton(WeaponVO weapon)
    {
        SetState(STATE.CHANGE_PASSIVE);
        currentSelectWeapon = weapon;
        _workshop.ChangePassive(weapon);
    }

    /// <summary>An effect was drawn and never decided: the player has to do so before anything else.</summary>
    private IEnumerator<Wait> PassiveSelecting()
    {
        var weapon = isMySet ? null : App.core.playerVO.weapons.Find(static weapon => weapon.HasWaitingPassive);
        var host = DialogManager.HostOf(this);
        yield return Wait.Until(() => host == null || host.EndOpen);
        if (weapon is null)
            yield break;
        _enhancementToggle.IsOn = true;
        PassiveWindow.Remind(() => OnClickPassiveChangeButton(weapon));
    }
}
