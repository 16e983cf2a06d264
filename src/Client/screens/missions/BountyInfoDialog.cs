/*
 * Shows one target of a bounty with its kill count, and lists the quests where that enemy is met.
 * Initialize fills everything once and adds a list item for each quest without removing earlier
 * ones, so each dialog is initialized a single time. UpdateKillCount is also called alone, after
 * battles, and touches nothing but the count.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home.Achievement;

/// <summary>Somebody who is wanted, and the quests in which he can be met.</summary>
public sealed class BountyInfoDialog : DialogBase
{
    /// <param name="index">Which of the bounty's targets.</param>
    /// <param name="onClickQuest">Gets the code of a quest that can be entered.</param>
    public void Initialize(int index, BountyVO bounty, Action<string> onClickQuest)
    {
        var target = bounty.master.bountyKindDatas[index];
        var enemy = MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == target.code);
        _enemyIcon.Set(enemy);
        _enemyNameText.Text = enemy.name;
        _requireKillCount.Text = target.count.ToString();
        UpdateKillCount(index, bounty);
        // Found by name_group, not by the single enemy row, so the quests fit the whole group. An
        // empty list shows the text instead.
        var quests = QuestMasterVO.WhereMet(enemy.name_group);
        _nonQuestText.Active = quests.Count == 0;
        foreach (var quest in quests)
            Dialogs.New<BountyQuestListItem>(_questListParent).Initialize(quest.code, onClickQuest);
    }

    public void UpdateKillCount(int index, BountyVO bounty)
    {
        int count = bounty.counts[index];
        _killCount.Text = count.ToString();
        // With 5 wanted, 4 is drawn in the colour for missing and 5 in black; more than 5 stays
        // black.
        _killCount.Colour = count < bounty.master.bountyKindDatas[index].count ? missing : Colour.Black;
    }

    private static readonly Colour missing = new(0.18f, 0.45f, 0.66f);

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private Label _enemyNameText = null!,
        _killCount = null!,
        _requireKillCount = null!;

    [Bound]
    private Node _questListParent = null!,
        _nonQuestText = null!;
}
