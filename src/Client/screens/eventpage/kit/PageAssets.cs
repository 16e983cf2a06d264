using Orvane.Core;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>
/// All that the page of an event shows, loaded before the page is built. There is one for each kind of page, whatever event it shows; the drawings
/// themselves belong to the scene.
/// </summary>
public abstract class PageAssets
{
    /// <summary>By their paths. What could not be loaded is missing.</summary>
    public Dictionary<string, object> loadedAssets { get; private set; } = [];

    /// <summary>Nothing that was asked for last is still on its way.</summary>
    public bool isLoadFinish { get; private set; }

    public void Load(EventMasterVO vo)
    {
        isLoadFinish = false;
        loadedAssets = [];
        LoadAddressableAssets(vo);
    }

    public void LoadAddressableAssets(EventMasterVO vo)
    {
        var wanted = loadedAssets;
        LoadAddressableAssetsAsync([.. PathsOf(vo).Where(static path => !string.IsNullOrEmpty(path)).Distinct()], () =>
            isLoadFinish |= ReferenceEquals(wanted, loadedAssets)
        );
    }

    /// <summary>Adds these to what is loaded; those that are here already need not be asked for.</summary>
    public void LoadAddressableAssetsAsync(List<string> assetBundleNameList, Action callback)
    {
        var (loader, wanted) = (SceneLoader.Instance, loadedAssets);
        var missing = assetBundleNameList.FindAll(path => !loader.assetBundleNameToAssetMap.ContainsKey(path));
        if (missing.Count == 0)
            Take(loader.assetBundleNameToAssetMap);
        else
            loader.LoadListedAssetBundlesAsync(missing, Take);

        void Take(Dictionary<string, object> all)
        {
            foreach (string path in assetBundleNameList)
                if (all.TryGetValue(path, out object? asset))
                    wanted[path] = asset;
            callback();
        }
    }

    /// <summary>The loaded asset of that path; null when there is none, or it is something else.</summary>
    public T? Find<T>(string? path)
        where T : class => loadedAssets.GetValueOrDefault(path ?? "") as T;

    public void Dispose() => loadedAssets = [];

    protected abstract IEnumerable<string> PathsOf(EventMasterVO vo);
}
