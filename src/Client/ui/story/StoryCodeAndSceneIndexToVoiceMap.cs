using Orvane.Core.AssetBundle;

namespace Orvane.Core;

/// <summary>The voices of stories whose scenes don't name them, by the story's code and the scene's place in it. Today all scenes do.</summary>
public static class StoryCodeAndSceneIndexToVoiceMap
{
    public static readonly Dictionary<string, Dictionary<int, string>> data = [];

    public static List<string> GetVoicePaths(string storyCode) =>
        data.TryGetValue(storyCode, out var voices) ? [.. voices.Values.Select(static name => AssetBundlePaths.se_path + name)] : [];

    /// <returns>Null when the scene has none.</returns>
    public static string? GetVoicePath(string storyCode, int sceneIndex) =>
        data.TryGetValue(storyCode, out var voices) && voices.TryGetValue(sceneIndex, out string? name)
            ? AssetBundlePaths.se_path + name
            : null;
}
