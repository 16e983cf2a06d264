/*
 * Turns one goal into a line of the page: SetData keeps the goal's code and the callback, then
 * shows either the button or the reward's icon. A click hands the stored code back through the
 * callback, so SetData has to run before the first click.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Book;

/// <summary>A goal of the book: what has to be reached, and its reward or the button that takes it.</summary>
public sealed class BookAchieveInfoListItem : Component
{
    /// <param name="unitText">What is counted.</param>
    public void SetData(AchievementMasterVO achievementVO, Action<string> onClickRewardButton, string unitText)
    {
        (achievementCode, this.onClickRewardButton) = (achievementVO.code, onClickRewardButton);
        // Only ACHIEVED brings the button; in every other status the icon's node is shown, with a
        // check once the status is COMPLETED.
        bool canBeTaken = achievementVO.status == (int)AchievementVO.STATUS.ACHIEVED;
        _rewardIcon.Active = canBeTaken;
        _itemIcon.Node.Active = !canBeTaken;
        // The pattern takes the first reward of the list; a null or empty list does not match, and
        // Initialize is skipped.
        if (!canBeTaken && achievementVO.reward_item_masters is [var reward, ..])
            _itemIcon.Initialize(
                reward.item_code,
                ItemIconWrapper.BASE_SIZE,
                isCheck: achievementVO.status == (int)AchievementVO.STATUS.COMPLETED,
                reward.amount
            );
        _getRewardNumText.Text = achievementVO.kind_amount + unitText;
    }

    public void OnClickRewardButton() => onClickRewardButton(achievementCode);

    [Bound]
    private RewardItemIcon _itemIcon = null!;

    /// <summary>The button.</summary>
    [Bound]
    private Node _rewardIcon = null!;

    [Bound]
    private Label _getRewardNumText = null!;

    private string achievementCode = "";
    private Action<string> onClickRewardButton = null!;
}
