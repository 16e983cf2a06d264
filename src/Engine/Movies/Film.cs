namespace Engine;

/// <summary>Makes a template a film: its clip "film" moves the pictures, and this names the music.</summary>
public sealed class Film : Component
{
    public const string Clip = "film";

    /// <summary>A sound of the content; silent without one.</summary>
    [Bound(Optional = true)]
    public string Music { get; private set; } = "";
}
