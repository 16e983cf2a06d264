/*
 * Lets the player choose up to six units, previews what their blow would do to a wall, and sends
 * it to the server. Initialize fills the screen and borrows the shared sort settings, which
 * Dispose gives back. Each tap changes the list of chosen units, from which totals and damage are
 * computed anew. After the server's answer the effect plays, and Leave either reports through
 * onClose or passes on to onOpen for another attempt.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>A wall bars the way: who goes against it gives what he has of one strength.</summary>
public sealed class WallScreen : ScreenBase
{
    public static readonly int MAX_UNIT_COUNT = 6;

    /// <param name="onClose">The player has left, or the wall is broken: gets which.</param>
    /// <param name="onOpen">The wall still stands after a blow.</param>
    public void Initialize(TowerVO towerVO, Action<bool>? onClose, Action? onOpen)
    {
        (this.towerVO, this.onClose, this.onOpen) = (towerVO, onClose, onOpen);
        towerStepMasterVO = towerVO.currentTowerStepMasterVO;
        wallMasterVO = towerStepMasterVO.wall_master;
        _nameText.Text = wallMasterVO.name;
        _discriptionText.Text = wallMasterVO.description;
        _place.ShowWhenLoaded(towerVO.currentTowerFloorMasterVO.imagePath);
        SetTotalInfomation();
        SetDamageInfomation();
        (sortingCache, isAscendingBefore) = (SortStatus.Instance.unit_sort_type, SortStatus.Instance.unit_sort_is_ascending);
        // SortStatus is shared beyond this screen; the values saved just before are what Dispose
        // restores.
        SortStatus.Instance.unit_sort_type = (int)SortingOf(wallMasterVO);
        SortStatus.Instance.unit_sort_is_ascending = false;
        _unitScrollView.Initialize(towerVO.masterVO!, BuildTowerUnitVOs(), OnClickUnitItem, forRevive: false);
        _unitScrollView.Show();
    }

    public void OnClickUnitItem(IntegrationUnitListItemData data)
    {
        // The limit stops only new choices: with six chosen, a tap on one of them still takes it
        // out.
        if (!data.IsSelected && chosen.Count >= MAX_UNIT_COUNT)
        {
            ShortMessage.Show("これ以上選択できません");
            return;
        }
        data.IsSelected = !data.IsSelected;
        if (data.IsSelected)
            AddUnit(data.unitVO);
        else
            RemoveUnit(data.unitVO);
        SetTotalInfomation();
        SetDamageInfomation();
    }

    public void OnClickDecideButton()
    {
        if (chosen.Count == 0)
        {
            ShortMessage.Show("ユニットを選択してください");
            return;
        }
        // The unit chosen first is the one seen striking, though all of them are sent.
        var first = chosen[0].Unit;
        App.proxy.towerProxy.AttackWall(towerStepMasterVO.code, chosen.ConvertAll(static chosen => chosen.Unit.id), tower =>
        {
            // The screen may have been closed before the answer came.
            if (this == null)
                return;
            // Normally a broken wall moves the run on to another step. The completion time covers
            // the case in which the run is finished and the step code stays the same.
            bool isBroken = tower.current_step_code != towerStepMasterVO.code || !string.IsNullOrEmpty(tower.last_step_completed_at);
            _wallAttackEffector.Initialize(first, () => Leave(isBroken));
        });
    }

    public void OnClickCloseButton() => ScreenManager.Return();

    /// <summary>
    /// Ends every way out, so the sort settings come back here and onClose hears the result, which
    /// is false unless Leave has set it.
    /// </summary>
    public override void Dispose()
    {
        SortStatus.Instance.unit_sort_type = sortingCache;
        SortStatus.Instance.unit_sort_is_ascending = isAscendingBefore;
        SortStatus.Instance.Save();
        onClose?.Invoke(isBroken);
        base.Dispose();
    }

    [Bound]
    private TowerUnitScrollView _unitScrollView = null!;

    [Bound]
    private Node _unitChipContainer = null!,
        _totalDamageValue = null!;

    [Bound]
    private Node _hpGauge = null!;

    /// <summary>The floor on which the wall is struck.</summary>
    [Bound]
    private Image _place = null!;

    [Bound]
    private Label _hpContainer = null!,
        _nameText = null!,
        _discriptionText = null!,
        _totalSubjectText = null!,
        _totalValueContainer = null!,
        _damageValueContainer = null!,
        _blowText = null!,
        _selectedUnitCountContainer = null!;

    /// <summary>Gold once somebody is chosen.</summary>
    [Bound]
    private Image _decideButton = null!;

    [Bound]
    private WallAttackEffector _wallAttackEffector = null!;

    /// <summary>In the order in which they were chosen.</summary>
    private readonly List<(UnitVO Unit, TowerUnitChip Chip)> chosen = [];

    private TowerVO towerVO = null!;
    private TowerStepMasterVO towerStepMasterVO = null!;
    private WallMasterVO wallMasterVO = null!;
    private Action<bool>? onClose;
    private Action? onOpen;
    private int sortingCache;
    private bool isAscendingBefore;
    /// <summary>
    /// Stays false if the player simply goes back.
    /// </summary>
    private bool isBroken;

    private void Leave(bool isBroken)
    {
        if (this == null)
            return;
        // Has to be set before the screen returns, because Dispose passes it to onClose.
        this.isBroken = isBroken;
        var again = isBroken ? null : onOpen;
        // The next attempt takes over from this one.
        if (again is not null)
            onClose = null;
        // This screen goes first, and only then is the next attempt opened.
        ScreenManager.Return();
        again?.Invoke();
    }

    private void AddUnit(UnitVO unitVO)
    {
        var chip = Dialogs.New<TowerUnitChip>(_unitChipContainer);
        chip.Initialize(unitVO, null);
        chosen.Add((unitVO, chip));
    }

    private void RemoveUnit(UnitVO unitVO)
    {
        // The unit must be among the chosen; otherwise the index is -1 and the next line throws.
        int place = chosen.FindIndex(chosen => chosen.Unit == unitVO);
        chosen[place].Chip.Node.Destroy();
        chosen.RemoveAt(place);
    }

    private void SetTotalInfomation()
    {
        _totalSubjectText.Text = "Total " + wallMasterVO.kindName;
        _totalValueContainer.Text = $"{chosen.Sum(chosen => TargetValueBy(chosen.Unit))}";
        _selectedUnitCountContainer.Text = $"{chosen.Count}/{MAX_UNIT_COUNT}";
        _decideButton.Look = chosen.Count > 0 ? Look.Plain : Look.Worn;
    }

    private void SetDamageInfomation()
    {
        // Only a forecast from the run as it was when the screen opened; the server's answer
        // decides whether the wall breaks.
        int damage = chosen.Sum(chosen => DamageValueBy(chosen.Unit));
        // A blow stronger than the wall leaves 0, not less: 300 against 200 shows 0.
        int left = Math.Max(0, towerVO.current_wall_hp - damage);
        _totalDamageValue.Active = chosen.Count > 0;
        _damageValueContainer.Text = _blowText.Text = $"{damage}";
        // The cast keeps the fraction, so 700 of 1000 fills 0.7, and the lower bound of 1 avoids
        // dividing by zero.
        _hpGauge.FillTo((float)left / Math.Max(1, wallMasterVO.hp));
        _hpContainer.Text = $"{left}/{wallMasterVO.hp}";
    }

    /// <summary>Everybody, also those who have not fought here yet.</summary>
    private List<TowerUnitVO> BuildTowerUnitVOs() =>
        App.core.unitVOs.ConvertAll(unit => EntryOf(unit) ?? TowerUnitVO.ConvertFromUnitVO(unit));

    /// <summary>The strongest in what the wall asks for come first.</summary>
    private static UnitSortBalloon.TYPE SortingOf(WallMasterVO wall) =>
        (WallMasterVO.Kinds)wall.kind switch
        {
            WallMasterVO.Kinds.Hp => UnitSortBalloon.TYPE.HP,
            WallMasterVO.Kinds.Attack => UnitSortBalloon.TYPE.ATK,
            _ => UnitSortBalloon.TYPE.MIND,
        };

    /// <summary>
    /// Null for a unit that has no entry in this run yet.
    /// </summary>
    private TowerUnitVO? EntryOf(UnitVO unit) => towerVO.units.Find(entry => entry.unit_id == unit.id);

    /// <summary>
    /// What a unit brings of the strength this wall asks for, from its status without equipment.
    /// Hit points are those left in this run, capped at the full value: an entry of 300 out of 500
    /// gives 300, and no entry gives 500. Attack and mind do not shrink with wounds.
    /// </summary>
    private int TargetValueBy(UnitVO unit)
    {
        var full = unit.noEquipstatusVO;
        return Math.Max(
            0,
            (WallMasterVO.Kinds)wallMasterVO.kind switch
            {
                WallMasterVO.Kinds.Hp => Math.Min(EntryOf(unit)?.hp ?? full.hp, full.hp),
                WallMasterVO.Kinds.Attack => full.offense,
                _ => full.mind,
            }
        );
    }

    /// <summary>
    /// The required power is taken off each unit before summing, so weak units add nothing: with
    /// 100 required, units of 500 and 80 do 400 + 0, not 480.
    /// </summary>
    private int DamageValueBy(UnitVO unit) => Math.Max(0, TargetValueBy(unit) - wallMasterVO.required_power);
}
