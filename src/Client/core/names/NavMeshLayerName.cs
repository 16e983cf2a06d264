namespace Orvane.Core;

/// <summary>The names of the areas that can be walked on.</summary>
public static class NavMeshLayerName
{
    public const string Default = "Default";
    public const string NotWalkable = "Not Walkable";
    public const string Jump = "Jump";

    /// <summary>By number; the free ones are empty.</summary>
    public static readonly string[] names =
    [
        Default,
        NotWalkable,
        Jump,
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
        "",
    ];
}
