using Orvane.VO;

namespace Scenes.Book;

/// <summary>The page beside a list: who or what is chosen there, and the goals that go with it.</summary>
public abstract class BookAchieveInfo : Component
{
    protected Action<string> _onClickRewardButton { get; set; } = null!;

    /// <summary>Fills as many lines as there are goals.</summary>
    protected void ShowGoals(List<AchievementMasterVO> goals, string unitText)
    {
        for (int line = 0; line < _infoList.Count; line++)
        {
            bool isShown = line < goals.Count && IsShown(goals[line]);
            _infoList[line].Node.Active = isShown;
            if (isShown)
                _infoList[line].SetData(goals[line], _onClickRewardButton, unitText);
        }
    }

    protected virtual bool IsShown(AchievementMasterVO goal) => true;

    /// <summary>How far the player is: the goals of one group count the same.</summary>
    protected static int Progress(List<AchievementMasterVO> goals) => goals.Max(static goal => goal.current_kind_amount);

    [Bound]
    private List<BookAchieveInfoListItem> _infoList = [];
}
