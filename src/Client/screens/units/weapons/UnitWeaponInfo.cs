using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.List;

/// <summary>What a weapon would bring to a fighter, and the buttons that give it to him, take it from him or make it stronger.</summary>
public sealed class UnitWeaponInfo : WeaponInfoModule
{
    /// <param name="isMySet">The weapon goes into the fighter's kept set: what he carries now does not matter.</param>
    public void Equip(Action<WeaponVO> onClickEquipButton, Action onClickTakeOffButton, bool isMySet)
    {
        this.onClickEquipButton = onClickEquipButton;
        this.onClickTakeOffButton = onClickTakeOffButton;
        this.isMySet = isMySet;
    }

    /// <summary>Which of its two pages is open: what he wears, or what the weapon becomes.</summary>
    public void ShowPage(bool isEnhancing)
    {
        this.isEnhancing = isEnhancing;
        ShowWeaponGO();
        ShowButtons();
    }

    /// <param name="beforeWeaponVO">What is in the place now.</param>
    public void Set(WeaponVO newWeaponVO, WeaponVO? beforeWeaponVO, UnitVO unitVO)
    {
        this.beforeWeaponVO = beforeWeaponVO;
        this.unitVO = unitVO;
        Set(newWeaponVO);
    }

    public override void Set(WeaponVO newWeaponVO)
    {
        base.Set(newWeaponVO);
        if (mode == MODE.UNIT)
            UpdateAfterEquipUnitStatusUI(unitVO);
        else
            UpdateWeaponUI(0);
        ShowButtons();
        _equipButton.Interactable = unitVO.AbleToEquipWeapon(newWeaponVO) && (isMySet || !IsCarried);
        _unSetButton.Interactable = beforeWeaponVO is { IsRetal: false };
    }

    public override void SetAsProduce(WeaponVO newWeaponVO, int addExp)
    {
        _equipButton.Node.Active = _unSetButton.Node.Active = false;
        base.SetAsProduce(newWeaponVO, addExp);
    }

    public void OnClickEquipButton() => onClickEquipButton(_newWeaponVO!);

    public void OnClickTakeOffButton() => onClickTakeOffButton();

    public void OnClickDisableEquipButton()
    {
        var weapon = _newWeaponVO!.master!;
        if (unitVO.AbleToEquipWeapon(_newWeaponVO))
            ShortMessage.Show("すでに装備済みです");
        else if (unitVO.AbleToEquipWeaponExceptAbility(weapon) && RequiredSkill(weapon) is { } skill)
            ShortMessage.Show($"{skill.name}を習得した闘士のみ装着することができます");
        else
            ShortMessage.Show($"{unitVO.unitMaster.name}は{weapon.name}を装着できません");
    }

    public void OnClickDisableUnSetButton() =>
        ShortMessage.Show(beforeWeaponVO is null ? "装備を装着していません" : "レンタル装備は外す事が出来ません");

    protected override WeaponVO? Replaced => beforeWeaponVO;

    [Bound]
    private Button _equipButton = null!,
        _unSetButton = null!;

    private WeaponVO? beforeWeaponVO;
    private UnitVO unitVO = null!;
    private Action<WeaponVO> onClickEquipButton = null!;
    private Action onClickTakeOffButton = null!;
    private bool isMySet;
    private bool isEnhancing;

    private bool IsCarried => _newWeaponVO!.id == beforeWeaponVO?.id || _newWeaponVO.unit_id == unitVO.id;

    private void ShowButtons()
    {
        if (isEnhancing)
            setEnhanceView();
        else
            setWeaponView();
        _equipButton.Node.Active = _unSetButton.Node.Active = !isEnhancing;
        _switchButtonGO.Active = !isMySet;
    }

    /// <summary>None for what nobody can wear, as what only makes others stronger.</summary>
    private ActiveAbilityMasterVO? RequiredSkill(WeaponMasterVO weapon)
    {
        string? code = WeaponAttributeMasterVO
            .At(weapon.weapon_attribute_group_code, _newWeaponVO!.level)
            .required_active_ability_codes.FirstOrDefault();
        return MasterVO.Instance.active_ability_masters.Find(skill => skill.group_code == code);
    }
}
