/*
 * Chooses what a new player is shown on the story map. ShowChapter starts CheckTutorial for each
 * chapter it shows, and one run takes at most one branch, judged by cleared quests and by the
 * lessons already had. PointAtNextTower aims the hand at a tower of the current chapter,
 * PointAtMenu at a button in the header, and EndFirstSteps plays the last lessons and reloads the
 * default scene. The first two leave the lesson in TutorialPlayer's playingKind before they point.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.WorldStory;

// The first steps: a hand shows which tower is next, and when the story has opened something, the way there.
public sealed partial class WorldStoryManager
{
    private IEnumerator<Wait> CheckTutorial()
    {
        // Progress is read only after this wait, so a quest or lesson that changes meanwhile still
        // counts.
        yield return Wait.Until(static () => TutorialPlayer.instance.waitingFlg <= 0);
        bool hasFoughtTwice = QuestOf(TutorialDatas.SECOND_BATTLE_QUEST_CODE).isCleared;
        // With only the first battle won, the hand points at the next tower. With the second won
        // too, LIMIT_BREAK is just unlocked and nothing is shown; later branches get their turn
        // when a chapter is shown again.
        if (QuestOf(TutorialDatas.FIRST_BATTLE_QUEST_CODE).isCleared && !TutorialDatas.HasHad(KIND.LIMIT_BREAK))
        {
            if (hasFoughtTwice)
                App.core.playerVO.UnlockTutorial((int)KIND.LIMIT_BREAK);
            else
                PointAtNextTower(KIND.LIMIT_BREAK);
        }
        else if (QuestOf(TutorialDatas.THIRD_BATTLE_QUEST_CODE).isCleared && !TutorialDatas.HasHad(KIND.END))
            EndFirstSteps();
        else if (hasFoughtTwice && !TutorialDatas.HasHad(KIND.EDIT_PARTY))
            PointAtNextTower(KIND.EDIT_PARTY);
        else if (openings.FirstOrDefault(static opening => opening.IsDue) is { } opened)
            PointAtMenu(opened);
    }

    /// <summary>What a quest opens.</summary>
    private sealed record Opening(string Quest, KIND Lesson)
    {
        public bool IsDue => QuestOf(Quest).isCleared && !TutorialDatas.HasHad(Lesson);
    }

    /// <summary>
    /// The order is the priority: if several are due, FirstOrDefault takes the topmost and the
    /// others wait for a later run.
    /// </summary>
    private static readonly Opening[] openings =
    [
        new(TutorialDatas.TUTORIAL_UNIT_RELEASE_QUEST_CODE, KIND.UNIT),
        new(TutorialDatas.TUTORIAL_RAID4_QUEST_CODE, KIND.RAID4),
        new(TutorialDatas.TUTORIAL_SUBQUEST_OPEN_QUEST_CODE, KIND.SUB_STORY),
    ];

    private static void PointAtMenu(Opening opened)
    {
        TutorialPlayer.instance.playingKind = opened.Lesson;
        // KIND.UNIT's target serves for each opening, whatever its lesson; only the dialog's text
        // differs.
        var menu = SceneLoader.Instance.globalMenu.headerGO.Find(TutorialDatas.targetName[KIND.UNIT][0])!.Get<Button>()!;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(TutorialDatas.naviTextList[opened.Lesson][0], () => TutorialPlayer.instance.modal.PointAt(menu));
        DialogManager.Open(dialog);
    }

    private void PointAtNextTower(KIND lesson)
    {
        TutorialPlayer.instance.playingKind = lesson;
        var tower = _worldStoryLineManager.getCurrentChapter();
        // Without a current chapter or a node of that name no hand appears, though playingKind is
        // already set.
        var button = tower == null ? null : tower.Node.Find(TutorialDatas.targetName[lesson][0]);
        if (button != null)
            TutorialPlayer.instance.modal.PointAt(button.Get<Button>()!, handZRote: -55, radius: towerWithName);
    }

    private const float towerWithName = 155;

    /// <summary>
    /// Each step runs in the callback of the one before: lessons, login bonus, dialog, then the
    /// scene.
    /// </summary>
    private static void EndFirstSteps() =>
        App.proxy.tutorialProxy.MultiShow([(int)KIND.EDIT_PARTY, (int)KIND.QUEST_LIST, (int)KIND.END], static () =>
            App.proxy.userProxy.LoginBonus(static () =>
            {
                var dialog = Dialogs.New<NavigationMessageDialog>();
                dialog.Initialize(TutorialDatas.naviTextList[KIND.EDIT_PARTY][2], static () =>
                    App.LoadDefaultScene(login: true, createPlayer: false)
                );
                DialogManager.Open(dialog);
            })
        );
}
