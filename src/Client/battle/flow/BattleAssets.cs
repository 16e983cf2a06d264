using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>
/// What a battle shows, by package name. All that it will need is loaded before it begins; during the battle everybody takes it from here.
/// </summary>
public sealed partial class BattleAssets
{
    public static BattleAssets Instance { get; } = new();

    /// <summary>What was loaded before the battle began: the next one of a series takes it over.</summary>
    public Dictionary<string, object> loadedAssetsBeforeBattle { get; } = [];

    public Dictionary<string, object> loadedAssets { get; } = [];

    /// <summary>What is to be said as the battle begins, and when it is won. Nobody sets them yet: one of the fighters speaks.</summary>
    public VoiceMasterVO? startVoice { get; set; }

    public VoiceMasterVO? winVoice { get; set; }

    /// <summary>Loads all that a battle will show, then calls back.</summary>
    public void LoadAssetBundle(BattleVO battle, Action onFinish)
    {
        var names = GatherNames(battle);
        Utils.Log("Count:" + names.Count);
        double start = Stage.Current.Clock.Real;
        LoadAssetBundlesAsync(names, () =>
        {
            foreach (string name in names)
                if (loadedAssets.TryGetValue(name, out var asset))
                    loadedAssetsBeforeBattle[name] = asset;
            onFinish();
            Utils.Log($"Load time:{Stage.Current.Clock.Real - start}");
            // Nobody waits for these: a line that is not there yet comes when it is said.
            LoadAssetBundlesAsync(App.proxy.battleProxy.voicePaths, static _ => { });
        });
    }

    public void LoadAssetBundlesAsync(List<string> assetBundleNameList, Action callback)
    {
        var loader = SceneLoader.Instance;
        loader.LoadListedAssetBundlesAsync(assetBundleNameList.FindAll(name => !loader.assetBundleNameToAssetMap.ContainsKey(name)), () =>
        {
            foreach (string name in assetBundleNameList)
                if (loader.assetBundleNameToAssetMap.TryGetValue(name, out var asset))
                    loadedAssets[name] = asset;
                else if (!IsSound(name))
                    Utils.LogError(name + "がAssetBundleに登録されていません");
            callback();
        });
    }

    /// <param name="callback">Runs once for each, as it arrives.</param>
    public void LoadAssetBundlesAsync(List<string> assetBundleNames, Action<object> callback)
    {
        foreach (string name in assetBundleNames)
            LoadAssetBundleAsync(name, callback);
    }

    public IDisposable? LoadAssetBundleAsync(string assetBundleName, Action<object>? callback = null) =>
        SceneLoader.Instance.LoadAssetBundleAsync<object>(assetBundleName, asset =>
        {
            loadedAssets[assetBundleName] = asset;
            callback?.Invoke(asset);
        });

    /// <summary>None when the battle has nothing of that name, or something else.</summary>
    public T? GetAsset<T>(string assetName)
        where T : class => loadedAssets.GetValueOrDefault(assetName) as T;

    public void Clear()
    {
        loadedAssetsBeforeBattle.Clear();
        loadedAssets.Clear();
        startVoice = winVoice = null;
    }

    /// <summary>Sounds are the sound manager's: it has them by the same names.</summary>
    private static bool IsSound(string name) =>
        name.StartsWith("gameobject/se/", StringComparison.Ordinal) || name.StartsWith("gameobject/voice/", StringComparison.Ordinal);
}
