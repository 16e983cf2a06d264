/*
 * Decides whether opening the area's quest list starts a tutorial, and starts it: Open reads
 * HasLesson to show the panel at once, then calls Teach when the list has been built.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.World;

// The first list that a player opens tells him what free quests are; that of the school, who teaches there.
public sealed partial class WorldQuestListManager
{
    private static bool OpensSchool =>
        TutorialPlayer.instance.playingKind == KIND.TUTORIAL_FREE_QUEST_OPEN && !TutorialDatas.HasHad(KIND.TUTORIAL_FREE_QUEST_OPEN);

    private static bool HasLesson => OpensSchool || !TutorialDatas.HasHad(KIND.FREE_QUEST);

    /// <summary>
    /// Open also comes here on quickFadeIn alone, so both conditions are tested again and nothing
    /// happens once both lessons were had. The school's lesson goes first.
    /// </summary>
    private static void Teach()
    {
        if (OpensSchool)
        {
            // OpensSchool reads this field, so it is false from here on, and a list opened later
            // can reach the FREE_QUEST lesson.
            TutorialPlayer.instance.playingKind = KIND.NONE;
            var dialog = Dialogs.New<NavigationMessageDialog>();
            dialog.Initialize(
                TutorialDatas.naviTextList[KIND.TUTORIAL_FREE_QUEST_OPEN][1],
                static () => App.proxy.tutorialProxy.Show((int)KIND.TUTORIAL_FREE_QUEST_OPEN),
                isFreeQuestTutorial: true
            );
            DialogManager.Open(dialog);
        }
        else if (!TutorialDatas.HasHad(KIND.FREE_QUEST))
        {
            TutorialPlayer.instance.playingKind = KIND.NONE;
            TutorialPlayer.instance.Play(KIND.FREE_QUEST, firstTrigger: true, onEnd: static () =>
                App.core.playerVO.UnlockTutorial((int)KIND.FREE_QUEST)
            );
        }
    }
}
