namespace Orvane.Core.AssetBundle;

/// <summary>One file that the asset host offers.</summary>
/// <param name="name">Its place below the packages, with its ending.</param>
/// <param name="hash">SHA-256, in lower-case hexadecimal digits.</param>
/// <param name="labels">The words under which it is asked for.</param>
public sealed record PackageFile(string name, long size, string hash, string[] labels)
{
    /// <summary>A list from elsewhere must not lead out of the folder, nor bring anything that could run.</summary>
    public bool IsHarmless =>
        !Path.IsPathRooted(name)
        && !name.Contains('\\')
        && !name.Split('/').Any(static part => part is "" or "." or "..")
        && Path.GetExtension(name) is ".png" or ".webp" or ".figure" or ".json" or ".ogg";
}
