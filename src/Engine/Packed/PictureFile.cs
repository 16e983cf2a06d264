using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>How pictures lie on the disk. The drawing program is built with this very file too.</summary>
public static class PictureFile
{
    /// <summary>Pictures are drawn with this many pixels for each unit, so that they stay sharp in a large window.</summary>
    public const float PixelsPerUnit = 2;

    /// <summary>The list that lies beside pictures which stretch, by their names.</summary>
    public static string Write(IEnumerable<KeyValuePair<string, Slices>> slices) =>
        new JsonObject(slices.Select(static picture => KeyValuePair.Create(picture.Key, (JsonNode?)Write(picture.Value)))).ToJsonString();

    public static Dictionary<string, Slices> ReadSlices(byte[] file)
    {
        using var document = JsonDocument.Parse(file);
        return document
            .RootElement.EnumerateObject()
            .ToDictionary(static picture => picture.Name, static picture => Read(picture.Value), StringComparer.OrdinalIgnoreCase);
    }

    private static JsonObject Write(Slices slices) =>
        new()
        {
            ["left"] = slices.Left,
            ["top"] = slices.Top,
            ["right"] = slices.Right,
            ["bottom"] = slices.Bottom,
            ["outset"] = slices.Outset,
            ["fixed"] = slices.Fixed,
        };

    private static Slices Read(JsonElement slices) =>
        new(
            slices.GetProperty("left").GetSingle(),
            slices.GetProperty("top").GetSingle(),
            slices.GetProperty("right").GetSingle(),
            slices.GetProperty("bottom").GetSingle(),
            slices.GetProperty("outset").GetSingle(),
            slices.GetProperty("fixed").GetBoolean()
        );
}

/// <summary>How a picture stretches: its margins keep their size, in units.</summary>
/// <param name="Outset">How far it draws beyond the rectangle that it fills.</param>
/// <param name="Fixed">Drawn in its own size whatever the rectangle.</param>
public sealed record Slices(float Left, float Top, float Right, float Bottom, float Outset = 0, bool Fixed = false);
