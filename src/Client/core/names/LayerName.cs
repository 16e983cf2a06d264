/*
 * Names the render layers, as constants and as a table whose index is the layer's number. UI
 * stands at 5 and IgnoreUICamera at 8, so taking out the empty entry at 3 would move both to other
 * numbers.
 */
namespace Orvane.Core;

/// <summary>The names of the render layers.</summary>
public static class LayerName
{
    public const string Default = "Default";
    public const string TransparentFX = "TransparentFX";
    /// <summary>
    /// The text has a space where the identifier has none, so nameof would give another name.
    /// </summary>
    public const string IgnoreRaycast = "Ignore Raycast";
    public const string Water = "Water";
    public const string UI = "UI";
    public const string IgnoreUICamera = "Ignore UICamera";

    /// <summary>By number; the free ones are empty.</summary>
    public static readonly string[] names =
    [
        Default,
        TransparentFX,
        IgnoreRaycast,
        "",
        Water,
        UI,
        "",
        "",
        IgnoreUICamera,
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
