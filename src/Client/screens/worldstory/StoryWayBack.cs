using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;

namespace Scenes.WorldStory;

/// <summary>The story's first steps lead from scene to scene; later ones come back to its map.</summary>
public sealed class StoryWayBack() : WayBack(SceneName.PlayerCreate, SceneName.TapStart, SceneName.WorldStory)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        AppsFlyerManager.Instance.trackMainStoryCompletion(battle.quest_code);
        if (isWin && battle.Lesson is { Next: LessonBattle.NextStep.Name })
            PlayerSetNameSceneController.Load(() => GoToStory(arrive));
        else if (isWin && battle.Lesson is { Next: LessonBattle.NextStep.Download })
            // Until now he has had what comes with the game.
            AssetBundleDownloadSceneController.Load(GoHome);
        else if (battle.quest_code == TutorialDatas.PART_ONE_LAST_QUEST_CODE || (!isWin && App.core.playerVO.clearTutorialStory))
            GoHome();
        else
            GoToStory(arrive);

        void GoHome() => HomeSceneController.Load(false, arrive);

        void GoToStory(Action then) => WorldStorySceneController.ReLoad(then, (int)OnStoryMap(battle.quest_code, isWin));
    }

    /// <summary>Who went to find what somebody asks for is asked for it again; after a quest of the story the fighter walks on.</summary>
    private static WorldStorySceneController.RELOAD_OPTION OnStoryMap(string questCode, bool isWin) =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode) is not { } quest ? WorldStorySceneController.RELOAD_OPTION.NONE
        : quest.kind == (int)QuestMasterVO.KIND.COLLECT
        || MasterVO.Instance.delivery_masters.Exists(row => row.collecting_quest_code == questCode)
            ? WorldStorySceneController.RELOAD_OPTION.OPEN_DELIVERY_INFO
        : isWin ? WorldStorySceneController.RELOAD_OPTION.DEFEAT_ANDMOVE
        : WorldStorySceneController.RELOAD_OPTION.NONE;
}
