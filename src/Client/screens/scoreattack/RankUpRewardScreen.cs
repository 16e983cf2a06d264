/*
 * Shows the class a player holds after a term, the items it brings and a unit's words on it.
 * Initialize must run first, because the spoken line and the portrait depend on the classes it
 * stores. _unitVO has to be set before ShowScreen, which hides the voice and lets SetUnit bring
 * portrait and line. A tap closes the screen and hands over to the caller's action.
 */
using Orvane.Battle;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared.Icon;
using REWARD_TYPE = Orvane.VO.ScoreAttackGradeRewardItemMasterVO.REWARD_TYPE;

namespace Scenes.ScoreAttack;

/// <summary>What the end of a term brings, and what somebody from home says to it.</summary>
public sealed class RankUpRewardScreen : Component
{
    /// <summary>Who has a word on it.</summary>
    public UnitVO? _unitVO { get; set; }

    public void Initialize(List<ScoreAttackGradeMasterVO> gradeMasterVOs, ScoreAttackLoginRsultVO result, Action? onClickChangeScreen)
    {
        this.gradeMasterVOs = gradeMasterVOs;
        (fromGrade, toGrade, coinNum) = (result.from, result.to, result.coin_num);
        this.onClickChangeScreen = onClickChangeScreen;
        _afterGradeImage.Show(toGrade);
        _resultText.Text = toGrade == fromGrade ? $"CLASS {toGrade}のままです" : $"CLASS {toGrade}になりました";
        // Exactly one of the two is visible: the note for no coins at 0 or below, the score from 1
        // on.
        _nonScoreTextObj.Active = coinNum < 1;
        _score.Active = coinNum > 0;
        // If the masters have no row for the new class, grade is null and both loops below run
        // over an empty list.
        var grade = gradeMasterVOs.Find(row => row.grade == toGrade);
        foreach (var reward in grade?.GetSelectTypeReward((int)REWARD_TYPE.KEEP) ?? [])
            CreateItemIcon(reward.item_code, reward.item_num, _keepRewardItemParent);
        // The coins were earned in the term that has ended, so their item is taken from that term
        // and not from the open one. Without an open term there is no icon.
        if (coinNum > 0 && PreviousTerm is { } term)
            CreateItemIcon(term.coin_item_code, coinNum, _scoreRewardItemParent);
        foreach (var reward in grade?.GetSelectTypeReward((int)REWARD_TYPE.LOG_IN) ?? [])
            CreateItemIcon(reward.item_code, reward.item_num, _loginRewardItemParent);
    }

    /// <summary>Nobody speaks before he stands there.</summary>
    public void ShowScreen()
    {
        _voice.Active = false;
        SetUnit();
    }

    public void SetUnit()
    {
        // With no unit the voice stays hidden, as ShowScreen left it.
        if (_unitVO is not { } unit)
            return;
        // Keeping the class counts as good news too; only a fall shows the other face.
        _portrait.Show(unit, isGlad: toGrade >= fromGrade);
        SetVoiceText(unit);
    }

    /// <summary>Who has no word of his own for it says what he says to other promotions, victories and defeats.</summary>
    public void SetVoiceText(UnitVO unit)
    {
        // DefaultIfEmpty keeps Max from throwing on an empty list and gives 0. The result matters
        // only when the class was kept, since rise and fall are tested first.
        bool isTop = toGrade == gradeMasterVOs.Select(static row => row.grade).DefaultIfEmpty().Max();
        var (situation, similar) =
            toGrade > fromGrade ? (VoiceMasterVO.KIND_ENUM.SCORE_ATTACK_GRADE_UP, VoiceMasterVO.KIND_ENUM.RANK_UP)
            : toGrade < fromGrade ? (VoiceMasterVO.KIND_ENUM.SCORE_ATTACK_GRADE_DOWN, VoiceMasterVO.KIND_ENUM.LOSE)
            : isTop ? (VoiceMasterVO.KIND_ENUM.SCORE_ATTACK_LAST_GRADE_KEEP, VoiceMasterVO.KIND_ENUM.WIN)
            : (VoiceMasterVO.KIND_ENUM.SCORE_ATTACK_GRADE_KEEP, VoiceMasterVO.KIND_ENUM.WIN);
        // The similar situation is looked up only when the first gives no line; if both give none,
        // the voice is hidden and its text emptied.
        var line = Pick(situation) ?? Pick(similar);
        _voice.Active = line is not null;
        _unitNameText.Text = unit.unitMaster.name;
        _unitVoiceText.Text = line?.message ?? "";

        VoiceMasterVO? Pick(VoiceMasterVO.KIND_ENUM kind) =>
            VoiceManager.PickVoice((int)kind, unit.unit_code, isSwitchBurstBreakVoice: unit.break_num > 0);
    }

    public void OnClick()
    {
        // The parent is switched off, not just this node, so whatever else hangs under it goes as
        // well.
        Node.Parent!.Active = false;
        var goOn = onClickChangeScreen;
        // Cleared before the call, so that the action runs once even if another tap arrives or the
        // action itself leads back here.
        onClickChangeScreen = null;
        goOn?.Invoke();
    }

    [Bound]
    private Node _keepRewardItemParent = null!,
        _scoreRewardItemParent = null!,
        _loginRewardItemParent = null!,
        _nonScoreTextObj = null!,
        _score = null!,
        _voice = null!;

    [Bound]
    private Label _resultText = null!,
        _unitNameText = null!,
        _unitVoiceText = null!;

    [Bound]
    private GradeBadge _afterGradeImage = null!;

    [Bound]
    private WinnerPortrait _portrait = null!;

    [Bound]
    private float _itemIconSize = 74;

    private List<ScoreAttackGradeMasterVO> gradeMasterVOs = [];
    private Action? onClickChangeScreen;
    private int fromGrade;
    private int toGrade;
    private int coinNum;

    /// <summary>Terms follow each other in a ring: before the first there was the last.</summary>
    private static ScoreAttackTermMasterVO? PreviousTerm
    {
        get
        {
            if (ScoreAttackTermMasterVO.OpenNormalTerm is not { } open)
                return null;
            var terms = MasterVO.Instance.score_attack_term_masters.FindAll(row => row.score_attack_code == open.score_attack_code);
            // With terms 1 to 3, open term 3 gives 2. Open term 1 finds no term 0 and takes the
            // highest, 3. A contest with a single term gets that same term.
            return terms.Find(row => row.term + 1 == open.term) ?? terms.MaxBy(static row => row.term);
        }
    }

    private void CreateItemIcon(string itemCode, int count, Node parent)
    {
        var icon = Dialogs.New<RewardItemIcon>(parent);
        icon.Initialize(itemCode, _itemIconSize, isCheck: false, count);
        icon.AddOpenItemDialogEvent(itemCode);
    }
}
