using Orvane.Core;

namespace Orvane.SwfMovieClip;

/// <summary>A sheet of pictures with the file of their motions.</summary>
public sealed class MovieClipAsset : Component
{
    /// <summary>A file in content/motions.</summary>
    [Bound]
    public string motion = "";

    [Bound]
    public Picture texture = null!;

    public string Read() => File.ReadAllText(Path.Combine(ContentFolders.Content, "motions", motion + ".json"));
}
