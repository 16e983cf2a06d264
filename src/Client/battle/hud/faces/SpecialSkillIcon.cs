using System.Numerics;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace Orvane.Battle.UI;

/// <summary>A special skill to choose, and what it still lacks: points, time, or a status.</summary>
public sealed class SpecialSkillIcon : Component
{
    public ActiveAbilityMasterVO activeAbilityMasterVO { get; private set; } = null!;

    /// <summary>The player points at it during a drag.</summary>
    public bool isEnter { get; private set; }

    /// <summary>A lesson shows the drag: its end fires nothing.</summary>
    public bool isTutorial { get; set; }

    public ActiveAbilityVO? activeAbilityVO =>
        unit.specialAbilitieVOs.Find(skill => skill.active_ability_code == activeAbilityMasterVO.code);

    /// <summary>Where a drag may end to choose it: more than the icon itself.</summary>
    public Node Area => _area;

    /// <summary>How far beside the icon a drag may end to choose it.</summary>
    public float AreaWidth
    {
        set => _area.Width = value;
    }

    /// <summary>A rival's skills are drawn by lot, and the engine alone knows whom they reach.</summary>
    public bool HasTarget => !unitInfo.isPlayer || unitInfo.EnableTargetKind(activeAbilityMasterVO);

    public bool ableToUse =>
        HasPoints && activeAbilityVO is { left_msec: < 1 } && unitInfo.CheckBuffAmount(activeAbilityMasterVO) && HasTarget;

    public void Initialize(
        PlayerBattleUnitInfo unitInfo,
        DragBattleUnitIcon handle,
        ActiveAbilityMasterVO skill,
        Action<ActiveAbilityMasterVO, Action?> onClick,
        Action onEffect
    )
    {
        (this.unitInfo, this.handle, activeAbilityMasterVO) = (unitInfo, handle, skill);
        (this.onClick, this.onEffect) = (onClick, onEffect);
        isEnter = false;
        usualCost = CostWithPassives();
        Stage.Assets.LoadPicture(skill.icon_image_path, icon => _image.Picture = icon);
    }

    public void PointAt(Vector2 stagePoint) => isEnter = handle.isGaugeMax && _area.Covers(stagePoint);

    /// <summary>The finger was lifted somewhere.</summary>
    public void OnPointerUp()
    {
        if (isEnter && !isTutorial && handle.isGaugeMax && !uiManager.unitManager!.isWaveEvent && !unit.IsOutOfHand)
            SpecialSkillExec();
        isEnter = false;
    }

    /// <summary>Asks for the skill, if it may be used and no other use has the points already.</summary>
    public void SpecialSkillExec()
    {
        if (!ableToUse || (unitInfo.isPlayer && !uiManager.CanUseFlarecast))
            return;
        onEffect();
        onClick(activeAbilityMasterVO, unitInfo.isPlayer ? static () => uiManager.UpdateReservedFCCount(true) : null);
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillSelect);
    }

    public PassiveAbilityMasterVO? GetLeaderPassive => unitInfo.LeaderPassive;

    public bool IsTargetOfLeaderPassive => GetLeaderPassive is { } passive && passive.IsPassiveTarget(unit);

    /// <summary>Covers the icon while the skill can't be used, and tells why.</summary>
    public void ShowHideSkillIconUpdate()
    {
        bool isReady = ableToUse;
        _cover.Active = !isReady;
        if (!isReady)
            IconTextContentUpdate();
    }

    protected override void OnUpdate() => ShowHideSkillIconUpdate();

    [Bound]
    private Image _image = null!;

    [Bound]
    private Node _area = null!;

    /// <summary>Darkness over the icon while it can't be used, with a word on it.</summary>
    [Bound]
    private Node _cover = null!;

    [Bound]
    private Label _needNum = null!;

    [Bound]
    private NumberLabel _needTime = null!;

    private PlayerBattleUnitInfo unitInfo = null!;
    private DragBattleUnitIcon handle = null!;
    private Action<ActiveAbilityMasterVO, Action?> onClick = null!;
    private Action onEffect = null!;

    /// <summary>What <see cref="costText"/> says, in the engine's points, ten for each that the gauge shows.</summary>
    private int specialPoint;

    /// <summary>Made once for each cost: it may be shown in every frame.</summary>
    private string costText = "";

    private int usualCost;

    private UnitVO unit => unitInfo.unit_vo;

    /// <summary>As the engine tells. Not every one does.</summary>
    private int Cost => activeAbilityVO?.real_time_special_point ?? usualCost;

    private bool HasPoints => activeAbilityVO is not null && unit.player_special_point >= Cost / 10;

    private static BattleUIManager uiManager => App.core.currentBattle!.uiManager!;

    private void IconTextContentUpdate()
    {
        int left = activeAbilityVO?.left_msec ?? 0;
        _needTime.Node.Active = left >= 1;
        _needNum.Node.Active = left < 1;
        if (left >= 1)
            _needTime.Value = left / 1000;
        else
            _needNum.Text =
                !HasPoints ? CostText(Cost)
                : HasTarget ? ActionIcon.LacksStatus
                : ActionIcon.LacksTarget;
    }

    /// <summary>Some weapons and leaders make it dearer or cheaper.</summary>
    private int CostWithPassives()
    {
        int cost = FC_POINT + activeAbilityMasterVO.reduce_special_point;
        var passives = unit
            .weaponVOs.SelectMany(static weapon => weapon.weapon_passive_abilities)
            .Select(static slot => slot.currentPassiveAbilityMasterVO);
        if (IsTargetOfLeaderPassive)
            passives = passives.Append(GetLeaderPassive);
        return cost
            + passives
                .SelectMany(static passive => passive?.effects ?? [])
                .Where(static effect => effect.kind == (int)EFFECT_KINDS.reduce_sp_ratio)
                .Sum(effect => cost * effect.ratio / 1000);
    }

    private string CostText(int cost)
    {
        if (cost != specialPoint)
            (specialPoint, costText) = (cost, $"EP\n{cost}");
        return costText;
    }
}
