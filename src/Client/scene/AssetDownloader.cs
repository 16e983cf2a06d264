using Orvane.Core;
using Orvane.Util;

namespace Orvane.SceneController;

/// <summary>Turns package names into loaded assets. An instance counts how far somebody's own download is.</summary>
/// <param name="skip">Nothing is fetched.</param>
/// <param name="checker">The files that are there are looked through as well.</param>
public sealed class AssetDownloader(bool skip, bool checker)
{
    /// <summary>What the player reads of it.</summary>
    public string path = skip ? "スキップします" : "";

    public int loadedCount;
    public int totalCount;

    /// <summary>From 0 to 1. The one that is on its way counts as there.</summary>
    public float progress => totalCount == 0 ? 0 : Math.Min(1, (loadedCount + 1f) / totalCount);

    /// <summary>How far the files were looked through, from 0 to 1; at its end where nobody looks.</summary>
    public float fileCheckProgress = checker ? 0 : 1;

    public void Reset() => (loadedCount, totalCount) = (0, 0);

    /// <summary>Loads all of them side by side and ends when each is there or known to be missing.</summary>
    public static IEnumerator<Wait> LoadAssetBundlesAsyncInternal(
        IReadOnlyList<string> names,
        Dictionary<string, object> outAssets,
        Action? errorAction = null
    )
    {
        int left = names.Count;
        foreach (string name in names)
            IsLoadAddressable<object>(name, asset => Take(name, asset));
        while (left > 0)
            yield return Wait.Frame;

        void Take(string name, object? asset)
        {
            left--;
            if (asset is null)
                errorAction?.Invoke();
            else if (outAssets.TryAdd(name, asset))
                Utils.Log(name + ":のロード成功");
            else
                // Two who ask for the same get it together: no fault.
                Utils.Log($"{name}:のロード失敗 / outAssets : True, asset : True");
            Utils.Log(name + ":のロード完了");
        }
    }

    /// <summary>Loads one asset.</summary>
    /// <param name="callback">Gets it; null when there is none of that name, or it is something else.</param>
    public static void IsLoadAddressable<T>(string key, Action<T?> callback)
        where T : class => SceneLoader.Instance.Catalogue.Load(key, asset => callback(asset as T));

    /// <summary>What a scene loads in one go.</summary>
    public static IEnumerable<string[]> DivideAssetNameList(IEnumerable<string> names) => names.Chunk(batchSize);

    private const int batchSize = 4;
}
