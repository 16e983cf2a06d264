using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>
/// A place as it lies on the disk: layers from back to front. The drawing program is built with this very file too, so that the form is told in one
/// place. It is read by hand because the framework's serializer would take 50 ms of the game's start.
/// </summary>
public sealed record PlaceFile(IReadOnlyList<PlaceLayer> Layers)
{
    public string Write() => new JsonObject { ["layers"] = new JsonArray([.. Layers.Select(Write)]) }.ToJsonString();

    public static PlaceFile Read(byte[] file)
    {
        using var document = JsonDocument.Parse(file);
        return new([.. document.RootElement.GetProperty("layers").EnumerateArray().Select(ReadLayer)]);
    }

    private static JsonObject Write(PlaceLayer layer)
    {
        var written = new JsonObject
        {
            ["name"] = layer.Name,
            ["picture"] = layer.Picture,
            ["x"] = layer.Place.X,
            ["y"] = layer.Place.Y,
            ["width"] = layer.Size.X,
            ["height"] = layer.Size.Y,
            ["move"] = layer.Move,
        };
        if (layer.Drift != Vector2.Zero)
            written["drift"] = new JsonArray(layer.Drift.X, layer.Drift.Y);
        if (layer.Sway is { } sway)
            written["sway"] = new JsonObject
            {
                ["x"] = sway.Point.X,
                ["y"] = sway.Point.Y,
                ["degrees"] = sway.Degrees,
                ["ms"] = sway.Ms,
            };
        if (layer.Flicker is { } flicker)
            written["flicker"] = new JsonObject { ["low"] = flicker.Low, ["ms"] = flicker.Ms };
        if (layer.Flare is { } flare)
            written["flare"] = new JsonObject
            {
                ["low"] = flare.Low,
                ["ms"] = flare.Ms,
                ["y"] = flare.Base,
            };
        return written;
    }

    private static PlaceLayer ReadLayer(JsonElement layer) =>
        new(
            layer.GetProperty("name").GetString()!,
            layer.GetProperty("picture").GetString()!,
            new(Number(layer, "x"), Number(layer, "y")),
            new(Number(layer, "width"), Number(layer, "height")),
            Number(layer, "move"),
            layer.TryGetProperty("drift", out var drift) ? new(drift[0].GetSingle(), drift[1].GetSingle()) : default,
            layer.TryGetProperty("sway", out var sway)
                ? new(new(Number(sway, "x"), Number(sway, "y")), Number(sway, "degrees"), Number(sway, "ms"))
                : null,
            layer.TryGetProperty("flicker", out var flicker) ? new(Number(flicker, "low"), Number(flicker, "ms")) : null,
            layer.TryGetProperty("flare", out var flare) ? new(Number(flare, "low"), Number(flare, "ms"), Number(flare, "y")) : null
        );

    private static float Number(JsonElement element, string name) => element.GetProperty(name).GetSingle();
}

/// <summary>Units, upwards from the middle of the screen.</summary>
/// <param name="Picture">The end of the file's name after the place's.</param>
/// <param name="Place">Where the layer's middle lies.</param>
/// <param name="Move">How many units it shifts when the view swings fully to one side: near things move more.</param>
/// <param name="Drift">Units a second. Such a layer repeats in that direction without end.</param>
public sealed record PlaceLayer(
    string Name,
    string Picture,
    Vector2 Place,
    Vector2 Size,
    float Move,
    Vector2 Drift,
    PlaceSway? Sway,
    PlacePulse? Flicker,
    PlacePulse? Flare
);

/// <summary>Swings by so many degrees to both sides of a point, once in so many milliseconds.</summary>
public sealed record PlaceSway(Vector2 Point, float Degrees, float Ms);

/// <summary>Goes between a share and 1, once in so many milliseconds: the opacity of what flickers, the height above a base of what flares.</summary>
public sealed record PlacePulse(float Low, float Ms, float Base = 0);
