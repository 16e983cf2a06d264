using Orvane.Core;
using Rules.Protocol;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.Battle.UI;

// Special skills are shown when the gauge has filled: the battle waits until the player has dragged the portrait.
internal sealed partial class BattleLessons
{
    /// <summary>There are points for a special skill.</summary>
    public void GaugeFilled() => isGaugeFull = true;

    /// <summary>The player has done it.</summary>
    public void SpecialSkillUsed()
    {
        if (!isWaitingForPlayer)
            return;
        Focus.CleanFromOutside();
        taught!.DragHandle.KeepsChoicesOpen = false;
    }

    /// <summary>The engine has stood still since the player was asked to act.</summary>
    public void SpecialSkillEnded()
    {
        if (isWaitingForPlayer)
        {
            isWaitingForPlayer = false;
            Battle.PauseBattle(false);
        }
        if (Lesson?.Lesson != LessonKind.ChainExercise || Battle.IsBattleServerFinished)
            return;
        const KIND kind = KIND.TUTORIAL_FREE_QUEST_MULTI_FLARECAST;
        TutorialOnStart();
        Say(kind, 4..5, () =>
        {
            Battle.PauseBattle(false);
            LetThingsMove();
            if (!HasHad(kind))
                App.proxy.tutorialProxy.Show((int)kind);
        });
    }

    /// <summary>A face is to be dragged, and nothing else to be done.</summary>
    public bool isWaitingForPlayer { get; private set; }

    private bool isGaugeFull;

    /// <summary>Whose special skill the player is asked for.</summary>
    private Face? taught;

    private IEnumerator<Wait> TeachSpecialSkill()
    {
        yield return hud.StartRoutine(AwaitGauge());
        if (Battle.IsBattleServerFinished)
            yield break;
        var face = FaceToTeach(0);
        Say(KIND.LIMIT_BREAK, 0..1, () => LetPlayerDrag(face));
    }

    /// <summary>There are several to choose from.</summary>
    private IEnumerator<Wait> TeachSeveralSpecialSkills()
    {
        const KIND kind = KIND.TUTORIAL_FREE_QUEST_MULTI_FLARECAST;
        yield return hud.StartRoutine(AwaitGauge());
        if (Battle.IsBattleServerFinished)
            yield break;
        var face = FaceToTeach(1);
        Say(kind, 2..3, () =>
        {
            Focus.TouchInvalid(true, useText: false);
            face.StartTutorialMultiFlarecast(() =>
            {
                Focus.TouchInvalid(false);
                Say(kind, 3..4, () => LetPlayerDrag(face));
            });
        });
    }

    /// <summary>The party fights by itself until there are points; then everything stops.</summary>
    private IEnumerator<Wait> AwaitGauge()
    {
        yield return Wait.Frame;
        isGaugeFull = false;
        Battle.PauseBattle(false);
        hud.LetPartyFight();
        SetIdle(true);
        yield return Wait.Until(() => isGaugeFull || Battle.IsBattleServerFinished);
        if (Battle.IsBattleServerFinished)
        {
            Focus.TouchInvalid(false);
            yield break;
        }
        hud.specialGauge.ShowAtOnce();
        TutorialOnStart();
    }

    /// <summary>The engine hears the order although it stands still.</summary>
    private void LetPlayerDrag(Face face)
    {
        SetIdle(false);
        isWaitingForPlayer = true;
        LetThingsMove();
        Focus.TouchInvalid(false);
        // The skill waits over the face, and the hand shows the way there.
        taught = face;
        face.DragHandle.KeepsChoicesOpen = true;
        var skill = face.specialSkillPanel.SpecialSkillIcons.Last(static skill => skill.HasTarget);
        Focus.Set(face.Portrait, isDrag: true, dragTargetGO: skill.Node, subRadius: skillLight, handZRote: fromTheRight);
    }

    private const float skillLight = 34;

    /// <summary>The hand covers neither the face nor the skill above it.</summary>
    private const float fromTheRight = 90;

    /// <summary>Nobody may use the points before the lesson has come to them.</summary>
    private void SetIdle(bool idle)
    {
        foreach (var face in hud.faceManager.faces)
        foreach (var skill in face.specialSkillPanel.SpecialSkillIcons)
            skill.isTutorial = idle;
    }

    /// <summary>That fighter of the first party, or one who still stands.</summary>
    private Face FaceToTeach(int place)
    {
        var party = FirstParty;
        var unit = party[Math.Min(place, party.Count - 1)];
        return hud.faceManager.FindFace(unit.alive ? unit : party.First(static unit => unit.alive))!;
    }
}
