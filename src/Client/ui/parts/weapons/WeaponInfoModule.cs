using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>
/// The panel beside a list of weapons. It shows the weapon, or the fighter who would carry it, and leads to what can be done with it.
/// </summary>
public partial class WeaponInfoModule : Component
{
    public enum MODE
    {
        WEAPON = 1,
        UNIT = 2,
        WEAPON_POWER_UP = 3,
    }

    /// <summary>Which face is shown.</summary>
    public MODE mode { get; protected set; } = MODE.WEAPON;

    /// <param name="onClickToProduceButton">Leads to the choice of materials.</param>
    /// <param name="onClickProduceButton">Feeds the chosen materials to the weapon.</param>
    /// <param name="onClickAutoSelectButton">Chooses materials.</param>
    /// <param name="onUpdate">Makes the list anew.</param>
    /// <param name="onClickToPassiveChangeButton">Leads to the special effects.</param>
    public void Initialize(
        Action<WeaponVO>? onClickToProduceButton,
        Action<WeaponVO>? onClickProduceButton,
        Action<WeaponVO>? onClickAutoSelectButton,
        Action? onUpdate,
        Action<WeaponVO>? onClickToPassiveChangeButton
    )
    {
        this.onClickToProduceButton = onClickToProduceButton;
        this.onClickProduceButton = onClickProduceButton;
        this.onClickAutoSelectButton = onClickAutoSelectButton;
        this.onUpdate = onUpdate;
        this.onClickToPassiveChangeButton = onClickToPassiveChangeButton;
    }

    /// <summary>Takes the weapon. Panels that derive from this one then draw the face that they want.</summary>
    public virtual void Set(WeaponVO newWeaponVO)
    {
        _newWeaponVO = newWeaponVO;
        _toProduceButton.Interactable = Ways.IsOpen(Place.Weapons) && newWeaponVO is { isMaxLevel: false, master.isOnlyProduceItem: false };
        _toPassiveChangeButton.Interactable = newWeaponVO is { IsRetal: false, master: { } master } && HasSlotToChange(master);
        _produceButton.Node.Active = false;
        _autoSelectButtton.Node.Active = false;
    }

    /// <summary>What the weapon would become with that much experience.</summary>
    public virtual void SetAsProduce(WeaponVO newWeaponVO, int addExp)
    {
        _newWeaponVO = newWeaponVO;
        UpdateWeaponUI(addExp);
        setMaterialView();
        _produceButton.Interactable = addExp > 0;
        _autoSelectButtton.Interactable = !IsLevelMaxAfterProduce(0);
        _switchButtonGO.Active = false;
    }

    public virtual void Reset() => Set(_newWeaponVO!);

    public void setEnhanceView() => ShowButtons(enhance: true, material: false);

    public void setMaterialView() => ShowButtons(enhance: false, material: true);

    public void setWeaponView() => ShowButtons(enhance: false, material: false);

    public void setSellWeaponView() => setWeaponView();

    public bool IsLevelMaxAfterProduce(int addExp) =>
        _newWeaponVO!.GetLevelAndFractionExpHash(addExp)[0]
        >= MasterVO.Instance.WeaponLevelMasterDic[_newWeaponVO.master!.rarity].Keys.Max();

    public void ShowUnitGO()
    {
        mode = MODE.UNIT;
        ShowFace(unit: true);
    }

    public void ShowWeaponGO()
    {
        mode = MODE.WEAPON;
        _unitGO.Active = false;
        _weaponGO.Active = true;
    }

    /// <summary>Plays the sparks of a weapon that has grown.</summary>
    public void SetProduceEffectActive(bool active)
    {
        _produceEffectGO.Active = active;
        if (active)
            Orvane.Util.Utils.DelayCall(sparkTime, () => _produceEffectGO.Show(false));
    }

    protected WeaponVO? _newWeaponVO;

    private const float sparkTime = 2.4f;

    private Action<WeaponVO>? onClickToProduceButton,
        onClickProduceButton,
        onClickAutoSelectButton,
        onClickToPassiveChangeButton;
    private Action? onUpdate;

    private static bool HasSlotToChange(WeaponMasterVO master) =>
        MasterVO.Instance.weapon_passive_slot_masters.Exists(slot =>
            slot.change_flg && master.weapon_passive_slot_codes.Contains(slot.code)
        );

    private void ShowButtons(bool enhance, bool material)
    {
        _toProduceButton.Node.Active = enhance;
        _toPassiveChangeButton.Node.Active = enhance;
        _produceButton.Node.Active = material;
        _autoSelectButtton.Node.Active = material;
    }

    /// <summary>The button tells what the other face shows.</summary>
    private void ShowFace(bool unit)
    {
        _switchButtonText.Text = unit ? "装備品" : "闘士";
        _unitGO.Active = unit;
        _weaponGO.Active = !unit;
    }
}
