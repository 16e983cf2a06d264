using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.List;

/// <summary>What a weapon would bring to a fighter, and the buttons that give it to him or take it from him.</summary>
public sealed class UnitWeaponInfo : WeaponInfoModule
{
    /// <param name="isMySet">The weapon goes into the fighter's kept set: what he carries now does not matter.</param>
    public void Initialize(Action<WeaponVO> onClickEquipButton, Action onClickTakeOffButton, Action onUpdate, bool isMySet)
    {
        Initialize(null, null, null, onUpdate, null);
        _onClickEquipButton = onClickEquipButton;
        _onClickTakeOffButton = onClickTakeOffButton;
        _isMySet = isMySet;
        _switchButtonGO.Active = !isMySet;
        setWeaponView();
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
        _equipButton.Interactable = _unitVO.AbleToEquipWeapon(newWeaponVO) && (_isMySet || !IsCarried);
        _unSetButton.Interactable = _beforeWeaponVO is { IsRetal: false };
    }

    /// <summary>Against the weapon that would make room.</summary>
    public override void SetStatusDif() =>
        ShowDifference(_beforeWeaponVO?.PassiveStatusVO(_unitVO) ?? zeroStatus, _newWeaponVO!.PassiveStatusVO(_unitVO));

    public void OnClickEquipButton() => _onClickEquipButton(_newWeaponVO!);

    public void OnClickTakeOffButton() => _onClickTakeOffButton();

    public void OnClickDisableEquipButton()
    {
        var weapon = _newWeaponVO!.master!;
        if (_unitVO.AbleToEquipWeapon(_newWeaponVO))
            ShortMessage.Show("すでに装備済みです");
        else if (!_unitVO.AbleToEquipWeaponExceptAbility(weapon))
            ShortMessage.Show($"{_unitVO.unitMaster.name}は{weapon.name}を装着できません");
        else
            ShortMessage.Show($"{RequiredSkill(weapon)?.name}を習得した闘士のみ装着することができます");
    }

    public void OnClickDisableUnSetButton() =>
        ShortMessage.Show(_beforeWeaponVO is null ? "装備を装着していません" : "レンタル装備は外す事が出来ません");

    [Bound(Below = true)]
    private Button _equipButton = null!,
        _unSetButton = null!;

    private WeaponVO? _beforeWeaponVO;
    private UnitVO _unitVO = null!;
    private Action<WeaponVO> _onClickEquipButton = null!;
    private Action _onClickTakeOffButton = null!;
    private bool _isMySet;

    private bool IsCarried => _newWeaponVO!.id == _beforeWeaponVO?.id || _newWeaponVO.unit_id == _unitVO.id;

    private ActiveAbilityMasterVO? RequiredSkill(WeaponMasterVO weapon)
    {
        var levels = MasterVO.Instance.WeaponAttributeMasterDic[weapon.weapon_attribute_group_code!];
        string code = levels[_newWeaponVO!.level].required_active_ability_codes[0];
        return MasterVO.Instance.active_ability_masters.Find(skill => skill.group_code == code);
    }
}
