using System.Text.Json;
using System.Text.Json.Serialization;

namespace Art;

/// <summary>A place as the game loads it: layers from back to front. Units, y upwards, origin in the middle of the screen.</summary>
internal sealed record PackedStage(int Width, int Height, PackedLayer[] Layers)
{
    private static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public string Write() => JsonSerializer.Serialize(this, Format);

    public static PackedStage Read(string json) =>
        JsonSerializer.Deserialize<PackedStage>(json, Format) ?? throw new InvalidDataException("An empty place.");
}

/// <summary>
/// Picture = the end of the file's name after the place's. X and Y = the layer's middle. Move = units that it shifts when the
/// view swings fully to one side, seen from the floor. Drift = units a second; such a layer repeats in that direction without end.
/// </summary>
internal sealed record PackedLayer(
    string Name,
    string Picture,
    double X,
    double Y,
    double Width,
    double Height,
    double Move,
    double[]? Drift,
    PackedSway? Sway,
    PackedPulse? Flicker,
    PackedPulse? Flare
);

/// <summary>Swings by so many degrees to both sides of a point, once in so many milliseconds.</summary>
internal sealed record PackedSway(double X, double Y, double Degrees, int Ms);

/// <summary>Goes between this share and 1, once in so many milliseconds: opacity when it flickers, height above Y when it flares.</summary>
internal sealed record PackedPulse(double Low, int Ms, double? Y = null);
