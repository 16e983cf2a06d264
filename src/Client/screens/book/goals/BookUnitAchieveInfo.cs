using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using static Orvane.VO.EnhancementGradeMasterVO;

namespace Scenes.Book;

/// <summary>A fighter: his figure, the goals of his soul, and what he has to say with others in the rooms.</summary>
public sealed class BookUnitAchieveInfo : BookAchieveInfo
{
    public void SetEvent(Action<string> onClickRewardButton) => _onClickRewardButton = onClickRewardButton;

    public void SetAchieveData(string unitCode, List<AchievementMasterVO> achievementVOs)
    {
        SetSelectedUnitData(unitCode);
        ShowGoals(achievementVOs, unitText: "");
        _giftGroup.UpdateUnit(unitCode);
    }

    public void SetSelectedUnitData(string code)
    {
        var master = MasterVO.Instance.UnitMasterDic[code];
        _unitInfo.Set(master);
        if (code != shownUnitCode)
        {
            DestroyUnitChip();
            shownUnitCode = code;
            _underChipRankBase.AwaitBehindVeil<FigureSheet>(master.GetChipPath, ShowChip);
        }
        var owned = UnitVO.FindByCode(code);
        if (owned is null)
            _underChipRankBase.Set(SOUL_GRADE_COLOR.WHITE);
        else
            _underChipRankBase.Set(owned);
        _infoButton.Active = owned is not null;
        _strangerNote.Active = owned is null;
    }

    /// <summary>Takes the figure away, also one that is still on its way.</summary>
    public void DestroyUnitChip()
    {
        shownUnitCode = "";
        _underChipRankBase.ExpectNothing();
        foreach (var chip in _charChipParent.GetAllBelow<ChipController>(hiddenToo: true))
            chip.DestroyUnitChip();
    }

    protected override void OnDestroyed() => DestroyUnitChip();

    protected override bool IsShown(AchievementMasterVO goal) => goal.IsOpen;

    [Bound]
    private UnitInfo _unitInfo = null!;

    [Bound]
    private Node _charChipParent = null!;

    [Bound]
    private UnderChipRankBase _underChipRankBase = null!;

    /// <summary>Leads to all about him.</summary>
    [Bound]
    private Node _infoButton = null!;

    /// <summary>In its place while the player does not have him.</summary>
    [Bound]
    private Node _strangerNote = null!;

    [Bound]
    private GiftGroupAchieveInfo _giftGroup = null!;

    /// <summary>Whose figure is here or on its way.</summary>
    private string shownUnitCode = "";

    private void ShowChip(FigureSheet sheet)
    {
        var chip = ChipController.Create(
            sheet,
            _charChipParent,
            defaultAnimName: ChipController.AnimWaitNormal_1,
            direction: ChipController.Direction.LEFT
        );
        chip.TurnLeft();
    }
}
