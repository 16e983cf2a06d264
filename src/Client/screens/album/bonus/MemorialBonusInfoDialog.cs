/*
 * Shows the goals of one group, each with its name, its bonus and a colour for its state.
 * Initialize picks them from the achievement masters by group code and turns them into small
 * records, which are all that the cells read.
 */
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>All goals that follow each other in one row of the collection's.</summary>
public sealed class MemorialBonusInfoDialog : DialogBase
{
    /// <summary>
    /// Status outranks amount: a goal of 50 with a lower status number stands before a goal of 10
    /// with a higher one.
    /// </summary>
    public void Initialize(string groupCode) =>
        _memorialBonusInfoListScrollView.Initialize(
            [
                .. MasterVO
                    .Instance.achievement_masters.Where(goal => goal.group_code == groupCode)
                    .OrderBy(static goal => goal.status)
                    .ThenBy(static goal => goal.kind_amount)
                    .Select(static goal => new MemorialBonusListItemData(goal.name, goal.memorialCollectBonusStatusText, goal.status)),
            ],
            fixedPosition: true
        );

    [Bound]
    private MemorialBonusInfoListScrollView _memorialBonusInfoListScrollView = null!;
}

public sealed record MemorialBonusListItemData(string mainStr, string bonusStr, int status);

public sealed class MemorialBonusInfoListScrollView : TableViewController<MemorialBonusListItemData>
{
    public override float CellWidthAtIndex(int index) => 400;

    public override float CellHeightAtIndex(int index) => 100;
}

public sealed class MemorialBonusInfoListItem : TableViewCell<MemorialBonusListItemData>
{
    public override void UpdateContent(MemorialBonusListItemData itemData)
    {
        _mainText.Text = itemData.mainStr;
        _bonusText.Text = itemData.bonusStr;
        // A goal that is achieved but not yet taken is grey here too, while
        // MemorialAchievementListItem greys the completed ones alone.
        _infoImage.Colour = itemData.status is (int)AchievementVO.STATUS.ACHIEVED or (int)AchievementVO.STATUS.COMPLETED
            ? MemorialAchievementListItem.done
            : Colour.White;
    }

    [Bound]
    private Label _mainText = null!,
        _bonusText = null!;

    [Bound]
    private Image _infoImage = null!;
}
