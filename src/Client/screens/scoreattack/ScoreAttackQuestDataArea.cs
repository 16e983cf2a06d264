/*
 * Shows the rule of a term and the list of its quests, scrolled to the one the player should fight
 * next. ScoreAttackQuestDataArea looks up the rule text and hands the term to
 * ScoreAttackQuestList, which picks the term's battles from the master data and fills the scroll
 * view. The list must be filled before it is scrolled, because the scroll position is worked out
 * from the height of its rows and content.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>What can be fought in a term, and by which rule.</summary>
public sealed class ScoreAttackQuestDataArea : Component
{
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO)
    {
        string group = scoreAttackTermMasterVO.tower_rule_choice_group_code;
        // A term without a group code has no rule, and neither has one whose code matches no row;
        // both show the fallback text.
        var rule = string.IsNullOrEmpty(group)
            ? null
            : MasterVO.Instance.tower_rule_choice_masters.Find(choice => choice.group_code == group);
        _ruleText.Text = rule?.rule_description ?? "なし";
        _scoreAttackQuestList.Initialize(scoreAttackTermMasterVO);
    }

    [Bound]
    private Label _ruleText = null!;

    [Bound]
    private ScoreAttackQuestList _scoreAttackQuestList = null!;
}

public sealed class ScoreAttackQuestList : Component
{
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO)
    {
        this.scoreAttackTermMasterVO = scoreAttackTermMasterVO;
        CreateQuestList();
    }

    public void CreateQuestList()
    {
        var battles = MasterVO.Instance.score_attack_battle_masters.FindAll(row =>
            row.score_attack_term_code == scoreAttackTermMasterVO.code
        );
        int reached = App.core.playerVO.score_attack_member.max_difficulty;
        _scoreAttackQuestListScrollView.Initialize(
            battles.ConvertAll(static battle => new ScoreAttackQuestListItemData { scoreAttackBattleMasterVO = battle })
        );
        // The easiest quest not yet won, or null when all are won, and then the list starts at the
        // top. With difficulties 1 to 4 in order and 2 reached, next is difficulty 3 at index 2,
        // so position 3.
        var next = battles.Where(battle => battle.difficulty > reached).MinBy(static battle => battle.difficulty);
        _scoreAttackQuestListScrollView.SetFirstPosition(next is null ? 1 : 1 + battles.IndexOf(next));
    }

    [Bound]
    private ScoreAttackQuestListScrollView _scoreAttackQuestListScrollView = null!;

    private ScoreAttackTermMasterVO scoreAttackTermMasterVO = null!;
}

public sealed class ScoreAttackQuestListItemData
{
    public required ScoreAttackBattleMasterVO scoreAttackBattleMasterVO;
}

/// <summary>
/// The offset is held between 0 and the last full view: rows of 100, content of 500 and a view of
/// 400 turn row 3 from 200 into 100. The inner Max keeps the upper limit from falling below 0 when
/// the content is shorter than the view, as Math.Clamp throws then.
/// </summary>
public sealed class ScoreAttackQuestListScrollView : TableViewController<ScoreAttackQuestListItemData>
{
    /// <summary>Shows the list from one row on, or its end; 1 is the first row.</summary>
    public void SetFirstPosition(int num) =>
        setFirstVerticalPosition(
            Math.Clamp(GetCellHeightAtIndex(0) * (num - 1), 0, Math.Max(0, CachedScrollRect.Content.Height - Node.Height))
        );
}
