using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>The layers of a place, from back to front, and how each one moves.</summary>
public sealed class SceneryPlan
{
    internal IReadOnlyList<SceneryLayer> Layers { get; private init; } = [];

    internal static SceneryPlan Read(string path, byte[] json, AssetStore assets)
    {
        using var document = JsonDocument.Parse(json);
        return new()
        {
            Layers = document.RootElement.GetProperty("layers").EnumerateArray().Select(layer => ReadLayer(path, layer, assets)).ToList(),
        };
    }

    /// <summary>The paths of all pictures that the place consists of.</summary>
    internal static IEnumerable<string> PicturesOf(string path, byte[] json)
    {
        using var document = JsonDocument.Parse(json);
        return [.. document.RootElement.GetProperty("layers").EnumerateArray().Select(layer => PictureOf(path, layer))];
    }

    private static string PictureOf(string path, JsonElement layer) =>
        path + Path.ChangeExtension(layer.GetProperty("picture").GetString(), null);

    private static SceneryLayer ReadLayer(string path, JsonElement layer, AssetStore assets) =>
        new(
            layer.GetProperty("name").GetString()!,
            assets.Picture(PictureOf(path, layer)),
            Pair(layer, "x", "y"),
            Pair(layer, "width", "height"),
            layer.GetProperty("move").GetSingle(),
            layer.TryGetProperty("drift", out var drift) ? new(drift[0].GetSingle(), drift[1].GetSingle()) : default,
            layer.TryGetProperty("sway", out var sway)
                ? new(Pair(sway, "x", "y"), sway.GetProperty("degrees").GetSingle(), Seconds(sway))
                : null,
            layer.TryGetProperty("flicker", out var flicker) ? new(flicker.GetProperty("low").GetSingle(), Seconds(flicker), 0) : null,
            layer.TryGetProperty("flare", out var flare)
                ? new(flare.GetProperty("low").GetSingle(), Seconds(flare), flare.GetProperty("y").GetSingle())
                : null
        );

    private static Vector2 Pair(JsonElement element, string x, string y) =>
        new(element.GetProperty(x).GetSingle(), element.GetProperty(y).GetSingle());

    private static float Seconds(JsonElement element) => element.GetProperty("ms").GetSingle() / 1000;
}

/// <param name="Move">How many units it shifts when the view swings fully to one side: near things move more.</param>
/// <param name="Drift">Units a second. Such a layer repeats in that direction without end.</param>
internal sealed record SceneryLayer(
    string Name,
    Picture Picture,
    Vector2 Place,
    Vector2 Size,
    float Move,
    Vector2 Drift,
    ScenerySway? Sway,
    SceneryPulse? Flicker,
    SceneryPulse? Flare
);

/// <summary>Swings to both sides of a point.</summary>
internal sealed record ScenerySway(Vector2 Point, float Degrees, float Seconds);

/// <summary>Goes between a share and 1: the opacity of what flickers, the height above a base of what flares.</summary>
internal sealed record SceneryPulse(float Low, float Seconds, float Base)
{
    public float At(float time) => Low + (1 - Low) * (0.5f + 0.5f * MathF.Cos(time / Seconds * MathF.Tau));
}
