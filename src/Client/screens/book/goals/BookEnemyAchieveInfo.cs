using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Book;

/// <summary>A kind of enemy: how many were beaten, and what for.</summary>
public sealed class BookEnemyAchieveInfo : BookAchieveInfo
{
    /// <param name="isGrayOut">Whether the player has not met the one of that code.</param>
    public void SetEvent(Action<string> getReward, Func<string, bool> isGrayOut) =>
        (_onClickRewardButton, this.isGrayOut) = (getReward, isGrayOut);

    /// <param name="achievementVOs">The goals of one group.</param>
    public void SetAchieveData(List<AchievementMasterVO> achievementVOs)
    {
        var enemy = MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == achievementVOs[0].kind_code);
        var shown = EnemyUnitMasterVO.WhereDisplayableData(enemy)!;
        bool isKnown = !isGrayOut(enemy.code);
        _enemyInfoButtonGO.Active = _questListButtonGO.Active = isKnown;
        _selectedEnemyNameText.Text = isKnown ? shown.name : BookEnemyListItem.Nobody;
        _enemyIcon.Set(shown);
        BookEnemyListItem.SetColor(_enemyIcon.Node, isKnown);
        _killNumText.Text = Progress(achievementVOs) + unitText;
        ShowGoals(achievementVOs, unitText);
    }

    private const string unitText = "体";

    [Bound]
    private Label _selectedEnemyNameText = null!,
        _killNumText = null!;

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private Node _enemyInfoButtonGO = null!,
        _questListButtonGO = null!;

    private Func<string, bool> isGrayOut = null!;
}
