using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;
using Scenes.Unit.Enhancement;
using Scenes.Unit.Grade;
using Scenes.Unit.LevelUp;
using Scenes.Unit.SkillSet;
using Scenes.Unit.UnitList;
using Scenes.Unit.WeaponSet;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Unit;

/// <summary>
/// What the first visits to the fighters' room teach: three lessons in a row on how to grow, later one on weapons and one on skills. Each ends with a
/// report, and whoever has left in the middle begins it again. None waits for something that the player can't do: what he lacks is only told.
/// </summary>
/// <remarks>The room tells what has happened in it (a level, a soul rank, a present, a skill); the lesson that waits for it goes on.</remarks>
public sealed class UnitLessons : Component
{
    /// <summary>A lesson is still to come, about a fighter whom the list must show.</summary>
    public static bool PlayTutorial =>
        !TutorialDatas.HasHad(KIND.UNIT_POWER_UP)
        || !TutorialDatas.HasHad(KIND.UNIT_ENHANCEMENT)
        || !TutorialDatas.HasHad(KIND.UNIT_GIFT)
        || TutorialDatas.HasHad(KIND.RAID) && !TutorialDatas.HasHad(KIND.UNIT_WEAPON);

    /// <summary>The quest that leads to it is won, and nobody has been taught yet.</summary>
    public static bool IsFirstToCome =>
        Playing == KIND.NONE
        && !TutorialDatas.HasHad(KIND.UNIT)
        && !UnitSceneController.IsClosedBy(TutorialDatas.TUTORIAL_UNIT_RELEASE_QUEST_CODE);

    /// <summary>The room stands: the first lesson that the player has not had begins.</summary>
    public void TutorialCheckAndStart()
    {
        TutorialPlayer.instance.tapLock.Active = false;
        Hand.TouchInvalid(false);
        if (IsFirstToCome)
            Playing = KIND.UNIT;
        if (Playing != KIND.UNIT)
            return;
        if (
            TutorialDatas.HasHad(KIND.UNIT_POWER_UP)
            && TutorialDatas.HasHad(KIND.UNIT_ENHANCEMENT)
            && TutorialDatas.HasHad(KIND.UNIT_GIFT)
            && TutorialDatas.HasHad(KIND.RAID)
            && !TutorialDatas.HasHad(KIND.UNIT_WEAPON)
        )
            StartRoutine(TutorialWeapon());
        else
            StartRoutine(NextLesson());
    }

    /// <summary>Somebody has risen a level, or can't: the rest of the lesson on levels is told.</summary>
    public void TutorialPowerUp2()
    {
        if (Playing == KIND.UNIT_POWER_UP)
            StartRoutine(EndLesson(KIND.UNIT_POWER_UP, Line(KIND.UNIT_POWER_UP, 2)));
    }

    /// <summary>Likewise for the soul rank.</summary>
    public void TutorialEnhancement2()
    {
        if (Playing == KIND.UNIT_ENHANCEMENT)
            StartRoutine(EndLesson(KIND.UNIT_ENHANCEMENT, Line(KIND.UNIT_ENHANCEMENT, 2)));
    }

    /// <summary>How to raise a soul, and then the player does it.</summary>
    public void TutorialEnhancement1()
    {
        if (Playing == KIND.UNIT_ENHANCEMENT)
            StartRoutine(LetEnhance());
    }

    /// <summary>How to give a present, and then the player does it.</summary>
    public void TutorialGift1()
    {
        if (Playing == KIND.UNIT_GIFT)
            StartRoutine(LetGive());
    }

    /// <param name="next">Somebody has been given a present; otherwise the player is asked again.</param>
    public void TutorialGiftDragFinishCallback(bool next)
    {
        if (next)
            TutorialGift2();
        else
            TutorialGift1();
    }

    /// <summary>Somebody has been given a present.</summary>
    public void TutorialGift2()
    {
        if (Playing == KIND.UNIT_GIFT)
            StartRoutine(EndLesson(KIND.UNIT_GIFT, Line(KIND.UNIT_GIFT, 2), Line(KIND.UNIT_GIFT, 3), Line(KIND.UNIT_GIFT, 4)));
    }

    /// <summary>A hand leads to the page of weapons. Nothing calls it; players are led to the page of values, where the same weapons stand.</summary>
    public void TutorialWeaponStart()
    {
        if (!TutorialDatas.HasHad(KIND.UNIT_WEAPON))
            StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.MENU.WEAPON)));
    }

    /// <summary>The page of weapons is open: whoever is being taught about them is led on.</summary>
    public void TutorialWeapon1()
    {
        if (Playing == KIND.UNIT_WEAPON && !TutorialDatas.HasHad(KIND.UNIT_WEAPON))
            StartRoutine(LetChangeWeapon());
    }

    /// <summary>The first time that skills are looked at, a book is given that raises all of them.</summary>
    public void TutorialSkill()
    {
        if (!TutorialDatas.HasHad(KIND.UNIT_SKILL) && Playing == KIND.NONE)
            StartRoutine(TeachSkills());
    }

    /// <summary>The book is being read: whoever left before the last words would be taught again, and pay with a book of his own.</summary>
    public void KeepForLastWords()
    {
        if (Playing == KIND.UNIT_SKILL)
            Hand.TouchInvalid(true, useText: false);
    }

    /// <summary>The book that the lesson gave has been read.</summary>
    public void TutorialSkill3()
    {
        if (Playing == KIND.UNIT_SKILL)
            StartRoutine(EndSkills());
    }

    /// <summary>What a lesson had asked for has failed: it ends with its last words, so that nobody stays in it.</summary>
    public void ResumeLesson()
    {
        Hand.TouchInvalid(false);
        TutorialPowerUp2();
        TutorialEnhancement2();
        SkipGift();
        LeaveBook();
    }

    /// <summary>Other lessons lead nobody here; one of this room that he has left in the middle begins again.</summary>
    protected override void OnCreated()
    {
        if (Playing != KIND.UNIT)
            Playing = KIND.NONE;
    }

    protected override void OnDestroyed() => TakeBookBack();

    /// <summary>The figure, where it can be held to pour.</summary>
    [Bound]
    private Node _injectionButtonImage = null!;

    [Bound]
    private Node _giftPlace = null!;

    /// <summary>Shows how he is carried.</summary>
    [Bound]
    private Animator _giftTutorialObj = null!;

    [Bound]
    private Node _carriedFigure = null!;

    [Bound]
    private UnitSceneController _room = null!;

    [Bound]
    private MainUnitListWindow _unitListWindow = null!;

    [Bound]
    private LevelUpGroup _levelUpGroup = null!;

    [Bound]
    private EnhancementGroup _enhancementGroup = null!;

    [Bound]
    private GradeGroup _gradeGroup = null!;

    [Bound]
    private WeaponSetGroup _weaponSetGroup = null!;

    [Bound]
    private SkillSetGroup _skillSetGroup = null!;

    [Bound]
    private MenuUnitChip _menuUnitChip = null!;

    private const float beforeHand = 0.5f;

    private const float beforeThirdTime = 0.1f;

    private const float smallLight = 60;

    /// <summary>It lies among the player's things, and nobody has read it yet.</summary>
    private bool hasBook;

    private static TutorialModalManager Hand => TutorialPlayer.instance.modal;

    private static KIND Playing
    {
        get => TutorialPlayer.instance.playingKind;
        set => TutorialPlayer.instance.playingKind = value;
    }

    private static string Line(KIND lesson, int number) => TutorialDatas.naviTextList[lesson][number];

    /// <summary>The first of the three that he has not had. After the last one the room is his.</summary>
    private IEnumerator<Wait> NextLesson()
    {
        if (!TutorialDatas.HasHad(KIND.UNIT_POWER_UP))
            return TutorialPowerUpStart();
        if (!TutorialDatas.HasHad(KIND.UNIT_ENHANCEMENT))
            return TutorialEnhancementStart();
        return TutorialDatas.HasHad(KIND.UNIT_GIFT) ? TutorialEnd() : TutorialGiftStart();
    }

    /// <summary>The lesson goes on about him, if there is such a one.</summary>
    private void Teach(UnitVO? pupil)
    {
        if (pupil is not null)
            _unitListWindow.OnClickUnitListItem(pupil);
    }

    private IEnumerator<Wait> TutorialPowerUpStart()
    {
        Playing = KIND.UNIT_POWER_UP;
        // Battles raise whoever fights as far as the player's rank allows; he is to see somebody grow.
        if (_room.Shown.job_level >= _room.Shown.max_level)
            Teach(App.core.unitVOs.Where(static unit => unit.job_level < unit.max_level).MaxBy(static unit => unit.rarity));
        yield return StartRoutine(OpenGrowthByHand());
        yield return StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.POWER_UP_MEMU.LEVEL_UP)));
        yield return StartRoutine(TutorialPowerUp1());
    }

    /// <summary>How to raise somebody, and then the player does it.</summary>
    private IEnumerator<Wait> TutorialPowerUp1()
    {
        yield return StartRoutine(Tell(Line(KIND.UNIT_POWER_UP, 1)));
        if (_levelUpGroup.CanPour)
            LetPour();
        else
            TutorialPowerUp2();
    }

    private void LetPour()
    {
        bool isPouring = false;
        _levelUpGroup.SetCallBackOnPointerUp(TutorialPowerUpInjectionCallback);
        Hand.Set(
            _injectionButtonImage,
            callbackOnPointerDown: _ =>
            {
                isPouring = true;
                _levelUpGroup.OnPointerDownInjectionButton();
            },
            callbackOnPointerUp: _ => LetGo(),
            callbackOnPointerUpFalse: _ => LetGo()
        );

        void LetGo()
        {
            // A tap beside him is no answer.
            if (!isPouring)
                return;
            Hand.CleanFromOutside();
            _levelUpGroup.OnPointerUpInjectionButton();
        }
    }

    /// <summary>
    /// Asks the player to press again if he let go without a level. Where none can be had, the lesson goes on; after a level it does so when the
    /// result has been seen.
    /// </summary>
    private void TutorialPowerUpInjectionCallback(int levelDiff)
    {
        if (Playing != KIND.UNIT_POWER_UP || levelDiff > 0)
            return;
        if (levelDiff < 0)
            TutorialPowerUp2();
        else
            StartRoutine(TutorialPowerUp1());
    }

    private IEnumerator<Wait> TutorialEnhancementStart()
    {
        Playing = KIND.UNIT_ENHANCEMENT;
        Teach(UnitVO.FindByCode(TutorialDatas.TUTORIAL_UNIT_CODE));
        yield return StartRoutine(OpenGrowthByHand());
        yield return StartRoutine(Tell(Line(KIND.UNIT_ENHANCEMENT, 0)));
        yield return StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.POWER_UP_MEMU.ENHANCEMENT)));
        TutorialEnhancement1();
    }

    private IEnumerator<Wait> LetEnhance()
    {
        yield return StartRoutine(Tell(Line(KIND.UNIT_ENHANCEMENT, 1)));
        if (_enhancementGroup.EnhanceButton.Interactable)
            Hand.PointAt(_enhancementGroup.EnhanceButton);
        else
            TutorialEnhancement2();
    }

    private IEnumerator<Wait> TutorialGiftStart()
    {
        Playing = KIND.UNIT_GIFT;
        yield return StartRoutine(OpenGrowthByHand());
        yield return StartRoutine(Tell(Line(KIND.UNIT_GIFT, 0)));
        yield return StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.POWER_UP_MEMU.LOVE)));
        TutorialGift1();
    }

    private IEnumerator<Wait> LetGive()
    {
        yield return StartRoutine(Tell(Line(KIND.UNIT_GIFT, 1)));
        var chip = _menuUnitChip.unitChip;
        var touch = _gradeGroup.TouchPlace;
        if (touch != null)
            Hand.PointAt(touch);
        else if (chip.isGradeUp)
        {
            yield return StartRoutine(ShowHowToGive(chip));
            Hand.Set(
                chip.Node,
                callbackOnPointerDown: chip.OnPointerDown,
                callbackOnPointerUp: chip.OnPointerUp,
                dragTargetGO: _giftPlace,
                callbackOnDrag: chip.OnDrag,
                callbackOnPointerUpFalse: chip.OnPointerUp
            );
        }
        else
            SkipGift();
    }

    /// <summary>A hand carries his likeness to the present, twice.</summary>
    private IEnumerator<Wait> ShowHowToGive(UnitSceneChipParent chip)
    {
        Hand.TouchInvalid(true, useText: false);
        chip.ShowCarried(_carriedFigure);
        chip.ChipChangeActive(false);
        _giftTutorialObj.Node.Active = true;
        _giftTutorialObj.Play("tutorial_gift");
        yield return Wait.Seconds(_giftTutorialObj.Length * 2 - beforeThirdTime);
        _giftTutorialObj.Node.Active = false;
        chip.ChipChangeActive(true);
        Hand.TouchInvalid(false);
    }

    /// <summary>Nobody has been given anything: only where presents are found is left to tell.</summary>
    private void SkipGift()
    {
        if (Playing == KIND.UNIT_GIFT)
            StartRoutine(EndLesson(KIND.UNIT_GIFT, Line(KIND.UNIT_GIFT, 4)));
    }

    /// <summary>The server hears that he has had the lesson, and the next one begins.</summary>
    private IEnumerator<Wait> EndLesson(KIND lesson, params string[] lines)
    {
        Playing = KIND.UNIT;
        yield return StartRoutine(Tell(lines));
        yield return StartRoutine(TutorialPlayer.Report(lesson));
        yield return StartRoutine(NextLesson());
    }

    private static IEnumerator<Wait> TutorialEnd()
    {
        Playing = KIND.NONE;
        App.proxy.tutorialProxy.Show((int)KIND.UNIT);
        yield break;
    }

    /// <summary>Leads to a place for a weapon; over the weapons that open the rest is told.</summary>
    private IEnumerator<Wait> TutorialWeapon()
    {
        yield return StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.MENU.STATUS)));
        yield return StartRoutine(LetChangeWeapon());
    }

    private IEnumerator<Wait> LetChangeWeapon()
    {
        yield return Wait.Seconds(beforeHand);
        var place = _weaponSetGroup.GetTutorialSettingWeaponItem();
        if (place == null)
        {
            Playing = KIND.NONE;
            Hand.TouchInvalid(false);
            yield break;
        }
        bool isChosen = false;
        Hand.Set(place.Node, () => isChosen = true, radius: smallLight);
        yield return Wait.Until(() => isChosen);
        place.OnClick();
        Hand.TouchInvalid(true);
        yield return Wait.Seconds(beforeHand);
        Hand.TouchInvalid(false);
        Playing = KIND.NONE;
        TutorialPlayer.instance.Play(KIND.UNIT_WEAPON, firstTrigger: true);
    }

    private IEnumerator<Wait> TeachSkills()
    {
        Playing = KIND.UNIT_SKILL;
        yield return StartRoutine(Tell(Line(KIND.UNIT_SKILL, 0), Line(KIND.UNIT_SKILL, 1), Line(KIND.UNIT_SKILL, 2)));
        // The server gives it as soon as it is read.
        App.proxy.inventoryProxy.AddItemVO(LessonThings.SkillBook, 1);
        hasBook = true;
        Teach(UnitVO.FindByCode(TutorialDatas.TUTORIAL_UNIT_CODE));
        _room.ShowSkills();
        yield return Wait.Seconds(beforeHand);
        var button = _skillSetGroup.Node.Find("SkillLvUpGroup")!.Find("Button")!.Get<Button>();
        if (button == null || !button.Answers)
        {
            LeaveBook();
            App.proxy.tutorialProxy.Show((int)KIND.UNIT_SKILL);
            yield break;
        }
        yield return StartRoutine(Hand.LetPress(button));
        yield return Wait.Until(static () => DialogManager.isOpenAnyDialog);
        var question = DialogManager.instance.GetTopDialog()!.Get<YesNoDialog>()!;
        TutorialPlayer.instance.dialogmodal.Set(question.Node.Find("YesButton")!, question.SkillLvUpTutorial, radius: smallLight);
    }

    /// <summary>Nobody has read the book that the lesson gave.</summary>
    private void LeaveBook()
    {
        if (Playing != KIND.UNIT_SKILL)
            return;
        Playing = KIND.NONE;
        TakeBookBack();
    }

    private void TakeBookBack()
    {
        if (!hasBook)
            return;
        hasBook = false;
        App.proxy.inventoryProxy.ReduceItem(LessonThings.SkillBook, 1);
    }

    private IEnumerator<Wait> EndSkills()
    {
        (hasBook, Playing) = (false, KIND.NONE);
        yield return StartRoutine(Tell(Line(KIND.UNIT_SKILL, 3)));
        Hand.TouchInvalid(false);
        App.proxy.tutorialProxy.Show((int)KIND.UNIT_SKILL);
    }

    private IEnumerator<Wait> OpenGrowthByHand()
    {
        if (_room.isDetail)
            yield return StartRoutine(LetChoose(_room.ToggleOf(UnitSceneController.TAB_MENU.POWER_UP)));
    }

    private IEnumerator<Wait> LetChoose(Toggle toggle)
    {
        bool isChosen = false;
        Hand.TouchInvalid(true, useText: false);
        yield return Wait.Seconds(beforeHand);
        Hand.Set(toggle.Node, () => isChosen = true, radius: smallLight);
        yield return Wait.Until(() => isChosen);
        Hand.TouchInvalid(true, useText: false);
        yield return Wait.Frame;
        toggle.IsOn = true;
        yield return Wait.Seconds(beforeHand);
        Hand.TouchInvalid(false);
    }

    private static Picture? PictureBeside(string line) =>
        line == Line(KIND.UNIT_GIFT, 4) ? App.tutorialAssets.unitTexture
        : TutorialDatas.naviTextList[KIND.UNIT_SKILL].IndexOf(line) is 0 or 1 or 2 ? App.tutorialAssets.skillTexture
        : null;

    private static IEnumerator<Wait> Tell(params string[] lines)
    {
        bool isRead = false;
        Hand.TouchInvalid(false);
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(lines.ToDictionary(static line => line, PictureBeside), () => isRead = true, isFreeQuestTutorial: false);
        DialogManager.Open(dialog);
        yield return Wait.Until(() => isRead && !DialogManager.isOpenAnyDialog);
    }
}
