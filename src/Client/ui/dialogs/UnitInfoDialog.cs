using Orvane.Core;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Unit.Enhancement;

namespace Orvane.SceneController;

/// <summary>All about a fighter, from anywhere: one of somebody's, or as he would come to the player.</summary>
public sealed partial class UnitInfoDialog : DialogBase
{
    /// <summary>Whom it shows; none for somebody as he comes.</summary>
    public UnitVO? Shown => unitVO;

    /// <summary>Opens it for somebody whom the player need not have, as he comes.</summary>
    public static void Show(UnitMasterVO unitMaster, bool notLearnInitSkill = false)
    {
        var dialog = Dialogs.New<UnitInfoDialog>();
        dialog.Initialize(unitMaster, notLearnInitSkill);
        DialogManager.Open(dialog);
    }

    /// <summary>Opens it for one of somebody's fighters.</summary>
    public static void Show(UnitVO unit, bool noEquip = false, bool isBeginnerBonus = false, bool isInBattle = false)
    {
        var dialog = Dialogs.New<UnitInfoDialog>();
        dialog.Initialize(unit, noEquip, isBeginnerBonus, isInBattle);
        DialogManager.Open(dialog);
    }

    /// <summary>Shows somebody as he comes, and as he may be one day.</summary>
    /// <param name="notLearnInitSkill">What he can do is not told yet.</param>
    public void Initialize(UnitMasterVO unitMaster, bool notLearnInitSkill = false, Action? onCloseCallback = null, bool showLvText = false)
    {
        (this.unitMaster, unitVO, this.notLearnInitSkill, showMax) = (unitMaster, null, notLearnInitSkill, false);
        onBeforeClose = onCloseCallback;
        _changeButtonGO.Show(true);
        _passiveButtonGO.Show(false);
        _weaponMySetButtonGO.Show(false);
        _unitInfo.Set(unitMaster);
        _faceIcon.Set(unitMaster.code);
        UpdateUnitInfo(isBeginnerBonus: false);
        _levelText.Node.Parent!.Active = showLvText;
        ExpectSkills();
    }

    /// <param name="noEquip">Values without weapons.</param>
    /// <param name="isInBattle">Nobody changes his equipment there.</param>
    public void Initialize(UnitVO unitVO, bool noEquip = false, bool isBeginnerBonus = false, bool isInBattle = false)
    {
        (unitMaster, this.unitVO, this.noEquip, this.isInBattle) = (null, unitVO, noEquip, isInBattle);
        _changeButtonGO.Show(false);
        _passiveButtonGO.Show(true);
        _weaponMySetButtonGO.Show(true);
        if (_weaponMySetButtonGO != null)
            _weaponMySetButtonGO.Get<Button>()!.Interactable = unitVO is not SpScoreAttackUnitVO { IsRental: true } && !this.isInBattle;
        _unitInfo.Set(unitVO);
        _faceIcon.Set(unitVO.unitMaster.code);
        UpdateUnitInfo(isBeginnerBonus);
        ExpectSkills();
    }

    public void UpdateUnitInfo(bool isBeginnerBonus)
    {
        if (unitMaster is not null)
        {
            UpdateUnitMasterInfo(unitMaster);
            return;
        }
        UpdateHaveUnitInfo(unitVO!, isBeginnerBonus);
        if (_passiveButtonGO != null)
            _passiveButtonGO.Get<Button>()!.Interactable = unitVO!.weaponVOs.Exists(static weapon => weapon.IsSetingPassive);
    }

    /// <summary>A tab was chosen.</summary>
    public void OnToggleActive(bool isOn)
    {
        if (!isOn)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
        _statusPage.Active = _statusToggle.IsOn;
        _skillInfo.Node.Active = _skillToggle.IsOn;
        _flarecastInfo.Node.Active = _flarecastToggle.IsOn;
        if (!skillInited)
            ShowSkills();
    }

    public void OnClickSwitchMaxMinButton()
    {
        showMax = !showMax;
        UpdateUnitInfo(isBeginnerBonus: false);
        _changeButtonText.Write(showMax ? "入手時" : "最大");
    }

    public void OnClickPassiveDialog()
    {
        var dialog = Dialogs.New<DetailDialog>();
        dialog.SetWeaponPassiveInfo(unitVO!.weaponVOs);
        DialogManager.Open(dialog);
    }

    public void OnClickNonInteractablePassibuButton() => ShortMessage.Show("特殊効果のある装備品を装備していません。");

    [Bound]
    private UnitInfo _unitInfo = null!;

    [Bound]
    private Toggle _statusToggle = null!,
        _skillToggle = null!,
        _flarecastToggle = null!;

    [Bound]
    private SimpleUnitIcon _faceIcon = null!;

    [Bound]
    private Label _levelText = null!,
        _costText = null!,
        _loveText = null!;

    /// <summary>Values and passive ability.</summary>
    [Bound]
    private Node _statusPage = null!;

    [Bound]
    private StatusDisplay _statusDisplay = null!;

    [Bound]
    private SoulRank _soulRank = null!;

    [Bound]
    private PassiveAbilityItem _passiveAbilityItem = null!;

    [Bound]
    private GachaSkillsDetailInfo _skillInfo = null!,
        _flarecastInfo = null!;

    // Where the dialog lies in another window it may lack these.
    [Bound(Optional = true)]
    private Node? _changeButtonGO,
        _passiveButtonGO,
        _weaponMySetButtonGO;

    [Bound(Optional = true)]
    private Label? _changeButtonText;

    private UnitMasterVO? unitMaster;
    private UnitVO? unitVO;
    private bool notLearnInitSkill;
    private bool showMax;
    private bool noEquip;
    private bool isInBattle;
    private bool skillInited;

    /// <summary>Many are only looked at for their values: the skills are listed when their page is first opened.</summary>
    private void ExpectSkills()
    {
        skillInited = false;
        if (!_statusToggle.IsOn)
            ShowSkills();
    }

    private void ShowSkills()
    {
        skillInited = true;
        if (unitVO is { } unit)
        {
            _skillInfo.Set(unit.settedActiveAbilityVOs.ConvertAll(static skill => skill.active_ability_code));
            _flarecastInfo.Set(unit.specialActiveAbilityMasterVOs.ConvertAll(static skill => skill.code));
        }
        else
        {
            _skillInfo.Set(notLearnInitSkill ? null : unitMaster!.initial_active_ability_codes);
            _flarecastInfo.Set(notLearnInitSkill ? null : unitMaster!.initial_special_ability_codes);
        }
    }
}
