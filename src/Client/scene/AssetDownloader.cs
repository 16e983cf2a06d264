using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Turns package names into loaded assets.</summary>
public static class AssetDownloader
{
    /// <summary>Loads all of them side by side and ends when each is there or known to be missing.</summary>
    public static IEnumerator<Wait> LoadAssetBundlesAsyncInternal(
        IReadOnlyList<string> names,
        Dictionary<string, object> outAssets,
        Action? errorAction = null
    )
    {
        int left = names.Count;
        foreach (string name in names)
            SceneLoader.Instance.Catalogue.Load(name, asset => Take(name, asset));
        while (left > 0)
            yield return Wait.Frame;

        void Take(string name, object? asset)
        {
            left--;
            if (asset is not null)
                outAssets.TryAdd(name, asset);
            else
                errorAction?.Invoke();
        }
    }

    /// <summary>What a scene loads in one go.</summary>
    public static IEnumerable<string[]> DivideAssetNameList(IEnumerable<string> names) => names.Chunk(batchSize);

    private const int batchSize = 4;
}
