using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;

namespace Scenes.Book;

/// <summary>Where a kind of enemy can be met.</summary>
public sealed class QuestListDialog : DialogBase
{
    /// <param name="onClickListItem">Gets the code of a quest that can be entered.</param>
    public void Initialize(EnemyUnitMasterVO enemyMaster, int killCount, Action<string> onClickListItem)
    {
        _enemyIcon.Set(enemyMaster);
        _enemyNameText.Text = enemyMaster.name;
        UpdateKillCount(killCount);
        var quests = QuestMasterVO.WhereMet(enemyMaster.name_group);
        _nonQuestText.Active = quests.Count == 0;
        foreach (var quest in quests)
            Dialogs.New<BountyQuestListItem>(_questListParent).Initialize(quest.code, onClickListItem);
    }

    public void UpdateKillCount(int count) => _killCount.Text = count.ToString();

    /// <summary>The player does not go there after all: a later battle leads back to where it began.</summary>
    public override Action onClickModal =>
        () =>
        {
            App.core.returnEnemyCodeFromBattle = "";
            ClickModalClose();
        };

    public void OnClickCloseButton() => onClickModal();

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private Label _enemyNameText = null!,
        _killCount = null!;

    [Bound]
    private Node _questListParent = null!,
        _nonQuestText = null!;
}
