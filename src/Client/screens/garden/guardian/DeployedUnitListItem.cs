/*
 * Shows one role card: the fighter's chip, his figures, the role icon, and the add, lamp and lock
 * marks. The page groups call SetUnit or SetAsEmptyUnit, and both first clear the old chip and any
 * load still under way. The chip comes later, when its asset bundle has loaded and PutUp runs.
 * Taps are judged by what the card shows at that moment, then passed to the handler from
 * Initialize.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Garden.GardianDeploy;

/// <summary>One role of the guardian, and the fighter who has it.</summary>
public sealed class DeployedUnitListItem : Component
{
    public enum EMPTY_UNIT_STATE
    {
        ABLE_TO_DEPLOY = 0,
        /// <summary>
        /// Neither the add button nor the lock is shown in this state, so a tap does nothing.
        /// </summary>
        NOT_SET_PRE_SLOT = 1,
        LOCKED = 2,
    }

    /// <summary>What the list of fighters is sorted by that opens for this role.</summary>
    public UnitSortBalloon.TYPE sortType => _sortType;

    /// <summary>Who has the role.</summary>
    public UnitVO? unitVO { get; private set; }

    public void Initialize(Action onClick) => this.onClick = onClick;

    public void SetRole(GuardianPost post)
    {
        // A post names either a status or an element, and the icon is set by whichever is there.
        if (post.Raises is { } value)
            _icon.SetStatusGuardianRole((int)value);
        if (post.KeepsOff is { } element)
            _icon.SetAttrRegistGuardianRole((int)element);
    }

    /// <summary>Shows who has the role, or that it waits for somebody.</summary>
    public void Set(UnitVO? unit, GuardianFigures figures)
    {
        if (unit is null)
            SetAsEmptyUnit(EMPTY_UNIT_STATE.ABLE_TO_DEPLOY, figures);
        else
            SetUnit(unit, figures);
    }

    public void SetUnit(UnitVO unit, GuardianFigures figures)
    {
        // Set before ShowState, which lights the lamp by this field.
        unitVO = unit;
        ShowFigures(figures.Total, figures.Room, figures.IsPercent);
        _base.Set(unit);
        // Has to come before the new load: it disposes the handle in loadingCallBack, which the
        // next line overwrites.
        RemoveChip();
        loadingCallBack = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(unit.chip_path, PutUp);
        ShowState(canAdd: false, isLocked: false);
    }

    /// <summary>Nobody has the role: the room alone counts.</summary>
    public void SetAsEmptyUnit(EMPTY_UNIT_STATE emptyState, GuardianFigures figures)
    {
        unitVO = null;
        RemoveChip();
        ShowState(emptyState == EMPTY_UNIT_STATE.ABLE_TO_DEPLOY, emptyState == EMPTY_UNIT_STATE.LOCKED);
        // The total keeps one decimal while the room's text drops a zero: a resistance of 3 from
        // the room reads 3.0% above +3%.
        ShowFigures(figures.OfRoom.ToString("F1"), figures.RoomAlone, figures.IsPercent);
        _base.Set(EnhancementGradeMasterVO.SOUL_GRADE_COLOR.WHITE);
    }

    /// <summary>The place has just been opened.</summary>
    public void ShowReleaseMention(bool isNew) => _releaseMentionGO.Show(isNew);

    public void FadeOutChip()
    {
        if (chip != null)
            chip.StartFadeOut(fadeSeconds);
    }

    public void OnClick()
    {
        // A place with a fighter is passed on at once; an empty one needs its add button, and a
        // locked one only explains how it opens.
        if (unitVO is null && _lockGO.Active)
            ShortMessage.Show("プレイヤーランクを上げることで解放されます");
        else if (unitVO is not null || _addButtonGO.Active)
            onClick?.Invoke();
    }

    protected override void OnDestroyed() => loadingCallBack?.Dispose();

    private const float chipScale = 0.85f;
    private const float fadeSeconds = 0.2f;

    [Bound]
    private UnitSortBalloon.TYPE _sortType = UnitSortBalloon.TYPE.POWER;

    [Bound]
    private Node _addButtonGO = null!,
        _lamp = null!,
        _lampLight = null!,
        _lockGO = null!,
        _chipParent = null!;

    [Bound(Optional = true)]
    private Node? _circleEffect,
        _releaseMentionGO;

    /// <summary>What stands below the fighter's feet.</summary>
    [Bound]
    private UnderChipRankBase _base = null!;

    [Bound]
    private GuardianIcon _icon = null!;

    [Bound(Optional = true)]
    private Label? _totalStatus,
        _roomStatus;

    private Action? onClick;
    private ChipController? chip;
    private IDisposable? loadingCallBack;

    private void PutUp(FigureSheet sheet)
    {
        loadingCallBack = null;
        // The sheet may arrive when the card has already been destroyed, and then no chip is made.
        if (this != null)
            chip = ChipController.Create(sheet, _chipParent, chipScale, alphaFade: true, direction: ChipController.Direction.LEFT);
    }

    private void RemoveChip()
    {
        // Disposing the pending load keeps a former fighter's sheet from being put up beside the
        // new one. The field chip is emptied as well, so FadeOutChip doesn't reach for a chip that
        // has been cleared away.
        loadingCallBack?.Dispose();
        loadingCallBack = null;
        chip = null;
        _chipParent.ClearChildren();
    }

    private void ShowState(bool canAdd, bool isLocked)
    {
        _addButtonGO.Active = canAdd;
        _circleEffect.Show(canAdd);
        _lamp.Active = _lampLight.Active = unitVO is not null;
        _lockGO.Active = isLocked;
    }

    private void ShowFigures(string total, string room, bool isPercent)
    {
        _totalStatus.Write(total + (isPercent ? "%" : ""));
        _roomStatus.Write(room);
    }
}
