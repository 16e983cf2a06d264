using Orvane.Core;
using Orvane.VO;
using Scenes.World;

namespace Orvane.SceneController;

/// <summary>The map of a world. The same scene shows the fighters' own stories.</summary>
public sealed class WorldSceneController : SceneControllerBase
{
    /// <summary>The map is open for the fighters' own stories.</summary>
    public static bool isSubStory;

    /// <param name="callback">Runs when the map is about to be shown.</param>
    /// <param name="questCode">Its area's list opens at once; empty for the map alone.</param>
    /// <param name="isWin">The quest's battle was won: lists open where the player left them.</param>
    /// <param name="isWorldScene">The caller stands on the map already: it stays as it is.</param>
    /// <param name="isPvPScene">Show the world with an open arena.</param>
    /// <param name="iSubStoryList">Show the fighters' own stories.</param>
    /// <param name="initWorldCode">From 1 to 3.</param>
    public static void LoadWithOpenQuest(
        Action? callback,
        string questCode,
        bool isWin,
        bool isWorldScene,
        bool isPvPScene,
        bool iSubStoryList,
        int initWorldCode
    )
    {
        isSubStory = iSubStoryList || questCode.Contains("sub", StringComparison.Ordinal);
        if (!isWin)
            foreach (var area in MasterVO.Instance.AreaMasterDic.Values)
                area.scrollPos = 0;
        Load(map => map.InitializeWithOpenQuest(questCode, isWin, isWorldScene, isPvPScene, isSubStory, initWorldCode), callback);
    }

    public static void LoadWithOpenTower(Action? callback, string towerCode) =>
        Load(map => map.InitializeWithOpenTower(towerCode), callback);

    public static void LoadWithOpenWorldBoss(Action? callback, string areaCode) =>
        Load(map => map.InitializeWithWorldBoss(areaCode), callback);

    public override string sceneName => "World";

    public override string headerTitle => isSubStory ? "絆ストーリー" : "マップ";

    public override string headerSubTitle => "Map";

    public override bool ableToReturnButton => true;

    public override Action? returnThisScene { get; } =
        () =>
        {
            string scene = SceneLoader.Instance.currentSceneName;
            if (scene == "Tower")
                LoadWithOpenTower(null, "");
            else
                LoadWithOpenQuest(null, "", false, false, scene == "PvPEvent", false, 1);
        };

    [Bound]
    private WorldManager _worldManager = null!;

    private static void Load(Action<WorldManager> open, Action? callback) => SceneLoader.Instance.LoadSceneAsync("World", controller =>
        {
            open(((WorldSceneController)controller)._worldManager);
            callback?.Invoke();
        });
}
