using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.GachaResult;
using Scenes.Shared;
using Scenes.Unit;
using Scenes.Unit.Grade;
using Scenes.Unit.Memory;
using KIND = Orvane.VO.VoiceMasterVO.KIND_ENUM;

namespace Orvane.SceneController;

// What is seen when somebody has grown, and the way back to the page on which he did.
public sealed partial class UnitSceneController
{
    private const float beforeResult = 0.2f;

    /// <summary>At this one he has words of his own, but no scene.</summary>
    private const int gradeOfConfidence = 18;

    private static readonly SEData heartWaitSE = new();
    private static readonly SEData heartSE = new();
    private static readonly SEData heartUpSE = new();

    /// <summary>A present is on its way to him.</summary>
    [Bound]
    private Animator _giftAnim = null!;

    /// <summary>Says over everything what he has to say at special grades.</summary>
    [Bound]
    private UnitMessage _unitMessage = null!;

    private GradeBonusInfoDialog? gradeBonusInfoDialog;

    /// <summary>A request has failed, and the player has read why: whatever was raised on trust goes back.</summary>
    public override void GoOnAfterFailure()
    {
        CanvasModal.Instance.Hide();
        SceneLoader.Instance.HideHTTPConnectionModal(false);
        GradeUPSDRefresh();
        ShowClothes(unitVO.break_num);
        if (IsGrowing)
            ShowGrowth();
        _lessons.ResumeLesson();
    }

    private void OnLevelUp(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice)
    {
        int from = ((UnitLevelAttributeMasterVO)before).level;
        ShowResult(
            new("レベルアップ", "Lv.", from, unit.job_level, _statusGroup.Values, unit.statusVO, VoiceOf(KIND.LEVEL_UP))
            {
                OldSoul = unit.enhancement_code,
                OldCost = unit.cost,
            },
            _lessons.TutorialPowerUp2
        );
    }

    private void OnEnhance(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice, bool rankup)
    {
        _menuUnitChip.UpdateBaseImage(unit);
        _giftUnitChip.UpdateBaseImage(unit);
        _weaponSetGroup.SetData(unit);
        int from = ((EnhancementAttributeMasterVO)before).level;
        string oldSoul = MasterVO.Instance.enhancement_masters.Find(row => row.unit_code == unit.unit_code && row.level == from)?.code
            ?? "";
        ShowResult(
            new("魂ランク", "段", from, unit.enhancement_level, _statusGroup.Values, unit.statusVO, VoiceOf(KIND.SOUL_UP) ?? voice)
            {
                OldSoul = oldSoul,
                OldCost = unit.cost,
            },
            () =>
            {
                _enhancemenGroup.SetData(unit, isSoulRankUp: true);
                AfterPanels(() => StartRoutine(After(rankup ? _enhancemenGroup.RankUpAnim(unit) : 0, _enhancemenGroup.SetSoulRankData)));
                _lessons.TutorialEnhancement2();
            }
        );
    }

    /// <summary>Puts a figure of its own beside the present, which takes it: no touch can disturb that one.</summary>
    private void GradeUPSDSet()
    {
        _menuUnitChip.Node.Active = false;
        _giftUnitChip.Node.Active = true;
    }

    private void GradeUPSDRefresh()
    {
        _giftUnitChip.Node.Active = false;
        _menuUnitChip.Node.Active = true;
        _menuUnitChip.Refresh();
    }

    private void OnGradePointUp(List<string> presentItemCodes, bool isCancel)
    {
        if (isCancel)
        {
            GradeUPSDRefresh();
            SceneLoader.Instance.HideHTTPConnectionModal(false);
        }
        else
        {
            StartRoutine(GivePresent());
        }
    }

    /// <summary>The present flies to him, and he is glad of it. A tap hurries each step.</summary>
    private IEnumerator<Wait> GivePresent()
    {
        SceneLoader.Instance.HideHTTPConnectionModal(false);
        if (VoiceOf(KIND.GIFT) is { number.Length: > 0 } voice)
            PlayVoice(voice);
        bool isHurried = false;
        CanvasModal.Instance.Show(this, () => isHurried = true);
        // It comes from the panel, which lies on his other side beside the books.
        _giftAnim.Node.Scale = new(isDetail ? -1 : 1, 1);
        _giftAnim.Play("Gift_FlickIn");
        yield return Wait.Until(() => isHurried || _giftAnim.IsFinished);
        _gradeGroup.LoveLevelPointUp();
        _giftAnim.Play("Gift_FlickStay");
        _giftUnitChip.OnTakePresent();
        yield return StartRoutine(Pause(0.667f));
        _menuUnitInfo.loveLevelGauge.Set(unitVO.grade, unitVO.grade_exp + 1, unitVO.unitGradeMaster!.required_exp);
        SoundManager.Instance.PlaySE(heartUpSE);
        yield return StartRoutine(Pause(0.667f));
        CanvasModal.Instance.Hide();
        GradeUPSDRefresh();
        _gradeGroup.OnClickMaxPointEffect();

        IEnumerator<Wait> Pause(float seconds)
        {
            double until = Stage.Clock.Game + seconds;
            yield return Wait.Until(() => isHurried || Stage.Clock.Game >= until);
        }
    }

    private void OnGradeLevelUp(StatusVO before, StatusVO after, UnitVO unit, VoiceMasterVO? voice) =>
        StartRoutine(ShowGradeUp((UnitGradeAttributeMasterVO)before, (UnitGradeAttributeMasterVO)after, unit));

    private IEnumerator<Wait> ShowGradeUp(UnitGradeAttributeMasterVO before, UnitGradeAttributeMasterVO after, UnitVO unit)
    {
        SoundManager.Instance.PlaySE(heartWaitSE);
        yield return Wait.Seconds(1);
        SoundManager.Instance.PlaySE(heartSE);
        _menuUnitInfo.loveLevelGauge.Set(unit);
        yield return Wait.Seconds(0.833f);
        // Several steps at once bring what each of them would have brought.
        int[] grades = [.. Enumerable.Range(before.level + 1, after.level - before.level)];
        var line = VoiceOf(grades.Contains(gradeOfConfidence) ? KIND.GRADE_UP_LV18 : KIND.GRADE_UP);
        var step = new GrowthStep("親愛度", "♡", before.level, after.level, _statusGroup.Values, unit.statusVO, line)
        {
            OldSoul = unit.enhancement_code,
            OldCost = UnitVO.CalcCost(unit.unit_code, before.level),
            HasWords = !unit.isLimitGrade,
            HasNewVoice = grades.Any(grade => GradeBonus.HasHomeVoice(unit.unit_code, grade)),
            Stories = [.. grades.Select(grade => GradeBonus.StoryOf(unit.unit_code, grade)).OfType<PlayStoryMasterVO>()],
            Rewards = unit.unitMaster.RewardsBetween(before.level, after.level),
        };
        ShowSpecialGrade(after, () => ShowResult(step, () => _lessons.TutorialGiftDragFinishCallback(next: true)));
    }

    /// <summary>Some grades have something of their own: a memory, or words with which he bursts a seam.</summary>
    private void ShowSpecialGrade(UnitGradeAttributeMasterVO grade, Action next)
    {
        Action memory = grade.haveMemoryIllustration ? () => CreateMemoryStoryMessage(grade, next) : next;
        bool bursts = GradeBonus.BreakAt(grade.level, unitVO.unitMaster.burst_break_count) > 0;
        if (bursts || (MessageKindOf(grade.level) is not null && !grade.haveMemoryIllustration))
            ShowUnitMessage(memory, grade.level);
        else
            memory();
    }

    private void CreateMemoryStoryMessage(UnitGradeAttributeMasterVO row, Action callback)
    {
        CanvasModal.Instance.Hide();
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        Dialogs.New<MemoryStoryMessage>(_memoryParent).Initialize(row.GetMemoryMaster, row.isBBMemoryIllustration, callback);
        _memoryStoryButton.Interactable = true;
        _memoryStoryLockIcon.Active = false;
    }

    /// <summary>Shows what has risen, and then the page again on which it did.</summary>
    private void ShowResult(GrowthStep step, Action afterShow)
    {
        // The player may have left while the server was asked.
        if (this != null)
            StartRoutine(ShowStatusDiffOp(step, afterShow));
    }

    private IEnumerator<Wait> ShowStatusDiffOp(GrowthStep step, Action afterShow)
    {
        CanvasModal.Instance.Show(this);
        _unitListWindow.Show();
        _badges.UpdateShow(unitVO);
        _menuUnitInfo.Set(unitVO);
        UpdateStoryButtonBatch(Stories);
        yield return Wait.Seconds(beforeResult);
        // The request's veil lingers a moment; nothing dims the result.
        SceneLoader.Instance.HideHTTPConnectionModal();
        GrowthResult.Show(unitVO, step, () =>
        {
            CanvasModal.Instance.Hide();
            _statusGroup.SetData(unitVO);
            ShowGrowth();
            afterShow();
        });
    }

    /// <summary>What he says at that grade; null at most of them.</summary>
    private static KIND? MessageKindOf(int grade) =>
        grade switch
        {
            3 => KIND.GRADE_UP_LV3,
            5 => KIND.GRADE_UP_LV5,
            7 => KIND.GRADE_UP_LV7,
            10 => KIND.GRADE_UP_LV10,
            25 => KIND.GRADE_UP_LV25,
            30 => KIND.GRADE_UP_LV30,
            _ => null,
        };

    /// <param name="action">Goes on from there; without it the list of grades comes back.</param>
    private void ShowUnitMessage(Action? action, int grade)
    {
        var (unit, master) = (unitVO, unitVO.unitMaster);
        int burstBreak = GradeBonus.BreakAt(grade, master.burst_break_count);
        string picture = master.FaceSceneImagePathForMultiBreak(burstBreak > 0 ? burstBreak : unit.break_num);
        string before = master.FaceSceneImagePathForMultiBreak(Math.Max(0, burstBreak - 1));
        var voice = MessageKindOf(grade) is { } kind ? VoiceOf(kind) : null;
        // Both portraits are there before it begins: a seam that bursts does not wait.
        SceneLoader.Instance.LoadAssetBundlesAsync([picture, before], loaded =>
        {
            if (this == null)
                return;
            CanvasModal.Instance.Hide();
            _unitMessage.Show(
                master,
                isGacha: false,
                loaded.GetValueOrDefault(picture) as FigureSheet,
                GoOn,
                burstBreak > 0 ? loaded.GetValueOrDefault(before) as FigureSheet : null,
                voice,
                burstBreak
            );
        });

        void GoOn()
        {
            if (action is null)
            {
                ReopenBonusInfoDialog();
                return;
            }
            if (burstBreak > 0)
            {
                BreakLockUpdate(isFirstBreak: true);
                ChangeSpecifiedUnitVersion(burstBreak);
            }
            action();
        }
    }

    private void OnClickBonusInfoButton()
    {
        if (gradeBonusInfoDialog != null)
            gradeBonusInfoDialog.Node.Destroy();
        gradeBonusInfoDialog = Dialogs.New<GradeBonusInfoDialog>();
        gradeBonusInfoDialog.Initialize(unitVO.grade, unitVO.unitMaster.unit_grade_attribute_group_code, unitVO.unit_code, grade =>
            ShowUnitMessage(null, grade)
        );
        DialogManager.Open(gradeBonusInfoDialog, createFirstModal: true);
    }

    private void ReopenBonusInfoDialog()
    {
        CanvasModal.Instance.Hide();
        if (gradeBonusInfoDialog != null)
            DialogManager.Open(gradeBonusInfoDialog, createFirstModal: true);
    }

    private VoiceMasterVO? VoiceOf(KIND kind) => VoiceManager.PickVoice((int)kind, unitVO.unit_code);

    private void PlayVoice(VoiceMasterVO voice)
    {
        Remember(cachedVoicePaths, voice.voice_path);
        SoundManager.Instance.PlayVoice(voice.voice_path);
    }
}
