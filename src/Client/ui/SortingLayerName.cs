/*
 * Names the drawing layers as constants, and lists them again in an order that code can go
 * through.
 */
namespace Scenes.Shared;

/// <summary>The layers in which everything is drawn, from back to front.</summary>
public static class SortingLayerName
{
    public const string BehindBattleUnit = "BehindBattleUnit";
    public const string GardenFloor = "GardenFloor";
    public const string GardenObject = "GardenObject";
    public const string Default = "Default";
    public const string GlobalMenu = "GlobalMenu";
    public const string StorySceneCanvas = "StorySceneCanvas";
    public const string TutorialSceneCanvas = "TutorialSceneCanvas";
    public const string Overlay = "Overlay";

    /// <summary>
    /// The order here carries the meaning: Default at index 3 lies behind GlobalMenu at 4. A new
    /// layer needs its constant and also its right place in this list.
    /// </summary>
    public static readonly IReadOnlyList<string> names =
    [
        BehindBattleUnit,
        GardenFloor,
        GardenObject,
        Default,
        GlobalMenu,
        StorySceneCanvas,
        TutorialSceneCanvas,
        Overlay,
    ];
}
