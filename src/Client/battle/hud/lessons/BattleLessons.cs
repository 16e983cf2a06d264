/*
 * Picks a lesson from the battle's record and runs it as a chain of callbacks and routines on the
 * HUD. Begin chooses the opening; TutorialOnStart holds the battle while pictures or dialogs are
 * up, and TutorialOnEnd, handed on as their callback, releases it and for some lessons starts a
 * follow-up routine. Routines wait for the battle's own state, such as the wave number or the
 * server's end, before they go on. A step that stops the battle or blocks touches relies on a
 * later callback or routine to undo it.
 */
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;
using Rules.Protocol;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.Battle.UI;

/// <summary>
/// What the first battles, the first duel and six free quests teach while they are fought, one lesson a battle. The battle stands still while
/// the navigator speaks.
/// </summary>
internal sealed partial class BattleLessons(BattleUIManager hud)
{
    /// <summary>Both sides have come; the controls are there.</summary>
    public void Begin()
    {
        if (Lesson is { IsReported: true } reported)
            AppsFlyerManager.Instance.trackTutorialStart(reported.Quest);
        switch (Lesson?.Lesson)
        {
            case LessonKind.FirstBattle:
                PlayTutorialUsingImage(KIND.FIRST_BATTLE, firstTrigger: true);
                break;
            case LessonKind.SpecialSkills:
                PlayTutorialUsingImage(KIND.LIMIT_BREAK, firstTrigger: true);
                break;
            // Matches whatever the lesson is, even null, so it must stand after the two first
            // battles. A duel whose lesson was already had ends here too and shows nothing.
            case var _ when hud.record.IsDuel:
                if (!HasHad(KIND.PVP))
                    hud.StartRoutine(TeachDuels());
                break;
            case LessonKind.AttributeExercise:
                PlayTutorialUsingImage(KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE, firstTrigger: false);
                break;
            case LessonKind.WeaponKindExercise:
                CreateTutorialFreeQuestDialog(
                    KIND.TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT,
                    2..4,
                    App.tutorialAssets.free_quest_weapon_kind_week_point_Texture
                );
                break;
            case LessonKind.ActionExercise:
                TeachActions();
                break;
            case LessonKind.ChainExercise:
                CreateTutorialFreeQuestDialog(KIND.TUTORIAL_FREE_QUEST_MULTI_FLARECAST, 1..2);
                break;
            case LessonKind.StatusExercise:
                hud.StartRoutine(TeachStatuses());
                break;
            case LessonKind.CounterExercise:
                hud.StartRoutine(TeachSeveralBlows());
                break;
        }
    }

    private LessonBattle? Lesson => hud.record.Lesson;

    private static BaseBattle Battle => App.core.currentBattle!;

    private static TutorialModalManager Focus => TutorialPlayer.instance.modal;

    /// <summary>
    /// Needs a party with inBattle set: without one, Find gives null and this throws.
    /// </summary>
    private List<UnitVO> FirstParty => hud.record.battle_partyVOs.Find(static party => party.inBattle)!.unitVOs;

    private void PlayTutorialUsingImage(KIND kind, bool firstTrigger) =>
        TutorialPlayer.instance.Play(
            kind,
            firstTrigger,
            TutorialOnStart,
            TutorialOnEnd,
            isFreeQuestTutorial: !firstTrigger,
            doReleaseMemory: false
        );

    private void TutorialOnStart()
    {
        // Two separate stops: the clock holds the screen, PauseBattle holds the engine. They are
        // apart because a lesson may free the screen for a drag while the engine still stands.
        hud.Stage.Clock.Scale = BattleSpeed.stop;
        Battle.PauseBattle(true);
        SceneLoader.Instance.SetTapEffectEnable(false);
    }

    /// <summary>The screen lives again; the engine is told apart.</summary>
    private void LetThingsMove()
    {
        hud.Stage.Clock.Scale = BattleSpeed.Instance.scale;
        SceneLoader.Instance.SetTapEffectEnable(true);
    }

    /// <summary>The battle goes on; in some quests a lesson comes of it.</summary>
    private void TutorialOnEnd()
    {
        Battle.PauseBattle(false);
        LetThingsMove();
        // Reported when the opening closes, so before the routines started below have taught
        // anything.
        if (Lesson is { IsReported: true } reported)
            AppsFlyerManager.Instance.trackTutorialCompletion(reported.Quest);
        // Each call for these lessons starts their routine anew. Later dialogs of the same lesson
        // therefore hand Say a callback of their own instead of this method.
        switch (Lesson?.Lesson)
        {
            case LessonKind.FirstBattle:
                // It plays by itself: a stray tap would only keep a fighter from it.
                Focus.TouchInvalid(true, useText: false);
                hud.StartRoutine(FreeTouchesAtTheEnd());
                break;
            case LessonKind.SpecialSkills:
                hud.StartRoutine(TeachSpecialSkill());
                break;
            case LessonKind.ChainExercise:
                hud.StartRoutine(TeachSeveralSpecialSkills());
                break;
        }
    }

    /// <summary>Stops the battle for some of the navigator's lines.</summary>
    private void CreateTutorialFreeQuestDialog(KIND kind, Range lines, Picture? picture = null)
    {
        TutorialOnStart();
        Say(kind, lines, TutorialOnEnd, picture);
    }

    private static void Say(KIND kind, Range lines, Action then, Picture? picture = null)
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        // A range leaves out its end: 2..4 says entries 2 and 3. The free quest flag rests on the
        // order of KIND, so a new value's place decides how its dialog is treated.
        dialog.Initialize(naviTextList[kind][lines], then, picture, isFreeQuestTutorial: kind >= KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE);
        DialogManager.Open(dialog);
    }

    private IEnumerator<Wait> FreeTouchesAtTheEnd()
    {
        yield return Wait.Until(static () => Battle.IsBattleServerFinished);
        Focus.TouchInvalid(false);
    }

    /// <summary>A duel can't be commanded: nothing but its end needs touches.</summary>
    private IEnumerator<Wait> TeachDuels()
    {
        Focus.TouchInvalid(true, useText: false);
        TutorialOnStart();
        yield return Wait.Frame;
        // Touches were blocked while the frame passed; the dialog needs them. They are blocked
        // again once it closes, until the server has finished.
        Focus.TouchInvalid(false);
        Say(KIND.PVP, 2..3, () =>
        {
            TutorialOnEnd();
            Focus.TouchInvalid(true, useText: false);
            hud.StartRoutine(FreeTouchesAtTheEnd());
        });
    }

    /// <summary>A unit tells its skills when it is touched.</summary>
    private void TeachActions()
    {
        const KIND kind = KIND.TUTORIAL_FREE_QUEST_UNIT_ACTION;
        // The second fighter, or the first if he is alone: a party of four gives index 1, a party
        // of one index 0. An empty party would give -1 and throw.
        var unit = (PlayerBattleUnit)
            hud.unitManager!.GetBattleUnit(BattleVO.UNIT_TYPE_PLAYER, FirstParty[Math.Min(1, FirstParty.Count - 1)].battle_index)!;
        var cursor = hud.buffEffectManager.getUnitChipCursor(unit)!;
        TutorialOnStart();
        Say(kind, 1..4, () => Focus.Set(cursor.Node, ShowSkills, handZRote: -50));

        void ShowSkills()
        {
            cursor.ShowSDSkillInfo(unit);
            Say(kind, 4..5, () =>
            {
                cursor.Close();
                Focus.TouchInvalid(false);
                // Comes last, because the battle must stand still from the first line until the
                // skills are closed again.
                TutorialOnEnd();
            });
        }
    }

    /// <summary>One more lesson with each wave.</summary>
    private IEnumerator<Wait> TeachStatuses()
    {
        const KIND kind = KIND.TUTORIAL_FREE_QUEST_STATUS_EFFECT;
        yield return Wait.Until(IsFirstWave);
        foreach (var lines in new[] { 0..2, 2..3, 3..5 })
        {
            // Cleared before the lines are shown, or a wave start noted earlier would end the wait
            // below at once. The first wave gets entries 0 and 1, the next entry 2, the one after
            // 3 and 4.
            hud.isWaveStartInTutorial = false;
            CreateTutorialFreeQuestDialog(kind, lines);
            yield return Wait.Until(() => hud.isWaveStartInTutorial);
        }
    }

    private IEnumerator<Wait> TeachSeveralBlows()
    {
        yield return Wait.Until(IsFirstWave);
        CreateTutorialFreeQuestDialog(KIND.TUTORIAL_FREE_QUEST_MULTI_ATTACK_CRITICAL_COUNTER, 0..3);
    }

    /// <summary>
    /// An exact match, asked again until it holds: a wait begun when the header already shows wave
    /// 2 would not end by the count going up.
    /// </summary>
    private bool IsFirstWave() => hud.battleHeader.nowWaveNum == 1;
}
