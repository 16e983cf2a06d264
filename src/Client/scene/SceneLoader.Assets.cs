using Orvane.Core.AssetBundle;
using Orvane.SceneController;

namespace Orvane.Core;

// What the current scene has loaded, by package name. It is forgotten when the scene is left.
public sealed partial class SceneLoader
{
    /// <summary>A load waits while more than this many are under way.</summary>
    public const int MAX_PARALLEL_LOAD_NUM = 5;

    /// <summary>Pictures, figures, places, templates and sounds by package name.</summary>
    public Dictionary<string, object> assetBundleNameToAssetMap { get; } = [];

    /// <summary>What the scene that is being entered needs; it enters when all of it is there.</summary>
    public List<string> loadAssetBundleNameList { get; private set; } = [];

    /// <summary>What the next scene takes over from this one.</summary>
    public List<string> notDisposeAssetBundleNameList { get; set; } = [];

    internal AssetCatalogue Catalogue { get; } = new();

    public bool IsNowAssetsLoading => currentWaitLoadEndNames.Count > 0 || watches.Count > 0;

    /// <summary>The loaded asset of that name; null when there is none or it is something else.</summary>
    public T? FindAsset<T>(string name)
        where T : class => assetBundleNameToAssetMap.GetValueOrDefault(name) as T;

    /// <summary>
    /// Loads one package: <c>LoadAssetBundleAsync&lt;Picture&gt;(path, picture => …)</c>. What is there already is handed over inside the
    /// call, and there is no handle. Disposing the handle takes the wish back.
    /// </summary>
    /// <param name="name">A folder of <see cref="AssetBundlePaths"/> and a file's name without its ending.</param>
    /// <param name="OnLoadEnd">Gets the asset.</param>
    /// <param name="errorAction">Runs instead when there is no such asset. A picture always comes, and without this a figure, too: a labelled plate takes its place.</param>
    /// <param name="place">Where it goes: there it comes though a screen is left meanwhile.</param>
    public IDisposable? LoadAssetBundleAsync<T>(string name, Action<T> OnLoadEnd, Action? errorAction = null, Component? place = null)
        where T : class
    {
        if (FindAsset<T>(name) is { } known)
        {
            OnLoadEnd(known);
            return null;
        }
        var watch = new Watch(name, place, () =>
        {
            if (FindAsset<T>(name) is { } asset)
                OnLoadEnd(asset);
            else if (errorAction is not null)
                errorAction();
            // Whoever hasn't said how he goes on without it would wait for ever.
            else if (typeof(T) == typeof(FigureSheet))
                OnLoadEnd((T)(object)Stage.Assets.Figure(name));
        });
        watches.Add(watch);
        watch.Loading = StartRoutine(WaitAndLoadBundleAsync(name, () => watch.IsSettled = true));
        return watch;
    }

    /// <summary>Loads several packages and calls back once with those that exist, by name.</summary>
    public List<IDisposable?> LoadAssetBundlesAsync(IReadOnlyCollection<string> names, Action<Dictionary<string, object>> OnAllAssetLoadEnd)
    {
        var loaded = new Dictionary<string, object>();
        var handles = new List<IDisposable?>();
        int left = names.Count;
        if (left == 0)
            OnAllAssetLoadEnd(loaded);
        foreach (string name in names)
            handles.Add(LoadAssetBundleAsync<object>(name, asset => Count(name, asset), () => Count(name, null)));
        return handles;

        void Count(string name, object? asset)
        {
            if (asset is not null)
                loaded[name] = asset;
            if (--left == 0)
                OnAllAssetLoadEnd(loaded);
        }
    }

    /// <summary>Loads what a screen lists and calls back when all of it is there.</summary>
    public void LoadListedAssetBundlesAsync(IReadOnlyList<string> targetNames, Action callback)
    {
        loadAssetBundleNameList = [.. targetNames.Distinct()];
        int left = targetNames.Count;
        if (left == 0)
            callback();
        foreach (string name in targetNames)
            StartRoutine(WaitAndLoadBundleAsync(name, Count));

        void Count()
        {
            if (--left == 0)
                callback();
        }
    }

    /// <summary>Loads the listed packages, and hands all that the scene has loaded to the caller.</summary>
    public void LoadListedAssetBundlesAsync(IReadOnlyList<string> targetNames, Action<Dictionary<string, object>> OnAllAssetLoadEnd)
    {
        loadAssetBundleNameList = [.. targetNames.Distinct()];
        StartRoutine(WaitAndLoadBundleAsyncAll(loadAssetBundleNameList, () => OnAllAssetLoadEnd(new(assetBundleNameToAssetMap))));
    }

    /// <summary>
    /// A screen is left: what was still to open from it stays away. What lies below gets all that it waits for, or it would stay without it.
    /// </summary>
    /// <param name="since">The <see cref="LastWish"/> when the screen was made.</param>
    public void CancelSince(int since)
    {
        _loadNaviNpc = false;
        foreach (var watch in watches)
            if (watch.Number > since && !watch.HasPlace)
                watch.Dispose();
    }

    /// <summary>How many assets have been waited for.</summary>
    internal static int LastWish { get; private set; }

    /// <summary>Takes back all wishes that are still open.</summary>
    public void CancelLoadingAsset()
    {
        _loadNaviNpc = false;
        currentWaitLoadEndNames.Clear();
        foreach (var watch in watches)
        {
            watch.Dispose();
            watch.Loading?.Stop();
        }
        watches.Clear();
    }

    /// <summary>
    /// Forgets all that the scene has loaded, except what the next one takes over. The drawings stay in memory while there is room: the next scenes show
    /// many of them again.
    /// </summary>
    public void DisposeCachedAsset()
    {
        loadAssetBundleNameList.Clear();
        foreach (string name in assetBundleNameToAssetMap.Keys.Except(notDisposeAssetBundleNameList).ToList())
            assetBundleNameToAssetMap.Remove(name);
    }

    public void ReleaseMemory()
    {
        CancelLoadingAsset();
        DisposeCachedAsset();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }

    protected override void OnUpdate()
    {
        // Those that are added by a call wait for the next frame.
        for (int i = 0, count = watches.Count; i < count && i < watches.Count; i++)
            watches[i].CallWhenSettled();
        watches.RemoveAll(static watch => watch.IsDone);
    }

    private readonly List<string> currentWaitLoadEndNames = [];
    private readonly List<Watch> watches = [];

    /// <summary>Somebody who waits for an asset.</summary>
    private sealed class Watch(string name, Component? place, Action settled) : IDisposable
    {
        public int Number { get; } = ++LastWish;

        public bool HasPlace => place != null;

        public Routine? Loading { get; set; }

        /// <summary>The asset is there, or it is known that it does not exist.</summary>
        public bool IsSettled { get; set; }

        public bool IsDone { get; private set; }

        public void CallWhenSettled()
        {
            if (IsDone || !IsSettled)
                return;
            IsDone = true;
            settled();
        }

        /// <summary>The loading itself goes on: others may wait for the same asset, or ask for it next.</summary>
        public void Dispose() => IsDone = true;

        public override string ToString() => name;
    }

    private IEnumerator<Wait> WaitAndLoadBundleAsync(string name, Action callback)
    {
        while (currentWaitLoadEndNames.Count > MAX_PARALLEL_LOAD_NUM)
            yield return Wait.Frame;
        if (!currentWaitLoadEndNames.Contains(name) && !assetBundleNameToAssetMap.ContainsKey(name))
        {
            currentWaitLoadEndNames.Add(name);
            yield return StartRoutine(AssetDownloader.LoadAssetBundlesAsyncInternal([name], assetBundleNameToAssetMap));
            currentWaitLoadEndNames.Remove(name);
        }
        // Somebody else loads it already.
        while (currentWaitLoadEndNames.Contains(name))
            yield return Wait.Frame;
        callback();
    }

    private IEnumerator<Wait> WaitAndLoadBundleAsyncAll(IReadOnlyList<string> names, Action callback)
    {
        yield return StartRoutine(AssetDownloader.LoadAssetBundlesAsyncInternal(names, assetBundleNameToAssetMap));
        callback();
    }

    /// <summary>What the scene that is being entered has listed.</summary>
    private IEnumerator<Wait> LoadListedAssetBundlesAsync()
    {
        loadAssetBundleNameList = [.. loadAssetBundleNameList.Distinct()];
        if (currentSceneName == SceneName.Garden)
            yield return Wait.Seconds(1);
        foreach (var batch in AssetDownloader.DivideAssetNameList(loadAssetBundleNameList))
            yield return StartRoutine(AssetDownloader.LoadAssetBundlesAsyncInternal(batch, assetBundleNameToAssetMap));
    }
}
