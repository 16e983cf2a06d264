/*
 * Names the tags, with a constant for each and an array that holds all ten in the order of
 * declaration. Each text equals its identifier. A new tag has to be added in both places, since
 * nothing links them.
 */
namespace Orvane.Core;

/// <summary>The tags that objects can bear.</summary>
public static class TagName
{
    public const string Untagged = "Untagged";
    public const string Respawn = "Respawn";
    public const string Finish = "Finish";
    public const string EditorOnly = "EditorOnly";
    public const string MainCamera = "MainCamera";
    public const string Player = "Player";
    public const string GameController = "GameController";
    public const string ActionPanel = "ActionPanel";
    public const string GardenBuilding = "GardenBuilding";
    public const string Tutorial = "Tutorial";

    public static readonly string[] names =
    [
        Untagged,
        Respawn,
        Finish,
        EditorOnly,
        MainCamera,
        Player,
        GameController,
        ActionPanel,
        GardenBuilding,
        Tutorial,
    ];
}
