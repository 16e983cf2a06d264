/*
 * Lists the quests of one score attack term in a dialog. Initialize keeps the callback, builds the
 * rows and sets the event's background. Each row gets its battle, the callback and Close, so that
 * a tap can report the choice and shut the dialog.
 */
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.SpecialScoreAttack;

/// <summary>What can be fought in the contest of few words. It slides in from the right.</summary>
public sealed class SpecialScoreAttackQuestListDialog : DialogBase
{
    /// <param name="callBack">Gets the quest that the player has chosen.</param>
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO, Action<ScoreAttackBattleMasterVO> callBack)
    {
        // Must be set before CreateQuestList, which copies it into each row.
        initCallback = callBack;
        CreateQuestList(scoreAttackTermMasterVO.code);
        var gift = MasterVO.Instance.event_masters.Find(row => row.score_attack_code == scoreAttackTermMasterVO.score_attack_code);
        // When no picture is found, the background stays as it is.
        if (SpecialScoreAttackAssets.Instance.Find<Picture>(gift?.questListBgPath) is { } ground)
            _questListBgRawImage.Picture = ground;
    }

    public void CreateQuestList(string termCode)
    {
        _scoreAttackQuestListScrollView.Initialize([
            .. MasterVO
                .Instance.score_attack_battle_masters.Where(row => row.score_attack_term_code == termCode)
                .Select(battle => new SpecialScoreAttackQuestListItemData
                {
                    scoreAttackBattleMasterVO = battle,
                    onInit = initCallback,
                    onTap = Close,
                }),
        ]);
        _scoreAttackQuestListScrollView.SetFirstPosition(1);
    }

    protected override string InAnimName => "dialog_in_right";

    protected override string OutAnimName => "dialog_out_right";

    [Bound]
    private SpecialScoreAttackQuestListScrollView _scoreAttackQuestListScrollView = null!;

    [Bound]
    private Image _questListBgRawImage = null!;

    private Action<ScoreAttackBattleMasterVO>? initCallback;
}

/// <summary>
/// Turns a row number into a scroll offset: with rows 120 high, 1 gives 0 and 3 gives 240. Numbers
/// below 1 would give a negative offset and are held at 0.
/// </summary>
public sealed class SpecialScoreAttackQuestListScrollView : TableViewController<SpecialScoreAttackQuestListItemData>
{
    /// <summary>Shows the list from one row on; 1 is the first.</summary>
    public void SetFirstPosition(int num) => setFirstVerticalPosition(Math.Max(0, GetCellHeightAtIndex(0) * (num - 1)));
}
