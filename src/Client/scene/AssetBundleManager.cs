namespace Orvane.Core.AssetBundle;

/// <summary>The packages that the game's assets come in. On one machine all of them are present.</summary>
public sealed class AssetBundleManager
{
    public static AssetBundleManager Instance { get; } = new();

    /// <summary>Gives an asset back. False when there was none of that name.</summary>
    public static bool UnloadAddressablesAsset(string chipPath)
    {
        if (string.IsNullOrEmpty(chipPath) || !SceneLoader.Instance.assetBundleNameToAssetMap.Remove(chipPath))
            return false;
        SceneLoader.Instance.Catalogue.Release(chipPath);
        return true;
    }

    /// <summary>Gives the oldest of a list back and keeps the newest.</summary>
    public static void RemoveToAssetMap(List<string> assetPaths, int cacheNum)
    {
        foreach (string path in assetPaths.Take(assetPaths.Count - cacheNum).ToList())
            if (UnloadAddressablesAsset(path))
                assetPaths.Remove(path);
    }
}
