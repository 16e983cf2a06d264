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
        _onClickEquipButton = onClickEquipButton;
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
        _beforeWeaponVO = beforeWeaponVO;
        _unitVO = unitVO;
        Set(newWeaponVO);
    }

    public override void Set(WeaponVO newWeaponVO)
    {
        base.Set(newWeaponVO);
        if (mode == MODE.UNIT)
            UpdateAfterEquipUnitStatusUI(_unitVO);
        else
            UpdateWeaponUI(0);
        ShowButtons();
        _equipButton.Interactable = _unitVO.AbleToEquipWeapon(newWeaponVO) && (isMySet || !IsCarried);
        _unSetButton.Interactable = _beforeWeaponVO is { IsRetal: false };
    }

    public override void SetAsProduce(WeaponVO newWeaponVO, int addExp)
    {
        _equipButton.Node.Active = _unSetButton.Node.Active = false;
        base.SetAsProduce(newWeaponVO, addExp);
    }

    public void OnClickEquipButton() => _onClickEquipButton(_newWeaponVO!);

    public void OnClickTakeOffButton() => onClickTakeOffButton();

    public void OnClickDisableEquipButton()
    {
        var weapon = _newWeaponVO!.master!;
        if (_unitVO.AbleToEquipWeapon(_newWeaponVO))
            ShortMessage.Show("すでに装備済みです");
        else if (_unitVO.AbleToEquipWeaponExceptAbility(weapon) && RequiredSkill(weapon) is { } skill)
            ShortMessage.Show($"{skill.name}を習得した闘士のみ装着することができます");
        else
            ShortMessage.Show($"{_unitVO.unitMaster.name}は{weapon.name}を装着できません");
    }

    public void OnClickDisableUnSetButton() =>
        ShortMessage.Show(_beforeWeaponVO is null ? "装備を装着していません" : "レンタル装備は外す事が出来ません");

    protected override WeaponVO? Replaced => _beforeWeaponVO;

    [Bound]
    private Button _equipButton = null!,
        _unSetButton = null!;

    private WeaponVO? _beforeWeaponVO;
    private UnitVO _unitVO = null!;
    private Action<WeaponVO> _onClickEquipButton = null!;
    private Action onClickTakeOffButton = null!;
    private bool isMySet;
    private bool isEnhancing;

    private bool IsCarried => _newWeaponVO!.id == _beforeWeaponVO?.id || _newWeaponVO.unit_id == _unitVO.id;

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
