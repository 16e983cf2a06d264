using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Scenes.Garden;

/// <summary>The picture in the room's lesson: what can become of a dusty room. Each thing is seen as soon as it is loaded.</summary>
public sealed class TutorialRoomController : Component
{
    protected override void OnCreated()
    {
        Place<Image>("WallImage").DrawWhenLoaded(AssetBundlePaths.garden_wall_path + "furniture_0401_02");
        Place<Image>("FloorImage").DrawWhenLoaded(AssetBundlePaths.garden_floor_path + "furniture_0301_02");
        foreach (string name in gardenObjectList)
        {
            var piece = Place<Figure>(name);
            piece.WhenLoaded<FigureSheet>(AssetBundlePaths.garden_object_path + name, sheet => piece.Sheet = sheet);
        }
    }

    /// <summary>Each has its place of that name.</summary>
    private static readonly string[] gardenObjectList =
    [
        "furniture_0103_04",
        "furniture_0104_04",
        "furniture_0501_08",
        "furniture_0501_02",
        "furniture_0106_07",
        "furniture_0105_09",
        "furniture_0107_01",
        "furniture_0110_03",
        "furniture_0110_18",
        "furniture_0103_02",
    ];

    private T Place<T>(string name)
        where T : Component => Node.Find(name)!.Get<T>()!;
}
