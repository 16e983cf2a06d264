using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>All kinds of quests in one list. What each needs to be open is known to many screens.</summary>
public sealed class QuestListScreen : ScreenBase
{
    /// <summary>The map with its free quests, towers and events.</summary>
    public static bool isOpenFree => IsCleared("code_quest_main_0101_50");

    /// <summary>Raids, and equipment with them.</summary>
    public static bool isOpenPvP => IsCleared("code_quest_main_0102_50");

    public static bool isOpenSpScoreAttack => IsCleared("code_quest_main_0205_50");

    private static bool IsCleared(string quest) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true };
}
