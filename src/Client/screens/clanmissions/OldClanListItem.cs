/*
 * Fills the rows of two mission lists, one for raid enemies and one for limit breaks. The generic
 * base sets the shared labels and buttons and asks the subclass for the name through Draw, which
 * also sets the subclass's own icon on the way. A cell keeps the data it was last given, so a tap
 * hands that mission to the callback that came with it. The data records and scroll views only fix
 * which types belong together.
 */
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.Achievement;

/// <param name="onClickAchieve">Fetches what it brings.</param>
/// <param name="onClickIcon">Shows what it is after.</param>
public abstract record OldClanListItemData(
    AchievementMasterVO achievementMasterVO,
    Action<AchievementMasterVO> onClickAchieve,
    Action<AchievementMasterVO> onClickIcon
);

/// <summary>A mission of the alliance in a short line: what it is after, how far it is, and the button that fetches what it brings.</summary>
public abstract class OldClanListItem<T> : TableViewCell<T>
    where T : OldClanListItemData
{
    /// <summary>
    /// Sets each shared label and button anew, so a cell that gets another mission keeps nothing of
    /// the one before.
    /// </summary>
    public override void UpdateContent(T itemData)
    {
        data = itemData;
        var mission = itemData.achievementMasterVO;
        string name = Draw(mission);
        // A name of 8 characters stays whole; one of 9 becomes its first 8 and two dots.
        _nameText.Text = name.Length > longestName ? name[..longestName] + ".." : name;
        _achieveNumText.Text = $"{mission.current_kind_amount}/{mission.kind_amount}";
        // A mission without an achievement doesn't match the pattern and counts as not achieved.
        bool isAchieved = mission.achievement is { status: (int)AchievementVO.STATUS.ACHIEVED };
        _achieveButton.Active = isAchieved;
        _iconButton.Interactable = !isAchieved;
    }

    public void OnClickAchieve() => data.onClickAchieve(data.achievementMasterVO);

    public void OnClickIcon() => data.onClickIcon(data.achievementMasterVO);

    /// <returns>The name of what it is after.</returns>
    protected abstract string Draw(AchievementMasterVO mission);

    private const int longestName = 8;

    [Bound]
    private Label _nameText = null!,
        _achieveNumText = null!;

    [Bound]
    private Node _achieveButton = null!;

    [Bound]
    private Button _iconButton = null!;

    private T data = null!;
}

public sealed record OldClanRaidEnemyListItemData(
    AchievementMasterVO achievementMasterVO,
    Action<AchievementMasterVO> onClickAchieve,
    Action<AchievementMasterVO> onClickIcon
) : OldClanListItemData(achievementMasterVO, onClickAchieve, onClickIcon);

public sealed class OldClanRaidEnemyListItem : OldClanListItem<OldClanRaidEnemyListItemData>
{
    /// <summary>
    /// Takes the first enemy whose name group is the mission's kind code; First throws when there
    /// is none.
    /// </summary>
    public static EnemyUnitMasterVO EnemyOf(AchievementMasterVO mission) =>
        MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == mission.kind_code);

    protected override string Draw(AchievementMasterVO mission)
    {
        var enemy = EnemyOf(mission);
        _enemyIcon.Set(enemy);
        return enemy.name;
    }

    [Bound]
    private EnemyIcon _enemyIcon = null!;
}

public sealed class OldClanRaidEnemyScrollView : TableViewController<OldClanRaidEnemyListItemData>;

public sealed record OldClanRaidLimitBreakListItemData(
    AchievementMasterVO achievementMasterVO,
    Action<AchievementMasterVO> onClickAchieve,
    Action<AchievementMasterVO> onClickIcon
) : OldClanListItemData(achievementMasterVO, onClickAchieve, onClickIcon);

public sealed class OldClanRaidLimitBreakListItem : OldClanListItem<OldClanRaidLimitBreakListItemData>
{
    protected override string Draw(AchievementMasterVO mission)
    {
        // Here the kind code is the code of a skill, and a mission without a matching one throws.
        var skill = MasterVO.Instance.active_ability_masters.First(row => row.code == mission.kind_code);
        _skillIcon.SetBy(skill);
        return skill.name;
    }

    [Bound]
    private SkillIconCreator _skillIcon = null!;
}

public sealed class OldClanRaidLimitBreakScrollView : TableViewController<OldClanRaidLimitBreakListItemData>;
