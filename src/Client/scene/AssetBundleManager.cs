using Orvane.Util;

namespace Orvane.Core.AssetBundle;

/// <summary>
/// The packages that the game's assets come in. On one machine all of them are present; what another server has besides,
/// <see cref="PackageCatalogue"/> finds. Scenes load through <see cref="SceneLoader"/>; who loads here holds a package over all changes of
/// scenes, until the last holder has given it back.
/// </summary>
public sealed partial class AssetBundleManager
{
    public static AssetBundleManager Instance { get; } = new();

    /// <summary>A package is on its way to those who hold some.</summary>
    public static bool IsDownloading(string assetbundleName) => downloading.Contains(assetbundleName);

    /// <summary>What could not be loaded, with the reason.</summary>
    public static Dictionary<string, string> DownloadingErrors { get; } = [];

    /// <summary>
    /// Tries once more what could not be loaded. Nothing opens it; players see a plate in its place, and what another server has is asked for anew by
    /// the download's own screen.
    /// </summary>
    /// <returns>In the order in which they had failed.</returns>
    public static List<AssetBundleLoadAssetOperation> ErrorLoadRetry()
    {
        string[] failed = [.. DownloadingErrors.Keys];
        DownloadingErrors.Clear();
        return [.. failed.Select(static name => LoadAssetAsync(name))];
    }

    /// <summary>Gives one hold back. Nothing happens when nobody held it.</summary>
    public static void UnloadAssetBundle(string assetBundleName)
    {
        assetBundleName = RemapVariantName(assetBundleName);
        if (!held.TryGetValue(assetBundleName, out var package) || --package.m_ReferencedCount > 0)
            return;
        held.Remove(assetBundleName);
        SceneLoader.Instance.Catalogue.Release(assetBundleName);
    }

    /// <summary>Gives everything back, and forgets what is still on its way.</summary>
    public static void ResetAssetBundleLoader()
    {
        foreach (string name in held.Keys)
            SceneLoader.Instance.Catalogue.Release(name);
        held.Clear();
        downloading = [];
        DownloadingErrors.Clear();
        (Instance.loadAssetProgress, Instance.loadAssetCount) = (0, 0);
    }

    /// <summary>For routines, which wait until it is done.</summary>
    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName)
    {
        var operation = new AssetBundleLoadAssetOperation();
        Hold(assetBundleName, operation.End);
        return operation;
    }

    /// <param name="callback">Gets the asset; null when there is none of that name.</param>
    /// <param name="unload">Give the package back at once: whoever shows the asset keeps it.</param>
    public void LoadAssetAsync(string assetBundleName, Action<object?> callback, bool unload) =>
        LoadAssetsAsync([assetBundleName], assets => callback(assets[0]), unload);

    /// <summary>Loads one after the other and calls back with all, in the order of their names.</summary>
    public void LoadAssetsAsync(IReadOnlyList<string> assetBundleNames, Action<object?[]> callback, bool unload)
    {
        Utils.Log("LoadAssetAsyncCoroutine called");
        var assets = new object?[assetBundleNames.Count];
        (loadAssetProgress, loadAssetCount) = (1, assets.Length);
        LoadFrom(0);

        void LoadFrom(int index)
        {
            if (index == assets.Length)
            {
                (loadAssetProgress, loadAssetCount) = (0, 0);
                callback(assets);
                return;
            }
            string name = assetBundleNames[index];
            Hold(name, asset =>
            {
                if (asset is null)
                    Utils.LogError("[AssetBundleManager.LoadAssetAsyncCoroutine] asset == null, assetBundleName: " + name);
                assets[index] = asset;
                if (unload)
                    UnloadAssetBundle(name);
                loadAssetProgress++;
                LoadFrom(index + 1);
            });
        }
    }

    /// <param name="callback">Gets them by their names.</param>
    public void LoadAssetsAsync(IReadOnlyList<string> assetBundleNames, Action<Dictionary<string, object?>> callback, bool unload) =>
        LoadAssetsAsync(
            assetBundleNames,
            (object?[] assets) =>
            {
                var byName = new Dictionary<string, object?>();
                foreach (var (name, asset) in assetBundleNames.Zip(assets))
                    byName[name] = asset;
                callback(byName);
            },
            unload
        );

    /// <summary>How far the running call is: "50%". Empty while there is none.</summary>
    public string LoadAssetProgress() => loadAssetCount == 0 ? "" : Math.Min(100, loadAssetProgress * 100 / loadAssetCount) + "%";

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

    private sealed class LoadedAssetBundle(object asset)
    {
        public object Asset => asset;

        public int m_ReferencedCount = 1;
    }

    private static readonly Dictionary<string, LoadedAssetBundle> held = [];

    /// <summary>Another one after each reset.</summary>
    private static HashSet<string> downloading = [];

    private int loadAssetProgress;
    private int loadAssetCount;

    /// <summary>Those who ask while a package is on its way hold it together, as one.</summary>
    private static void Hold(string name, Action<object?> done)
    {
        name = RemapVariantName(name);
        if (held.TryGetValue(name, out var package))
        {
            package.m_ReferencedCount++;
            done(package.Asset);
            return;
        }
        var underway = downloading;
        underway.Add(name);
        SceneLoader.Instance.Catalogue.Load(name, asset =>
        {
            // Forgotten meanwhile: nobody would give it back.
            if (underway != downloading)
            {
                SceneLoader.Instance.Catalogue.Release(name);
                return;
            }
            downloading.Remove(name);
            if (asset is null)
                DownloadingErrors[name] = $"There is no asset '{name}'.";
            else
            {
                DownloadingErrors.Remove(name);
                held.TryAdd(name, new(asset));
            }
            done(asset);
        });
    }
}
