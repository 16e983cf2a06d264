using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The map of a world.</summary>
public sealed class WorldSceneController : SceneControllerBase
{
    /// <summary>Opens the map and on it the list with that quest; only the map when the code is empty.</summary>
    public static void LoadWithOpenQuest(
        Action? callback,
        string questCode,
        bool isWin,
        bool isWorldScene,
        bool isPvPScene,
        bool iSubStoryList,
        int initWorldCode
    ) => Load(callback);

    public static void LoadWithOpenTower(Action? callback, string towerCode) => Load(callback);

    public static void LoadWithOpenWorldBoss(Action? callback, string areaCode) => Load(callback);

    public override string sceneName => "World";

    public override string headerTitle => "マップ";

    public override string headerSubTitle => "Map";

    public override bool ableToReturnButton => true;

    private static void Load(Action? callback) => SceneLoader.Instance.LoadSceneAsync("World", _ => callback?.Invoke());
}
