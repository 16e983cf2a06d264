/*
 * Draws one quest of a contest as a table row. The generic base fills the name, rank, points,
 * enemy icon and tick from a battle, while the subclass decides what counts as won and which
 * background to use. UpdateContent also keeps the row's data, which OnClickQuestList later hands
 * to the scene manager to open the quest.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.ScoreAttack;

/// <summary>How a quest of the contest looks in a list: who waits there, for whom it is, and what it is worth.</summary>
public abstract class ScoreQuestRow<T> : TableViewCell<T>
{
    /// <param name="isCleared">The player has won it.</param>
    protected void Show(ScoreAttackBattleMasterVO battle, bool isCleared)
    {
        var quest = battle.GetQuestMasterVO!;
        _nameText.Text = quest.name;
        _difficultyText.Text = $"{quest.recommended_rank}";
        _clearPointText.Text = $"{battle.clear_point:#,0}";
        _clearCheckIconObj.Active = isCleared;
        // The first enemy stands for the whole quest; a quest without enemies gives null.
        enemyUnitMasterVO = quest.enemyUnitMasters?.FirstOrDefault();
        // Set both ways on every call, so icons hidden for one quest come back when the row shows
        // another.
        _enemyIconRawImage.Node.Active = _attrIcon.Node.Active = enemyUnitMasterVO is not null;
        if (enemyUnitMasterVO is null)
            return;
        _enemyIconRawImage.ShowWhenLoaded(enemyUnitMasterVO.icon_path);
        _attrIcon.Set(enemyUnitMasterVO.attribute_kind);
    }

    [Bound]
    private Label _nameText = null!,
        _difficultyText = null!,
        _clearPointText = null!;

    [Bound]
    private Image _enemyIconRawImage = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    [Bound]
    private Node _clearCheckIconObj = null!;

    /// <summary>The greatest who waits there.</summary>
    private EnemyUnitMasterVO? enemyUnitMasterVO;
}

public sealed class ScoreAttackQuestListItem : ScoreQuestRow<ScoreAttackQuestListItemData>
{
    public override void UpdateContent(ScoreAttackQuestListItemData itemData)
    {
        data = itemData;
        var battle = itemData.scoreAttackBattleMasterVO;
        int reached = App.core.playerVO.score_attack_member.max_difficulty;
        // Quests count as won up to the highest difficulty reached: with 3 reached, difficulty 3
        // is ticked, 4 gets the picture for the next quest, and 5 the usual one.
        Show(battle, reached >= battle.difficulty);
        Get<Image>()!.Picture = battle.difficulty == reached + 1 ? _nextPicture : _usualPicture;
    }

    /// <summary>
    /// Needs a ScoreAttackSceneManager above the row in the tree, and UpdateContent must have run
    /// first to set data.
    /// </summary>
    public void OnClickQuestList() => Node.GetAbove<ScoreAttackSceneManager>()!.ShowQuest(data.scoreAttackBattleMasterVO);

    /// <summary>The quest that comes next stands out.</summary>
    [Bound]
    private Picture _nextPicture = null!,
        _usualPicture = null!;

    private ScoreAttackQuestListItemData data = null!;
}
