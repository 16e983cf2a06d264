using System.Numerics;
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>
/// The player's fighters to choose from: filtered, sorted, those who cannot be chosen last, each kind once. It slides in from below. A concrete
/// window brings its own view and decorates the rows.
/// </summary>
public abstract class UnitListWindow<T> : Component
    where T : UnitListItemData, new()
{
    public const float CLOSE_ANCHORED_Y = -300;
    public const float SHOW_ANCHORED_Y = 0;

    /// <summary>The only forces that the player may choose; all when there are none.</summary>
    public List<int>? ableEditGroupList { get; set; }

    /// <summary>Who is shown, in this order.</summary>
    public List<UnitVO> showUnitVOs { get; private set; } = [];

    public UnitSortBalloonCreator sortBalloonParent => _sortBalloonCreator;

    public UnitSortBalloon _sortBalloon => _sortBalloonCreator.sortBalloon;

    public UnitFilterBalloon _filterBalloon => _sortBalloon.unitFilterBalloon;

    /// <summary>False from the moment it begins to slide away: whoever hears that it closes looks at what is left then.</summary>
    public bool isShowWindow => Node.Active && !isLeaving;

    /// <summary>The player may filter by positions.</summary>
    public virtual bool ableEditPosition => true;

    /// <summary>Values count without weapons.</summary>
    public virtual bool isNoEquip => false;

    /// <summary>Sets the list up; <see cref="Show"/> fills it.</summary>
    /// <param name="units">Everybody who may be shown. A special score attack has its own.</param>
    /// <param name="questMasterVO">With the tower or the event the place whose bonuses make a fighter special.</param>
    public void Initialize(
        List<UnitVO> units,
        QuestMasterVO? questMasterVO,
        string? pvp_code,
        TowerVO? towerVO,
        bool isSelect,
        bool isSpecialScoreAttack
    )
    {
        _isSpecialScoreAttack = isSpecialScoreAttack;
        unitVOs = isSpecialScoreAttack ? [.. App.core.spScoreAttackUnitVOs ?? []] : units;
        _sortBalloon.Initialize(Refresh, BeforeOpenBalloon, isSelect: false);
        _filterBalloon.Initialize(
            Refresh,
            BeforeOpenBalloon,
            ableEditPosition,
            ableEditGroupList,
            questMasterVO,
            pvp_code,
            towerVO,
            isSelect,
            isSpecialScoreAttack
        );
    }

    /// <summary>Makes the rows anew.</summary>
    /// <param name="keepsPlace">Keep the place to which the player has scrolled.</param>
    public void UpdateDatas(bool keepsPlace)
    {
        showUnitVOs = _filterBalloon.GetFilteredList(unitVOs);
        var rows = _sortBalloon
            .GetSortedList(CreateUnitListItemData(), isNoEquip, _isSpecialScoreAttack)
            .OrderBy(static row => !row.enabled)
            .DistinctBy(static row => row.unitVO.unit_code)
            .ToList();
        showUnitVOs = rows.ConvertAll(static row => row.unitVO);
        _noUnitList.Show(rows.Count == 0);
        UpdateScrollView(rows, keepsPlace);
    }

    public void UpdateFilter() => _filterBalloon.UpdateFilter();

    public void UpdateFilterAndSort()
    {
        UpdateFilter();
        _sortBalloon.UpdateSortType();
    }

    public virtual void Show()
    {
        if (!Node.Active && _tweenContentRT != null)
            _tweenContentRT.Position = new(0, CLOSE_ANCHORED_Y);
        Node.Active = true;
        isLeaving = false;
        UpdateDatas(keepsPlaceWhenShown);
        currentTween?.Stop();
        if (_tweenContentRT != null)
            currentTween = Tween.Place(_tweenContentRT, new(0, SHOW_ANCHORED_Y), openSeconds).Ease(Easing.CubicOut).Start();
        OnShow();
    }

    public virtual void OnShow() { }

    /// <summary>One step back: an open balloon first, then the window.</summary>
    public virtual void HideOneStep()
    {
        if (_sortBalloon.isShowWindow || _filterBalloon.isShowWindow)
            BeforeOpenBalloon();
        else
            Close();
    }

    public virtual void Close()
    {
        BeforeOpenBalloon();
        isLeaving = true;
        currentTween?.Stop();
        if (_tweenContentRT == null)
            Node.Active = false;
        else
            currentTween = Tween
                .Place(_tweenContentRT, new Vector2(0, CLOSE_ANCHORED_Y), closeSeconds)
                .Then(() => Node.Active = false)
                .Start();
    }

    /// <summary>Only one balloon is open at a time.</summary>
    public void BeforeOpenBalloon()
    {
        _sortBalloon.Hide();
        _filterBalloon.Hide();
    }

    protected bool _isSpecialScoreAttack;

    /// <summary>One row for each fighter who is shown.</summary>
    protected virtual List<T> CreateUnitListItemData()
    {
        int sortType = SortStatus.Instance.unit_sort_type;
        return showUnitVOs.ConvertAll(unit => new T
        {
            unitVO = unit,
            status = sortType,
            isRental = unit is SpScoreAttackUnitVO { IsRental: true },
        });
    }

    /// <summary>Sorted or filtered anew, the list stays where the player has scrolled to; otherwise it begins at its start.</summary>
    protected virtual bool keepsPlaceWhenSorted => true;

    /// <summary>Shown again, the list is where the player had scrolled to; otherwise it begins at its start.</summary>
    protected virtual bool keepsPlaceWhenShown => false;

    protected abstract void UpdateScrollView(List<T> rows, bool keepsPlace);

    private const float openSeconds = 0.22f;
    private const float closeSeconds = 0.14f;

    [Bound]
    private UnitSortBalloonCreator _sortBalloonCreator = null!;

    /// <summary>What slides; without it the window is there at once.</summary>
    [Bound(Optional = true)]
    private Node? _tweenContentRT;

    /// <summary>Tells that nobody passes the filter.</summary>
    [Bound(Optional = true)]
    private Node? _noUnitList;

    private List<UnitVO> unitVOs = [];
    private Tween? currentTween;
    private bool isLeaving;

    private void Refresh() => UpdateDatas(keepsPlaceWhenSorted);
}
