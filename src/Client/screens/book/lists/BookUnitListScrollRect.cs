/*
 * Keeps the book's list of fighters and the code of the chosen one. Initialize chooses a fighter
 * and hands the pages two callbacks, by which cells report a click and ask whether they are
 * selected. Clicks and cursor moves both go through Select, which stores the code and redraws the
 * cells.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.Book;

/// <summary>All fighters of whom the book has something to tell, by name.</summary>
public sealed class BookUnitListScrollRect : BookListScrollRect
{
    public string selectedUnitCode { get; private set; } = "";

    /// <summary>
    /// Found at the first access and then kept, so a goal that begins later adds nobody to this
    /// list.
    /// </summary>
    public List<UnitMasterVO> unitList => field ??= FindUnits();

    /// <param name="onClickUnitIcon">Another one was chosen.</param>
    /// <param name="rewardNum">How many rewards wait with a fighter.</param>
    public void Initialize(Action onClickUnitIcon, Func<string, int> rewardNum)
    {
        Initialize();
        this.onClickUnitIcon = onClickUnitIcon;
        // Needs at least one fighter in unitList. The choice is made before the pages are built,
        // because their cells ask for it.
        selectedUnitCode = unitList[0].code;
        // The lesson is about a fighter whom everybody has.
        int pupil = unitList.FindIndex(static unit => unit.code == TutorialDatas.TUTORIAL_UNIT_CODE);
        if (pupil >= 0 && !TutorialDatas.HasHad(TutorialDatas.KIND.BOOK))
        {
            selectedUnitCode = TutorialDatas.TUTORIAL_UNIT_CODE;
            OpenPageOf(pupil);
        }
        _unitScrollView.Init(BookPageListItemData<UnitMasterVO>.Pages(unitList, units => new BookPageListItemData<UnitMasterVO>
            {
                masters = units,
                onClickIcon = OnClickUnitIcon,
                getRewardNum = rewardNum,
                isSelected = IsSelectedUnit,
            }), fixPos: true);
    }

    public void UpdateCells() => _unitScrollView.UpdateCells();

    public void OnClickUnitIcon(string code)
    {
        if (Select(code))
            onClickUnitIcon();
    }

    public bool IsSelectedUnit(string code) => code == selectedUnitCode;

    /// <summary>Who stands so far from the chosen one; behind the last comes the first.</summary>
    public string CheckMoveUnitCursor(int offset)
    {
        int place = unitList.FindIndex(unit => unit.code == selectedUnitCode);
        // Of 5 fighters, -1 from place 0 gives (-1 + 0 + 5) % 5 = 4, the last. Count is added
        // once, so offset must not go below -Count.
        return unitList[(offset + place + unitList.Count) % unitList.Count].code;
    }

    public void MoveUnitCursor(int offset)
    {
        // The result is ignored, so onClickUnitIcon is not called here as it is after a click.
        Select(CheckMoveUnitCursor(offset));
        OpenPageOf(unitList.FindIndex(unit => unit.code == selectedUnitCode));
    }

    protected override int contentNum => unitList.Count;

    protected override float cellWidth => _unitScrollView.cellWidth;

    protected override float cellSpacingWidth => _unitScrollView.spacingWidth;

    [Bound]
    private BookUnitPageScrollView _unitScrollView = null!;

    private Action onClickUnitIcon = null!;

    private bool Select(string code)
    {
        if (code == selectedUnitCode)
            return false;
        selectedUnitCode = code;
        UpdateCells();
        return true;
    }

    /// <summary>
    /// Several goals may name one fighter; the set of codes lists him once. Ordinal order does not
    /// depend on the language of the device.
    /// </summary>
    private static List<UnitMasterVO> FindUnits()
    {
        var now = App.Now;
        var codes = AchievementMasterVO
            .bookAchievements.Where(goal => goal.kind == AchievementMasterVO.KIND_UNIT_SOUL_RANK && goal.BeginingAT <= now)
            .Select(static goal => goal.unit_code)
            .ToHashSet();
        return
        [
            .. MasterVO
                .Instance.unit_masters.Where(unit => codes.Contains(unit.code))
                .OrderBy(static unit => unit.name, StringComparer.Ordinal),
        ];
    }
}
