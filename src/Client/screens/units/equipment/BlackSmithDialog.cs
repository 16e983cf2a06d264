/*
 * Holds the smith's screens together as one dialog with four states. SetState is the one place
 * that changes the state, and it sets the header and which panels are visible; the forge, the
 * workshop and the lists do the work and report back through the callbacks given in Initialize.
 * Growing and changing an effect start from the weapon panel, while the tabs lead to the sale and
 * back. The return button and the back key share one path out.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit;
using Scenes.Unit.List.HaveWeapon;
using Scenes.Unit.Passive;

namespace Scenes.Home.BlackSmith;

/// <summary>All weapons that the player has: to look at, to make stronger, to give another effect, and to sell.</summary>
public sealed partial class BlackSmithDialog : DialogBase
{
    public enum STATE
    {
        VIEW_WEAPON = 0,
        SELECT_PRODUCE_MATERIAL = 1,
        SELL_WEAPON = 2,
        CHANGE_PASSIVE = 3,
    }

    /// <summary>Opens it over whatever is there.</summary>
    public static void Show(Action? onClose = null)
    {
        var dialog = Dialogs.New<BlackSmithDialog>();
        dialog.Initialize(onClose);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// The parts get their callbacks before ShowWeapons, which sets the first state and fills the
    /// list. Begin waits until the dialog has opened, so that no reminder or lesson comes before
    /// it.
    /// </summary>
    public void Initialize(Action? onClose)
    {
        onCloseCallback = onClose;
        _weaponInfo.Initialize(
            OnClickToProduceButton,
            _weaponForge.Produce,
            _ => _weaponForge.AutoSelect(keepsPicked: true),
            _weaponListGroup.UpdateDatas,
            OnClickPassiveChangeButton
        );
        _weaponForge.Initialize(_weaponInfo, OnProduced);
        // Its tab leads back from the sale.
        _weaponListGroup.Initialize(OnSelectedHaveWeaponListItem, () => _sellingToggle.IsOn = true);
        InitializeSale();
        _workshop.OpenBook();
        ShowWeapons();
        App.SetAndroidBackAction(OnBackKey);
        _opendAfterAction += Begin;
    }

    /// <summary>One step back; from the first one out.</summary>
    public void OnClickReturnButton()
    {
        switch (state)
        {
            case STATE.SELECT_PRODUCE_MATERIAL:
                ShowWeapons();
                break;
            case STATE.CHANGE_PASSIVE:
                _workshop.OpenBook();
                ShowWeapons();
                break;
            // The sale ends here too: returning from it closes the dialog and does not lead to the
            // weapon list.
            default:
                // Until the dialog is fully open, or once it is closing, a tap does nothing, so
                // the callback is not run for a dialog in passing.
                if (mode != Mode.Opened)
                    return;
                App.DropAndroidBackAction(OnBackKey);
                onCloseCallback?.Invoke();
                Close();
                break;
        }
    }

    /// <summary>One of the tabs was chosen.</summary>
    public void OnToggleActive(bool isOn)
    {
        // A change of tab concerns two toggles, one going off and one coming on; only the latter
        // acts. The state is compared as well, so choosing the tab already shown does not rebuild
        // its list and lose the selection.
        if (!isOn)
            return;
        if (_sellingToggle.IsOn && state != STATE.SELL_WEAPON)
            OnClickToSellIcon();
        else if (_enhancementToggle.IsOn && state == STATE.SELL_WEAPON)
            ShowWeapons();
    }

    public void OnClickExpandWeaponMaxNum() => _workshop.OfferRoom();

    protected override void OnDestroyed()
    {
        // Also covers a dialog destroyed without the return button, whose handler would otherwise
        // outlive it.
        App.DropAndroidBackAction(OnBackKey);
        base.OnDestroyed();
    }

    [Bound]
    private Workshop _workshop = null!;

    [Bound]
    private HaveWeaponListGroup _weaponListGroup = null!;

    [Bound]
    private BlackSmithWeaponInfo _weaponInfo = null!;

    [Bound]
    private WeaponForge _weaponForge = null!;

    [Bound]
    private WeaponCarrier _carrier = null!;

    [Bound]
    private Toggle _enhancementToggle = null!,
        _sellingToggle = null!;

    private Action? onCloseCallback;
    private STATE state;

    private void OnBackKey()
    {
        // Whatever lies over this dialog is closed first; only when there is nothing does the key
        // count as a step back.
        if (!DialogManager.CloseOver(this))
            OnClickReturnButton();
    }

    private void SetState(STATE state)
    {
        this.state = state;
        _workshop.Header = state switch
        {
            STATE.SELECT_PRODUCE_MATERIAL => "強化素材選択",
            STATE.SELL_WEAPON => "装備売却",
            STATE.CHANGE_PASSIVE => "特殊効果",
            _ => "装備品一覧",
        };
        _weaponListGroup.Node.Active = state == STATE.VIEW_WEAPON;
        // This turns the weapon panel on whether or not a weapon is selected;
        // OnSelectedHaveWeaponListItem hides it again when the selection is null.
        _weaponInfo.Node.Active = state is STATE.VIEW_WEAPON or STATE.SELECT_PRODUCE_MATERIAL;
        _sellWeaponListGroup.Node.Active = _sellWeaponInfo.Node.Active = state == STATE.SELL_WEAPON;
        // Leaving the choice of materials by any route closes the forge. This also runs for the
        // first state, before the forge was ever opened.
        if (state != STATE.SELECT_PRODUCE_MATERIAL)
            _weaponForge.Close();
    }

    private void ShowWeapons()
    {
        SetState(STATE.VIEW_WEAPON);
        // The list gets a collection of its own, so ordering or removing entries there leaves the
        // player's weapons untouched.
        _weaponListGroup.InitListData([.. App.core.playerVO.weapons]);
        _workshop.ShowCount();
    }

    private void OnSelectedHaveWeaponListItem(WeaponVO? weapon)
    {
        _weaponInfo.Node.Active = weapon is not null;
        if (weapon is null)
            return;
        _weaponInfo.Set(weapon);
        _carrier.Show(UnitVO.FindBy(weapon.unit_id));
    }

    private void OnClickToProduceButton(WeaponVO weapon)
    {
        // Asked before the state changes, so a refusal leaves the screen as it was.
        if (Ways.WhyNot(Place.Weapons) is { } refusal)
        {
            ShortMessage.Show(refusal);
            return;
        }
        SetState(STATE.SELECT_PRODUCE_MATERIAL);
        _weaponForge.Open(weapon);
    }

    /// <summary>
    /// The state stays at the choice of materials, so the same weapon can be strengthened again.
    /// The hidden list takes over the grown weapon meanwhile.
    /// </summary>
    private void OnProduced(WeaponVO before, WeaponVO grown)
    {
        _weaponListGroup.UpdateSelectedWeaponVO(grown);
        _workshop.ShowCount();
    }

    private void OnClickPassiveChangeButton(WeaponVO weapon)
    {
        SetState(STATE.CHANGE_PASSIVE);
        // Begin can come here with a weapon that was never tapped, so the list is told which one
        // is meant.
        _weaponListGroup.UpdateSelectedWeaponVO(weapon);
        _workshop.ChangePassive(weapon);
    }

    /// <summary>A draw that was never decided comes first, then the lesson of the first visit.</summary>
    private void Begin()
    {
        // Only the first such weapon is brought up, even if two are waiting, and the lesson is
        // then not checked on this opening.
        if (App.core.playerVO.weapons.Find(static weapon => weapon.HasWaitingPassive) is { } weapon)
            PassiveWindow.Remind(() => OnClickPassiveChangeButton(weapon));
        else
            TutorialCheckAndPlay();
    }

    private static void TutorialCheckAndPlay()
    {
        const TutorialDatas.KIND lesson = TutorialDatas.KIND.WEAPON_POWERUP;
        // Reset even when the lesson was had before, so no earlier kind stays marked as playing.
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.NONE;
        if (!TutorialDatas.HasHad(lesson))
            TutorialPlayer.instance.Play(lesson, firstTrigger: true);
    }
}
