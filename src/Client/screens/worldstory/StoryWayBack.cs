using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>The story's first steps lead from scene to scene; later ones come back to its map.</summary>
public sealed class StoryWayBack() : WayBack(SceneName.PlayerCreate, SceneName.TapStart, SceneName.WorldStory)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        AppsFlyerManager.Instance.trackMainStoryCompletion(battle.quest_code);
        if (isWin && battle.quest_code == firstQuest)
            PlayerSetNameSceneController.Load(() => GoToStory(arrive));
        else if (isWin && battle.quest_code == secondQuest)
            // Until now he has had what comes with the game.
            AssetBundleDownloadSceneController.Load(GoHome, GoHome);
        else if (battle.quest_code == lastOfFirstPart || (!isWin && App.core.playerVO.clearTutorialStory))
            GoHome();
        else
            GoToStory(arrive);

        void GoHome() => HomeSceneController.Load(false, arrive);

        void GoToStory(Action then) => WorldStorySceneController.ReLoad(then, (int)OnStoryMap(battle.quest_code, isWin));
    }

    private const string firstQuest = "code_quest_main_0101_10";
    private const string secondQuest = "code_quest_main_0101_20";
    private const string lastOfFirstPart = "code_quest_main_0105_50";

    /// <summary>Who went to find what somebody asks for is asked for it again; after a quest of the story the fighter walks on.</summary>
    private static WorldStorySceneController.RELOAD_OPTION OnStoryMap(string questCode, bool isWin) =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(questCode) is not { } quest ? WorldStorySceneController.RELOAD_OPTION.NONE
        : quest.kind == (int)QuestMasterVO.KIND.COLLECT
        || MasterVO.Instance.delivery_masters.Exists(row => row.collecting_quest_code == questCode)
            ? WorldStorySceneController.RELOAD_OPTION.OPEN_DELIVERY_INFO
        : isWin ? WorldStorySceneController.RELOAD_OPTION.DEFEAT_ANDMOVE
        : WorldStorySceneController.RELOAD_OPTION.NONE;
}
