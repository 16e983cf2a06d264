using System.Globalization;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>To the map, which stays as it is under somebody who stands on it already.</summary>
public sealed class MapWay() : Way(Place.Map)
{
    /// <summary>Home leads here from the beginning, and the first quests open long before the quests' list leads to them too.</summary>
    internal static bool HasFights =>
        MasterVO.Instance.quest_masters.Exists(static quest =>
            quest is { kind: (int)QuestMasterVO.KIND.FREE, isOpenArea: true, ableToEnter: true }
        );

    public override void Enter(string code)
    {
        bool isWorld = int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out int world);
        WorldSceneController.LoadWithOpenQuest(
            callback: null,
            questCode: isWorld ? "" : code,
            isWin: false,
            isWorldScene: SceneLoader.Instance.currentSceneName == SceneName.World,
            isPvPScene: false,
            iSubStoryList: false,
            initWorldCode: isWorld ? world : 1
        );
    }
}

/// <summary>Whoever goes on the map to fight for himself finds it anew.</summary>
public sealed class FreeQuestsWay() : Way(Place.FreeQuests)
{
    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.TUTORIAL_FREEQUEST_OPEN_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_FREE_QUEST);

    public override void Enter(string code) => DummySceneController.OpenAnew(SceneName.World, () => Ways.Open(Place.Map, code));
}
