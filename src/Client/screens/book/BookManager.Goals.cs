/*
 * Keeps the book's goals ready for lookup and collects their rewards. TakeGoals rebuilds the list,
 * the lookup and the three reward boxes, and must run before anything reads the goals. Rewards are
 * taken for one goal, a group or a whole kind; all these requests end in AfterComplete, which
 * takes the goals anew, shows the items and refreshes the open tab. The lists for the chosen
 * fighter, enemy or skill are sorted again at each reading, so they follow the selection.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Book;

// The goals of the book, and what they bring.
public sealed partial class BookManager
{
    public void OnClickUnitKindRewardBox() => CompleteBooks(KIND_UNIT_SOUL_RANK);

    public void OnClickEnemyKindRewardBox() => CompleteBooks(KIND_ENEMY);

    public void OnClickSkillKindRewardBox() => CompleteBooks(KIND_SEEN_SKILL);

    public void OnClickRewardReceiveButton(string achievementCode) => Complete(achievementCode);

    /// <summary>Takes all that waits with an enemy or a skill.</summary>
    public void OnClickRewardGroupReceiveButton(int kind, string kindCode) =>
        CompleteGroup(MasterVO.Instance.achievement_masters.First(goal => goal.kind == kind && goal.kind_code == kindCode).group_code);

    /// <summary>
    /// One request covers the whole group; the answer names the goals that were completed, and only
    /// these are counted and shown.
    /// </summary>
    public void CompleteGroup(string groupCode) =>
        App.proxy.achievementProxy.CompleteGroup(groupCode, (completed, _) => AfterComplete(completed));

    [Bound]
    private BookRewardBox _unitRewardBox = null!,
        _enemyRewardBox = null!,
        _skillRewardBox = null!;

    private List<AchievementMasterVO> achievementList = [];

    /// <summary>The book's goals by kind and by whom they are about: a fighter's code, or the group of an enemy or a skill.</summary>
    private ILookup<(int Kind, string Code), AchievementMasterVO> goals = null!;

    /// <summary>
    /// A fighter's goals carry a number as text in kind_code. It is parsed for sorting, as "10"
    /// would otherwise come before "9"; text that is no number throws.
    /// </summary>
    private List<AchievementMasterVO> selectedUnitAchieveList =>
        [
            .. goals[(KIND_UNIT_SOUL_RANK, _unitScrollRect.selectedUnitCode)]
                .OrderBy(static goal => int.Parse(goal.kind_code, CultureInfo.InvariantCulture)),
        ];

    private List<AchievementMasterVO> selectedEnemyAchieveList => ByAmount(KIND_ENEMY, _enemyScrollRect.selectedEnemyCode);

    private List<AchievementMasterVO> selectedSkillAchieveList => ByAmount(KIND_SEEN_SKILL, _skillScrollRect.selectedSkillCode);

    /// <summary>
    /// Expects the code of a single enemy or skill and turns it into its group, because the lookup
    /// is keyed by group. A group without goals gives an empty list.
    /// </summary>
    private List<AchievementMasterVO> ByAmount(int kind, string code) =>
        [.. goals[(kind, GroupOf(kind, code))].OrderBy(static goal => goal.kind_amount)];

    private void TakeGoals()
    {
        achievementList = bookAchievements;
        // Fighters are keyed by unit_code, since their kind_code holds the number they are sorted
        // by and doesn't say whom the goal is about.
        goals = achievementList.ToLookup(static goal => (goal.kind, goal.kind == KIND_UNIT_SOUL_RANK ? goal.unit_code : goal.kind_code));
        _unitRewardBox.Show(CountWaiting(KIND_UNIT_SOUL_RANK));
        _enemyRewardBox.Show(CountWaiting(KIND_ENEMY));
        _skillRewardBox.Show(CountWaiting(KIND_SEEN_SKILL));
    }

    private int CountWaiting(int kind) => achievementList.Count(goal => goal.kind == kind && IsWaiting(goal));

    private static bool IsWaiting(AchievementMasterVO goal) => goal.status == (int)AchievementVO.STATUS.ACHIEVED;

    /// <summary>
    /// Takes the code just as the lookup has it, so a group for enemies and skills. An unknown one
    /// gives 0, as a lookup answers a missing key with an empty sequence.
    /// </summary>
    private int GetStockRewardNum(int kind, string code) => goals[(kind, code)].Count(IsWaiting);

    /// <summary>As in "12/50"; empty when there is nothing left to reach.</summary>
    private string GetCurrentRewardNum(int kind, string code) =>
        goals[(kind, code)]
            .OrderBy(static goal => goal.kind_amount)
            .FirstOrDefault(static goal => goal.status == (int)AchievementVO.STATUS.UNACHIEVED)
            is { } next
            ? $"{next.current_kind_amount}/{next.kind_amount}"
            : "";

    /// <summary>
    /// Needs a known code, and a goal that has the player's achievement attached.
    /// </summary>
    public void Complete(string achievementCode)
    {
        var goal = MasterVO.Instance.AchievementMasterDic[achievementCode];
        App.proxy.achievementProxy.Complete(goal.achievement!, _ => AfterComplete([goal]));
    }

    private void CompleteBooks(int kind) => App.proxy.achievementProxy.CompleteBooks(kind, (completed, _) => AfterComplete(completed));

    private void AfterComplete(List<AchievementMasterVO> completed)
    {
        // Done before the check below, because the badges belong to the whole app and must be
        // right even when the book has been closed.
        App.core.badgeVO?.UpdateAchievement();
        if (this == null)
            return;
        // Must precede Refresh, or the cells would still offer the rewards just taken.
        TakeGoals();
        var items = ItemVO.AddUp(
            completed
                .SelectMany(static goal => goal.reward_item_masters)
                .Select(static reward => new ItemVO(reward.item_code, reward.amount))
        );
        // The number counts goals, not items: one goal that brings three items is reported as 1.
        DialogManager.Open(GetItemDialog.Build(items, $"{completed.Count}件の図鑑の報酬をうけとりました"));
        Refresh();
    }
}
