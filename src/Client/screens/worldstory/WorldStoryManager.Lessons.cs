using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.WorldStory;

// The first steps: a hand shows which tower is next. The lessons that lead into growth and raids wait for their screens.
public sealed partial class WorldStoryManager
{
    private static bool Knows(KIND lesson) => App.core.playerVO.IsUnlockTutorial((int)lesson);

    private IEnumerator<Wait> CheckTutorial()
    {
        yield return Wait.Until(static () => TutorialPlayer.instance.waitingFlg == 0);
        bool hasFoughtTwice = QuestOf(TutorialDatas.SECOND_BATTLE_QUEST_CODE).isCleared;
        if (QuestOf(TutorialDatas.FIRST_BATTLE_QUEST_CODE).isCleared && !Knows(KIND.LIMIT_BREAK))
        {
            if (hasFoughtTwice)
                App.core.playerVO.UnlockTutorial((int)KIND.LIMIT_BREAK);
            else
                PointAtNextTower(KIND.LIMIT_BREAK);
        }
        else if (QuestOf(TutorialDatas.THIRD_BATTLE_QUEST_CODE).isCleared && !Knows(KIND.EDIT_PARTY))
            EndFirstSteps();
        else if (hasFoughtTwice && !Knows(KIND.EDIT_PARTY))
            PointAtNextTower(KIND.EDIT_PARTY);
    }

    private void PointAtNextTower(KIND lesson)
    {
        TutorialPlayer.instance.playingKind = lesson;
        var tower = _worldStoryLineManager.getCurrentChapter();
        var button = tower == null ? null : tower.Node.Find("ButtonRayCast");
        if (button != null)
            TutorialPlayer.instance.modal.PointAt(button.Get<Button>()!, handZRote: -20);
    }

    private static void EndFirstSteps() =>
        App.proxy.tutorialProxy.MultiShow([(int)KIND.EDIT_PARTY, (int)KIND.QUEST_LIST, (int)KIND.END], static () =>
            App.proxy.userProxy.LoginBonus(static () =>
            {
                var dialog = Dialogs.New<NavigationMessageDialog>();
                dialog.Initialize(
                    [TutorialDatas.naviTextList[KIND.EDIT_PARTY][2]],
                    static () => App.LoadDefaultScene(login: true, createPlayer: false),
                    null,
                    isFreeQuestTutorial: false
                );
                DialogManager.Open(dialog);
            })
        );
}
