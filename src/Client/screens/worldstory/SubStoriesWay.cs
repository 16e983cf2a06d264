/*
 * Opens the world scene at a sub story's quest, picked from the master data whatever code the
 * caller gives.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>To the fighters' own stories, at the first that has begun or can begin.</summary>
public sealed class SubStoriesWay() : Way(Place.SubStories)
{
    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.TUTORIAL_SUBQUEST_OPEN_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_SUB_STORY);

    /// <summary>
    /// FirstQuest is read when the callback runs, so it goes by the quests' state at that moment.
    /// </summary>
    public override void Enter(string code) =>
        DummySceneController.OpenAnew(SceneName.World, static () =>
            WorldSceneController.LoadWithOpenQuest(
                callback: null,
                questCode: FirstQuest,
                isWin: false,
                isWorldScene: false,
                isPvPScene: false,
                iSubStoryList: true,
                initWorldCode: 1
            )
        );

    /// <summary>
    /// Areas go in the dictionary's order, so a cleared quest can win over a later unplayed one; no
    /// match gives an empty code.
    /// </summary>
    private static string FirstQuest =>
        MasterVO
            .Instance.AreaMasterDic.Values.SelectMany(static area => area.questMasterVOs)
            .FirstOrDefault(static quest => quest.kind == (int)QuestMasterVO.KIND.SUB && (quest.ableToEnter || quest.isCleared))
            ?.code
        ?? "";
}
