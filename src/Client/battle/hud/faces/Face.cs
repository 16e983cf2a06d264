using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Rules.Protocol;

namespace Orvane.Battle.UI;

/// <summary>
/// A fighter at the lower edge: a tap opens the skills, and a drag upwards the special skills. It watches its unit and tells the card what
/// to show.
/// </summary>
public sealed partial class Face : Component
{
    /// <summary>Null for an empty place.</summary>
    public PlayerBattleUnitInfo? unitInfo { get; private set; }

    public SpecialSkillPanel specialSkillPanel => _specialSkillPanel;

    public bool isDrag => _dragBattleUnitIcon.isDrag;

    /// <summary>A special skill was asked for and has not been shown yet: further ones wait.</summary>
    public bool IsFCAttempted { get; private set; }

    /// <summary>Lessons point at it.</summary>
    public Node Portrait => _card.Portrait.Node;

    /// <summary>Takes the finger.</summary>
    public DragBattleUnitIcon DragHandle => _dragBattleUnitIcon;

    public void Initialize(PlayerBattleUnitInfo unitInfo)
    {
        ClearSlot();
        ForceChangeFcState();
        this.unitInfo = unitInfo;
        ShowUnit(unitInfo.unit_vo);
        buffFrame = new BattleBuffFrame(_card.Statuses);
        unitInfo.OnBuffNotify += buffFrame.BuffNotify;
        _dragBattleUnitIcon.Initialize(unitInfo.unit_vo);
        // A rival's special skills are not the player's to use.
        Node.CatchesTaps = unitInfo.isPlayer;
        // In a duel and in the first battle nobody takes orders.
        _dragBattleUnitIcon.IsTappable = uiManager.record is not ({ IsDuel: true } or { Lesson.Lesson: LessonKind.FirstBattle });
        UpdateActionIcon();
        UpdateSpecialSkillPanel();
    }

    public void ClearSlot()
    {
        if (unitInfo is not null && buffFrame is not null)
            unitInfo.OnBuffNotify -= buffFrame.BuffNotify;
        buffFrame?.Dispose();
        buffFrame = null;
        _card.HpGauge.Clear();
        _card.MpGauge.Clear();
        unitInfo = null;
    }

    public void Dispose() => ClearSlot();

    public void UpdateHpMpDisplay()
    {
        var unit = unitInfo!.unit_vo;
        _card.HpGauge.ChangeGauge(unit.real_hp, unit.max_hp);
        _card.MpGauge.ChangeGauge(unit.real_mp, unit.max_mp);
        _card.HpNumber.Value = unit.real_hp;
        _card.MpNumber.Value = unit.real_mp;
    }

    /// <summary>Binds the small coins to the unit's special skills. The others are in the panel that a tap opens.</summary>
    public void UpdateActionIcon()
    {
        foreach (var (place, icon) in actionIcons.Index())
            icon.UpdateUnitInfo(unitInfo, unitInfo!.unit_vo.specialAbilitieVOs.ElementAtOrDefault(place));
    }

    public void UpdateSpecialSkillPanel() => _specialSkillPanel.Initialize(OnClickActionButton, unitInfo!, _dragBattleUnitIcon);

    public void RefreshActionButtons()
    {
        foreach (var icon in actionIcons)
            icon.Refresh();
    }

    /// <summary>There are points for a special skill: the coins show what they are now.</summary>
    public void OnMaxSpecialPoint()
    {
        if (!unitInfo!.alive)
            return;
        foreach (var icon in actionIcons)
            icon.ChangeToSpecialSkill();
    }

    public void OnUseSpecialSkill()
    {
        foreach (var icon in actionIcons)
            icon.ReturnToNormalSkill();
    }

    public void UpdateSelected(bool selected) => isSelected = selected;

    /// <summary>The special skill comes: the portrait steps forward.</summary>
    public void ActivateFace() => _dragBattleUnitIcon.BeforeSpecialSkillAnim();

    public void ReturnFace()
    {
        _dragBattleUnitIcon.AfterSpecialSkillAnim();
        ForceChangeFcState();
    }

    /// <summary>The face may ask for a special skill again.</summary>
    public void ForceChangeFcState()
    {
        IsFCAttempted = false;
        fcAttemptedTime = 0;
    }

    /// <summary>Fires that special skill, as its player would.</summary>
    public void GetActionIcon(ActiveAbilityVO skill)
    {
        foreach (var icon in _specialSkillPanel.SpecialSkillIcons)
            if (ReferenceEquals(icon.activeAbilityVO, skill))
                icon.SpecialSkillExec();
    }

    /// <summary>The special skills that a rival could use now, and has the points for.</summary>
    public IEnumerable<PvpSkilldata> PvPOnMaxSpecialPoint() =>
        unitInfo!.alive
            ? _specialSkillPanel
                .SpecialSkillIcons.Where(static icon => icon.ableToUse)
                .Select(icon => new PvpSkilldata(icon.activeAbilityVO!, unitInfo, this))
            : [];

    protected override void OnCreated() => actionIcons = Array.ConvertAll(_card.Coins, static coin => coin.Node.GetOrAdd<ActionIcon>());

    protected override void OnUpdate()
    {
        if (unitInfo is null)
            return;
        var unit = unitInfo.unit_vo;
        if (wasAlive && unit.real_hp == 0)
            Fall();
        wasAlive = unit.real_hp > 0;
        if (isSelected && IsDecided)
            uiManager.panelManager.Release();
        _dragBattleUnitIcon.isGaugeMax = specialGauge.targetPoint >= fullGauge;
        ShowState(unit);
        EndOldAttempt();
        WaitOnChengeManual();
    }

    [Bound]
    private FaceCard _card = null!;

    [Bound]
    private DragBattleUnitIcon _dragBattleUnitIcon = null!;

    [Bound]
    private SpecialSkillPanel _specialSkillPanel = null!;

    private const float fcExecuteTimeLimit = 1;
    private const float orderTimeLimit = 4;
    private const float fullGauge = 100;
    private static readonly Colour dazed = new(0.55f, 0.55f, 0.6f, 1);

    private ActionIcon[] actionIcons = [];
    private BattleBuffFrame? buffFrame;
    private double fcAttemptedTime;

    /// <summary>Real seconds for which the unit has had its turn and no order.</summary>
    private float timeCount;
    private bool isSelected;
    private bool wasAlive;

    private static BattleUIManager uiManager => App.core.currentBattle!.uiManager!;

    private SpecialGauge specialGauge => unitInfo!.isPlayer ? uiManager.specialGauge : uiManager.pvpSpecialGauge;

    private void ShowUnit(UnitVO unit)
    {
        var master = unit.unitMaster;
        _card.NameText.Text = master.name;
        _card.Portrait.Sheet = Stage.Assets.Figure(unit.battle_face_image_path);
        _card.Rarity.Rarity = master.rarity;
        _card.Attribute.Set(master.attribute_kind);
        _card.HpGauge.Initialize(unit.real_hp, unit.max_hp);
        _card.MpGauge.Initialize(unit.real_mp, unit.max_mp);
        _card.HpNumber.Begin(unit.real_hp);
        _card.MpNumber.Begin(unit.real_mp);
    }

    private void ShowState(UnitVO unit)
    {
        UpdateHpMpDisplay();
        _card.Fuse.Burnt = unitInfo!.nowATBPercent;
        _card.Portrait.Colour = unit.hasStun ? dazed : Colour.White;
        _card.State =
            !unitInfo.alive ? FaceState.Fallen
            : isSelected ? FaceState.Chosen
            : unitInfo.isAtbMax ? FaceState.Ready
            : FaceState.Waiting;
        _card.HasSpecial = unitInfo.alive && CanUseSpecial(unit);
        if (unitInfo.alive)
            _dragBattleUnitIcon.ReraiseUnitAnim();
        else
            _dragBattleUnitIcon.DeadUnitAnim();
    }

    private bool CanUseSpecial(UnitVO unit)
    {
        if (!_dragBattleUnitIcon.isGaugeMax || unit.IsOutOfHand || isDrag || uiManager.unitManager!.isWaveEvent)
            return false;
        foreach (var skill in unit.specialAbilitieVOs)
            if (skill.left_msec < 1)
                return true;
        return false;
    }
}

/// <summary>A special skill that a rival is about to use.</summary>
public sealed record PvpSkilldata(ActiveAbilityVO activeabilityVo, PlayerBattleUnitInfo unitInfo, Face face);
