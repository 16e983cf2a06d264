using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>What follows a battle once the next scene stands: what it has opened, a rise in rank, a lesson.</summary>
internal sealed class Homecoming(BattleVO battle, string questCode)
{
    private readonly bool isFirstClear = !battle.isClearQuest;

    public void Arrive()
    {
        var loader = SceneLoader.Instance;
        loader.EnterGrobalMenu();
        ShowNews();
        if (lessons.TryGetValue(questCode, out int lesson))
            App.proxy.tutorialProxy.Show(lesson);
        App.core.currentSoloBattle = null;
        App.core.currentRaidBattle = null;
        loader._reMatching = false;
    }

    /// <summary>The free quests that teach something, and the lessons that follow them.</summary>
    private static readonly Dictionary<string, int> lessons = new()
    {
        ["code_quest_free_0091_01"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_ATTRIBUTE,
        ["code_quest_free_0091_02"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_WEAPON_KIND_WEEK_POINT,
        ["code_quest_free_0091_03"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_UNIT_ACTION,
        ["code_quest_free_0091_04"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_MULTI_FLARECAST,
        ["code_quest_free_0091_05"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_STATUS_EFFECT,
        ["code_quest_free_0091_06"] = (int)TutorialDatas.KIND.TUTORIAL_FREE_QUEST_MULTI_ATTACK_CRITICAL_COUNTER,
    };

    private void ShowNews()
    {
        var lesson = TutorialPlayer.instance;
        lesson.waitingFlg = 1;
        App.CheckRankUp(() => lesson.waitingFlg--);
    }
}
