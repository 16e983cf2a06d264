using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.World;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Orvane.SceneController;

// Who comes here for the first time is shown where to go.
public sealed partial class WorldSceneController
{
    public void CheckAndPlayTutorial()
    {
        var lesson = TutorialPlayer.instance;
        lesson.tapLock.Active = false;
        if (lesson.playingKind == KIND.TUTORIAL_FREE_QUEST_OPEN && !TutorialDatas.HasHad(KIND.TUTORIAL_FREE_QUEST_OPEN))
            PointAt(_worldManager.FindArea("ruz"), lesson.dialogmodal);
        // What opens with the map covers the harbour, and a list tells the lesson itself.
        else if (!isSubStory && isPlayCloudAnim && !TutorialDatas.HasHad(KIND.FREE_QUEST))
            Say([TutorialDatas.naviTextList[KIND.FREE_QUEST][1]], () => PointAt(_worldManager.FindArea("港"), lesson.modal));
        else if (
            isSubStory
            && !TutorialDatas.HasHad(KIND.SUB_STORY)
            && MasterVO.Instance.QuestMasterDic[TutorialDatas.TUTORIAL_SUBQUEST_OPEN_QUEST_CODE].isCleared
        )
        {
            lesson.playingKind = KIND.NONE;
            // The first line leads here: the story's map has said it.
            Say([.. TutorialDatas.naviTextList[KIND.SUB_STORY].Skip(1)], static () => App.proxy.tutorialProxy.Show((int)KIND.SUB_STORY));
        }
    }

    private static void Say(List<string> lines, Action onSaid)
    {
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(lines, onSaid, null, isFreeQuestTutorial: false);
        DialogManager.Open(dialog);
    }

    private static void PointAt(WorldAreaSymbol? area, TutorialModalManager hand)
    {
        if (area != null)
            hand.Set(area.Node, area.OnClick, radius: 80);
    }
}
