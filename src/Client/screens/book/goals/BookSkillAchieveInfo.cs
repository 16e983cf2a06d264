/*
 * Fills the page of a chosen skill from the goals of one group, with the skill's name, its icon
 * and the count reached so far. SetEvent has to run before SetAchieveData, because ShowGoals hands
 * the stored callback to the lines.
 */
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Book;

/// <summary>A skill: how often it was seen, and what for.</summary>
public sealed class BookSkillAchieveInfo : BookAchieveInfo
{
    public void SetEvent(Action<string> getReward) => _onClickRewardButton = getReward;

    /// <param name="achievementVOs">The goals of one group.</param>
    public void SetAchieveData(List<AchievementMasterVO> achievementVOs)
    {
        // The first row of the group stands for all its skills; an empty goal list or a group
        // without a skill throws here.
        var skill = MasterVO.Instance.active_ability_masters.First(row => row.group_code == achievementVOs[0].kind_code);
        _selectedSkillNameText.Text = skill.name;
        _skillIcon.SetBy(skill);
        int seen = Progress(achievementVOs);
        // A count of zero hides the button.
        _infoButton.Active = seen != 0;
        _seenNumText.Text = seen + unitText;
        ShowGoals(achievementVOs, unitText);
    }

    private const string unitText = "回";

    [Bound]
    private Label _selectedSkillNameText = null!,
        _seenNumText = null!;

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    [Bound]
    private Node _infoButton = null!;
}
