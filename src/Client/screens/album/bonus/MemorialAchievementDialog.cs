/*
 * Lists the collection's goals, one for each group, beside the sums of their bonuses. Initialize
 * builds the rows and asks for the sums, and the caller waits for UpdateComplete before it opens
 * the window. A reward taken in a row and all rewards taken by the button both end in UpdateDatas,
 * which rebuilds the rows, adds the reward to the sums and sets the button again.
 */
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>What a larger collection brings: one goal of each row, and what all of them have brought so far.</summary>
public sealed class MemorialAchievementDialog : DialogBase
{
    /// <summary>All that is shown has arrived.</summary>
    public bool UpdateComplete => updateComplete && _memorialAchivementStatus.UpdateComplete;

    public void Initialize()
    {
        UpdateMemorialAchivementList();
        _allCompleteButton.Click.Add(AllCompleteAction);
        // Has to follow the building of the rows, which sets haveCompleateAchive.
        SetAllCompleteButtonData();
        _memorialAchivementStatus.UpdateStatus();
    }

    /// <summary>A reward was taken.</summary>
    public void UpdateDatas(AchievementProxy.AchievementReward reward)
    {
        // The badge lives outside this window, so it is updated even when the window was gone
        // before the answer came.
        App.core.badgeVO?.Update(BadgeVO.Kinds.MemorialAchivement);
        if (this == null)
            return;
        UpdateMemorialAchivementList();
        _memorialAchivementStatus.UpdateStatus(reward);
        SetAllCompleteButtonData();
    }

    public void AllCompleteAction() =>
        App.proxy.achievementProxy.CompleteAll((int)AchievementMasterVO.CATEGORY.MEMORIAL_COLLECT_BONUS, (reward, _) =>
            UpdateDatas(reward)
        );

    [Bound]
    private MemorialAchievementScrollView _memorialAchievementScrollViwe = null!;

    [Bound]
    private MemorialAchivementStatus _memorialAchivementStatus = null!;

    [Bound]
    private Button _allCompleteButton = null!;

    private bool haveCompleateAchive;
    private bool updateComplete;

    private static IEnumerable<AchievementMasterVO> Goals =>
        MasterVO.Instance.achievement_masters.Where(static goal => goal.IsMemorialCars);

    private void UpdateMemorialAchivementList()
    {
        updateComplete = false;
        var current = BuildBeforeAchievementMasters();
        var rows = current
            .Concat(BuildAfterAchievementMasters([.. current.Select(static goal => goal.group_code)]))
            .Select(goal => new MemorialAchievementListItemData(goal, UpdateDatas));
        _memorialAchievementScrollViwe.Initialize([.. rows], fixedPosition: true);
        updateComplete = true;
    }

    /// <summary>The next goal of each row; those that can be taken come first.</summary>
    private List<AchievementMasterVO> BuildBeforeAchievementMasters()
    {
        // The order decides which goal stands for its group, as DistinctBy keeps the first. With
        // 10 and 20 achieved and 30 still open, the goal of 10 is shown; once it is taken, the
        // goal of 20 follows.
        var open = Goals
            .Where(static goal => goal.IsOpen && goal.status is (int)AchievementVO.STATUS.UNACHIEVED or (int)AchievementVO.STATUS.ACHIEVED)
            .OrderByDescending(static goal => goal.status)
            .ThenBy(static goal => goal.position)
            .ThenBy(static goal => goal.kind_amount)
            .ToList();
        haveCompleateAchive = open.Exists(static goal => goal.status == (int)AchievementVO.STATUS.ACHIEVED);
        return [.. open.DistinctBy(static goal => goal.group_code)];
    }

    /// <summary>The last goal of each row that is done.</summary>
    private static IEnumerable<AchievementMasterVO> BuildAfterAchievementMasters(HashSet<string> groupCodes)
    {
        // Groups that still have an open goal are in the list already and are left out.
        var done = Goals
            .Where(goal => !groupCodes.Contains(goal.group_code) && goal.status == (int)AchievementVO.STATUS.COMPLETED)
            .OrderBy(static goal => goal.position)
            .ThenByDescending(static goal => goal.kind_amount)
            .ToList();
        // Keeps a goal when its neighbour has another group or there is none: A, A, B gives the
        // second A and B. This relies on the sorting to keep a group's goals together.
        return done.Where((goal, place) => place + 1 == done.Count || done[place + 1].group_code != goal.group_code);
    }

    private void SetAllCompleteButtonData() => _allCompleteButton.Interactable = haveCompleateAchive;
}
