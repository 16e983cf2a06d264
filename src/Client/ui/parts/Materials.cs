namespace Scenes.Shared;

/// <summary>How a picture is drawn beyond its own colours.</summary>
public sealed record Material(bool Grey = false);

/// <summary>The shared ones: <c>App.materials</c>.</summary>
public sealed class Materials
{
    public readonly Material grayScele = new(Grey: true);
    public readonly Material spliteDefault = new();
}
