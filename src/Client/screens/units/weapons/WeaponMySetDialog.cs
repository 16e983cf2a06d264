/*
 * Lets the player put together a weapon set for one fighter, register it and apply it to him.
 * Edits go to currentPresets, a working copy, and reach the fighter's weapon_presets only through
 * Keep, in the callbacks of the proxy calls. UpdateWeaponPreset is handed to WeaponDialog and
 * changes the copy, and SetPresentInfo then redraws from it. Applying goes through
 * UtilizeMySetButton, whose callbacks move the weapons between fighters locally and refresh the
 * other open screens.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;
using Scenes.Unit.WeaponSet;

namespace Orvane.SceneController;

/// <summary>The weapons that are kept together for a fighter. Taking them up moves them to him, from whoever carries them.</summary>
public sealed class WeaponMySetDialog : DialogBase
{
    /// <param name="unitVO">The set is that of the player's own fighter, also when this is his copy in the special score attack.</param>
    /// <param name="callbackEquip">He wears the set now.</param>
    public void Initialize(UnitVO unitVO, Action? callbackEquip = null)
    {
        (this.unitVO, this.callbackEquip) = (UnitVO.FindBy(unitVO.id) ?? unitVO, callbackEquip);
        // A copy, so that edits leave the fighter's kept set alone and hasUnsavedWeapon has
        // something to compare with.
        currentPresets = [.. this.unitVO.weapon_presets];
        // Has to come before SetPresentInfo, because the group's SetData fills only the places
        // that this call creates.
        _weaponSetGroup.Initialize(OnClickSettingWeaponIcon);
        SetPresentInfo();
    }

    /// <summary>The set differs from the one that is kept.</summary>
    public bool hasUnsavedWeapon =>
        unitVO.weapon_presets.Count != currentPresets.Count
        || currentPresets.Exists(preset =>
            !unitVO.weapon_presets.Exists(kept => kept.weapon_id == preset.weapon_id && kept.position == preset.position)
        );

    public override Action onClickModal => Leave;

    /// <summary>Puts a weapon into a place of the set, or takes out what is there.</summary>
    /// <returns>False when it can't be there; the player has been told why.</returns>
    public bool UpdateWeaponPreset(WeaponVO? weapon, int position, bool isEquip)
    {
        // The weapon may be null only when isEquip is false; the checks and the new preset read it
        // without a test.
        if (isEquip)
        {
            // The target place is left out of the checks, so a weapon there can be swapped for
            // another with the same weapon_code.
            var others = currentPresets.FindAll(preset => preset.position != position);
            if (others.Exists(preset => preset.weapon_id == weapon!.id))
                return Refuse("既にセット済みです");
            // A preset whose weapon the player no longer has yields null here and blocks nothing.
            if (others.Exists(preset => preset.GetWeaponVO?.weapon_code == weapon!.weapon_code))
                return Refuse("同じ種類の装備は複数セットできません");
        }
        // Emptying the place first keeps one preset per position: putting weapon 8 where 5 was at
        // position 2 leaves only 8 there. With unique positions, hasUnsavedWeapon needs to compare
        // in just one direction.
        currentPresets.RemoveAll(preset => preset.position == position);
        if (isEquip)
            currentPresets.Add(new WeaponPresetVO(weapon!.id, position));
        SetPresentInfo();
        return true;
    }

    /// <summary>Somebody else wears a weapon of the set.</summary>
    public bool CheckEquipped() => currentSetWeaponList.Exists(weapon => weapon.unit_id != 0 && weapon.unit_id != unitVO.id);

    public void OnClickRegistMySetButton() => App.proxy.weaponMySetProxy.SettingPresets(unitVO.id, currentPresets, () =>
        {
            // Until this runs the set still counts as unsaved, so Leave goes on asking.
            Keep();
            ShortMessage.Show("装備マイセットを登録しました。");
        });

    public void OnClickUtilizeMySetButton()
    {
        // Presets whose weapons are gone don't count, so a set made only of those also leads to
        // the question about taking everything off.
        if (currentSetWeaponList.Count == 0 && unitVO.weaponVOs.Count > 0)
            Ask("装備マイセットには何も登録されていません。\n装備をすべて外しますか？", UtilizeMySetButton);
        else if (CheckEquipped())
            Ask("適用するアイテムを装着しているユニットがいます。\n外してこのユニットに付け替えますか？", UtilizeMySetButton);
        else
            UtilizeMySetButton();
    }

    public void OnClickPassiveDialog()
    {
        var dialog = Dialogs.New<DetailDialog>();
        dialog.SetWeaponPassiveInfo(currentSetWeaponList);
        DialogManager.Open(dialog);
    }

    public void OnClickNonInteractablePassibuButton() => ShortMessage.Show("特殊効果のある装備品を装備していません。");

    public void Leave()
    {
        // Ignores a call while the dialog is in another mode, so neither the question nor Close
        // comes up then.
        if (mode != Mode.Opened)
            return;
        if (hasUnsavedWeapon)
            Ask(
                "現在セットしている装備品を装備マイセットに登録せず\n装備マイセット画面を閉じますか？\n※登録していない装備マイセットのデータは破棄されます。",
                Close
            );
        else
            Close();
    }

    [Bound]
    private StatusDisplay _statusDisplay = null!;

    [Bound]
    private UnitIcon _unitIcon = null!;

    [Bound]
    private Label _unitName = null!,
        _unitSubName = null!;

    [Bound]
    private NumberLabel _powerNum = null!;

    [Bound]
    private WeaponSetGroup _weaponSetGroup = null!;

    [Bound]
    private Button _passiveButtonGO = null!;

    private UnitVO unitVO = null!;
    private Action? callbackEquip;

    /// <summary>The set as it stands here.</summary>
    private List<WeaponPresetVO> currentPresets = [];

    /// <summary>Those of its weapons that the player still has.</summary>
    private List<WeaponVO> currentSetWeaponList = [];

    private void SetPresentInfo()
    {
        // Rebuilt first, since the status, the power and the passive button below depend on it.
        // Presets without an owned weapon are dropped here but stay in currentPresets.
        currentSetWeaponList = [.. currentPresets.Select(static preset => preset.GetWeaponVO).OfType<WeaponVO>()];
        var status = unitVO.StatusOfCurrentMySet(currentSetWeaponList);
        _unitName.Text = unitVO.unitMaster.name;
        _unitSubName.Text = unitVO.unitMaster.name_version;
        _unitIcon.Initialize(unitVO, (int)UnitSortBalloon.TYPE.LEVEL);
        _powerNum.Value = unitVO.CurrentMySetPower(status);
        _passiveButtonGO.Interactable = currentSetWeaponList.Exists(static weapon => weapon.IsSetingPassive);
        _weaponSetGroup.SetData(unitVO, currentPresets);
        _statusDisplay.SetData(status, isWeapon: false, isMemorialBonus: false, isBeginnerBonus: false);
    }

    private void OnClickSettingWeaponIcon(WeaponVO? weapon, int position)
    {
        var dialog = Dialogs.New<WeaponDialog>();
        dialog.Initialize(unitVO, weapon, position, null, updatePrest: UpdateWeaponPreset);
        DialogManager.Open(dialog);
    }

    private static bool Refuse(string reason)
    {
        DialogManager.Open(ConfirmDialog.Build("確認", reason, null, "決定"));
        return false;
    }

    private static void Ask(string question, Action yes) =>
        DialogManager.Open(YesNoDialog.Build("確認", question, yes, null, "決定", "戻る"));

    /// <summary>
    /// Copies again; with a shared list, later edits would change the kept set too and
    /// hasUnsavedWeapon would stay false.
    /// </summary>
    private void Keep() => unitVO.weapon_presets = [.. currentPresets];

    private void UtilizeMySetButton()
    {
        // An unsaved set is sent along to be stored and applied in one call; otherwise the
        // fighter's id is enough.
        if (hasUnsavedWeapon)
            App.proxy.weaponMySetProxy.SettingAndReflectPresets(unitVO.id, currentPresets, () =>
            {
                Keep();
                UpdateWeaponForReflectPrest();
                ShortMessage.Show("装備マイセットを更新し適用しました。");
            });
        else
            App.proxy.weaponMySetProxy.ReflectPresets(unitVO.id, () =>
            {
                UpdateWeaponForReflectPrest();
                ShortMessage.Show("装備マイセットを適用しました。");
            });
    }

    /// <summary>Does what the server has done.</summary>
    private void UpdateWeaponForReflectPrest()
    {
        // Everything comes off first, so weapons that are not in the set end up with no wearer,
        // which 0 stands for.
        foreach (var weapon in unitVO.weaponVOs)
            weapon.unit_id = weapon.position = 0;
        foreach (var preset in currentPresets)
        {
            if (preset.GetWeaponVO is not { } weapon)
                continue;
            // Read before unit_id is overwritten: when a weapon goes from fighter 7 to fighter 3,
            // 7 must be looked up now to have his status refreshed without it.
            var before = UnitVO.FindBy(weapon.unit_id);
            (weapon.unit_id, weapon.position) = (unitVO.id, preset.position);
            if (before is not null)
                App.core.RefreshStatus(before);
        }
        App.core.RefreshStatus(unitVO);
        // The dialog may be gone by the time the callback runs; only its own redraw is skipped
        // then.
        if (this != null)
            SetPresentInfo();
        RefreshScreens();
        callbackEquip?.Invoke();
    }

    private static void RefreshScreens()
    {
        var root = Stage.Current.Root;
        if (SceneLoader.Instance.GetCurrentController() is UnitSceneController room)
            room.RefreshInfoPresent();
        // The var pattern matches null as well, so the comparison after it decides whether the
        // screen is there.
        if (root.GetBelow<PartyScreen>() is var screen && screen != null)
            screen.UpdateUnitForMySetChange();
        if (root.GetBelow<EquipmentSetDialog>() is var equipment && equipment != null)
            equipment.UpdateWeaponDialog();
    }
}
