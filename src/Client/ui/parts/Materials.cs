namespace Scenes.Shared;

/// <summary>How a picture is drawn beyond its own colours.</summary>
public sealed record Material(Look Look = Look.Plain);

/// <summary>The shared ones: <c>App.materials</c>.</summary>
public sealed class Materials
{
    public readonly Material grayScele = new(Look.Grey);
    public readonly Material bright = new(Look.Bright);
    public readonly Material sepia = new(Look.Sepia);
    public readonly Material battleUnitIcon = new();
    public readonly Material soulMask = new();
    public readonly Material skillMask = new();
    public readonly Material spliteDefault = new();
}
