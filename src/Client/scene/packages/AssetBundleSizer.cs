using System.Globalization;
using Orvane.Util;

namespace Orvane.Core.AssetBundle;

/// <summary>Sizes of packages, from the table that the asset host keeps beside them.</summary>
public static class AssetBundleSizer
{
    public const string FILENAME = "size.csv";

    /// <summary>Calls back with the bytes of all of them together; with 0 when the table can't be had.</summary>
    public static void LoadDownloadSize(IEnumerable<string> assetBundleNames, Action<int> onComplete) =>
        SceneLoader.Instance.StartRoutine(Load(assetBundleNames, onComplete));

    /// <summary>What the table does not list adds nothing.</summary>
    public static int CalcDownloadSize(IEnumerable<string> assetBundleNames, IReadOnlyDictionary<string, int> assetBundleSizes) =>
        assetBundleNames.Sum(assetBundleSizes.GetValueOrDefault);

    /// <summary>Reads lines of a name and a size. What is no such line is passed over.</summary>
    public static Dictionary<string, int> Read(string table)
    {
        var sizes = new Dictionary<string, int>();
        foreach (string line in table.Split('\n', StringSplitOptions.TrimEntries))
            if (
                line.Split(',') is [var name, var size]
                && int.TryParse(size, CultureInfo.InvariantCulture, out int bytes)
                && !sizes.TryAdd(name, bytes)
            )
                Log.Error("同じAssetBundle名が存在しています！");
        return sizes;
    }

    private static IEnumerator<Wait> Load(IEnumerable<string> names, Action<int> onComplete)
    {
        Dictionary<string, int> sizes = [];
        yield return SceneLoader.Instance.StartRoutine(LoadAssetBundleSizes(read => sizes = read));
        onComplete(CalcDownloadSize(names, sizes));
    }

    /// <param name="onRead">Gets the table; it isn't called when that can't be had.</param>
    private static IEnumerator<Wait> LoadAssetBundleSizes(Action<Dictionary<string, int>> onRead)
    {
        var request = ServerRequest.Start($"{PackageCatalogue.BaseDownloadingURL}/{FILENAME}", new Dictionary<string, string>());
        yield return Wait.Until(() => request.isDone);
        bool isNetworkError = request.IsBrokenOff || request.Status == 0;
        Utils.Log(
            $"Downloading {FILENAME}... isDone:{request.isDone} isHttpError:{!isNetworkError && request.error.Length > 0} isNetworkError:{isNetworkError}"
        );
        if (request.error.Length > 0)
            Log.Error($"Failed download {FILENAME}: {request.error}");
        else
            onRead(Read(request.text));
    }
}
