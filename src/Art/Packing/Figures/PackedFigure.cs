using System.IO.Compression;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Art;

/// A figure as the game loads it: parts on one picture, and clips that move them. Units, y upwards, origin at the foot
/// or in the middle of a portrait's head, degrees counter-clockwise.
sealed record PackedFigure(double Height, PackedPart[] Parts, Dictionary<string, PackedClip> Clips)
{
    static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters = { new PackedPlaceConverter() },
    };

    public const string Extension = ".figure";

    /// As compressed JSON: the numbers of all clips shrink to a sixth.
    public byte[] Write()
    {
        using var file = new MemoryStream();
        using (var squeeze = new GZipStream(file, CompressionLevel.SmallestSize))
        {
            JsonSerializer.Serialize(squeeze, this, Format);
        }
        return file.ToArray();
    }

    public static PackedFigure Read(byte[] file)
    {
        using var json = new GZipStream(new MemoryStream(file), CompressionMode.Decompress);
        return JsonSerializer.Deserialize<PackedFigure>(json, Format) ?? throw new InvalidDataException("An empty figure.");
    }
}

/// Rect in pixels of the picture; pivot in pixels from the rect's corner, perhaps outside.
sealed record PackedPart(string Name, int[] Rect, double[] Pivot);

/// Effect = the moment of the hit or the spell. Stride = the ground that one loop covers.
sealed record PackedClip(
    int Length,
    bool Loop,
    int? Effect,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] double? Stride,
    PackedFrame[] Frames
);

/// The visible parts from back to front.
sealed record PackedFrame([property: JsonPropertyName("t")] int Time, PackedPlace[] Parts);

readonly record struct PackedPlace(int Part, double X, double Y, double Degrees, double ScaleX, double ScaleY, double Opacity);
