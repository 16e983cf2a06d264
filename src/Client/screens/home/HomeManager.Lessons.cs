using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Home;

// What the player can do now that he could not do before: the navigator tells of it, and a hand shows the way. One thing at each visit.
public sealed partial class HomeManager
{
    /// <summary>Leads to the first thing that is due.</summary>
    public void CheckTutorial()
    {
        if (!TutorialDatas.HasHad(KIND.GACHA))
            Lead("SummonButton", TutorialDatas.naviTextList[KIND.GACHA][0]);
        else if (!TutorialDatas.HasHad(KIND.QUEST_LIST))
            App.proxy.userProxy.LoginBonus(GoOnWithStory);
        else if (IsOpenedBy(TutorialDatas.PART_ONE_LAST_QUEST_CODE, KIND.PART_TWO))
            StartRoutine(WaitCloseDialog(static () => App.proxy.tutorialProxy.Show((int)KIND.PART_TWO)));
        else if (IsOpenedBy(TutorialDatas.TUTORIAL_RAID4_QUEST_CODE, KIND.RAID4))
        {
            TutorialPlayer.instance.playingKind = KIND.RAID4;
            Lead("QuestListButton", TutorialDatas.naviTextList[KIND.RAID4][0]);
        }
        else if (IsOpenedBy(TutorialDatas.TUTORIAL_RAID_CODE, KIND.UNIT_WEAPON))
            Lead("UnitButton", TutorialDatas.naviTextList[KIND.UNIT_WEAPON][3], () => TutorialPlayer.instance.playingKind = KIND.UNIT);
        else if (!TutorialDatas.HasExercised && IsOpenedBy(TutorialDatas.TUTORIAL_FREE_QUEST_OPEN_CODE, KIND.TUTORIAL_FREE_QUEST_OPEN))
        {
            TutorialPlayer.instance.playingKind = KIND.TUTORIAL_FREE_QUEST_OPEN;
            Lead("QuestListButton", TutorialDatas.naviTextList[KIND.TUTORIAL_FREE_QUEST_OPEN][0], isFreeQuestTutorial: true);
        }
    }

    /// <summary>Whoever has come to the end of a lesson gets the stamps of the day, if there are any. Nothing calls it.</summary>
    public void OnEndTutorialKindEnd() => App.proxy.userProxy.LoginBonus(static () => HomeSceneController.CheckAndGoLoginBonus(null));

    private static bool IsOpenedBy(string quest, KIND lesson) =>
        !TutorialDatas.HasHad(lesson) && MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true };

    /// <summary>Whoever has still to learn where the quests are gets the stamps of the day first.</summary>
    private void GoOnWithStory()
    {
        if (this != null && !HomeSceneController.CheckAndGoLoginBonus(null))
            Lead("QuestListButton", TutorialDatas.naviTextList[KIND.QUEST_LIST][0]);
    }

    private void Lead(string button, string words, Action? pressed = null, bool isFreeQuestTutorial = false)
    {
        var way = _mainMenu.Node.Find(button)!.Get<Button>()!;
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(words, () => TutorialPlayer.instance.modal.PointAt(way, pressed), null, isFreeQuestTutorial);
        DialogManager.Open(dialog);
    }

    private static IEnumerator<Wait> WaitCloseDialog(Action callback)
    {
        yield return Wait.Frame;
        yield return Wait.Until(static () => !DialogManager.isOpenAnyDialog);
        callback();
    }
}
