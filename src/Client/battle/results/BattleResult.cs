using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle;

/// <summary>
/// The window after a won battle: an open book. What it shows depends on the quest; then its missions, and a way back that is taken once.
/// </summary>
public sealed partial class BattleResult : ResultWindow
{
    /// <summary>The page that the window has reached.</summary>
    public enum STATE
    {
        IN_BATTLE_RESULT = 0,
        IN_MISSION = 1,
        MISSION_ACHIEVE = 2,

        /// <summary>The missions are there to be read.</summary>
        END_MISSION = 3,
        SHOW_ITEM_AND_EXP = 4,
    }

    /// <summary>The step that a body has reached.</summary>
    public enum ANIMATIONSTATE
    {
        NONE = 0,
        TREASURE_DROP = 1,
        DROP_ITEM_SHOWING = 2,
        END_SHOW_ITEM = 3,
        PARTY_UNITS_IN = 4,
        EXP_UP = 5,
        END_EXP = 6,
        FIRSTREWARD_END = 7,
        EVENTREWARD_END = 8,
        COUNTUP_TEXT = 9,
        CURRENT_TOTAL_DAMAGE_END = 10,
        RECORD_TOTAL_DAMAGE_END = 11,
        DRAW_SCORE = 12,
        DRAW_FIANL_SCORE = 13,
        ALL_END = 14,
    }

    /// <summary>What was found, for the room that may open after a raid.</summary>
    public List<string> dropItemListCode { get; } = [];

    /// <param name="autoClose">Goes on by itself until the first tap.</param>
    public void Show(bool autoClose)
    {
        isAutomatic = autoClose;
        Node.Active = true;
        Orvane.Core.SoundManager.Instance.PlaySE(BattleSEAsset.Instance.battleFinish);
        StartRoutine(Pages());
    }

    /// <summary>Shows or hides what stands below the pages. Nothing calls it: the report stays within reach.</summary>
    public void SetActiveFooter(bool active)
    {
        _reportButtonGO.Active = active && result.battleReportVO is not null;
        _timeText.Node.Active = active;
    }

    /// <summary>The chest opens once more, whatever the page. Nothing calls it.</summary>
    public void ShowDropAnim() => StartRoutine(_dropItemAndExpResult.ShowDropAnim());

    protected override void Turn()
    {
        // Rewards that run already go on turning by themselves.
        isAutomatic = false;
        if (state == STATE.END_MISSION)
            state = STATE.SHOW_ITEM_AND_EXP;
        else if (state == STATE.SHOW_ITEM_AND_EXP)
            base.Turn();
    }

    public override void OnClickReportButton()
    {
        isAutomatic = false;
        base.OnClickReportButton();
    }

    [Bound]
    private Animator _battleResultInAnim = null!;

    [Bound]
    private ResultSum _gainMoneyText = null!;

    [Bound]
    private ResultSum _gainExpText = null!;

    [Bound]
    private ResultSum _timeText = null!;

    [Bound]
    private MissionResult _missionResult = null!;

    [Bound]
    private DropItemAndExpResult _dropItemAndExpResult = null!;

    [Bound]
    private DamageRankingResult _damageRankingResult = null!;

    [Bound]
    private ScoreAttackBattleResult _scoreAttackBattleResult = null!;

    [Bound]
    private SpecialScoreAttackBattleResult _spScoreAttackBattleResult = null!;

    [Bound]
    private Node _reportButtonGO = null!;

    private bool isAutomatic;
    private STATE state;

    private IEnumerator<Wait> Pages()
    {
        state = STATE.IN_BATTLE_RESULT;
        _battleResultInAnim.Play("result_victory_show_btn");
        yield return Wait.Seconds(_battleResultInAnim.Length);
        if (result.questResultVO is { questMaster.hasMission: true } quest)
        {
            state = STATE.MISSION_ACHIEVE;
            _missionResult.Show();
            _missionResult.Initialize(quest);
            yield return StartRoutine(_missionResult.AchieveAnimOperation());
            state = STATE.END_MISSION;
            yield return Wait.Until(() => isAutomatic || state != STATE.END_MISSION);
            _missionResult.Node.Active = false;
        }
        state = STATE.SHOW_ITEM_AND_EXP;
        body.autoClose = isAutomatic;
        body.Begin();
        yield return Wait.Until(() => body.state == ANIMATIONSTATE.ALL_END && (isAutomatic || body.IsRead));
        Leave();
    }
}
