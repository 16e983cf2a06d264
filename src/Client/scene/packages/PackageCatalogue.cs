using System.Security.Cryptography;
using System.Text.Json;

namespace Orvane.Core.AssetBundle;

/// <summary>
/// What the asset host offers and this machine lacks, or has only in another version. A client beside its own server lacks nothing: both
/// read the same files.
/// </summary>
public static class PackageCatalogue
{
    public static string BaseDownloadingURL =>
        $"{AssetBundlePaths.relativePath}/{AssetBundlePaths.buildOutputPath}/{AssetBundlePaths.GetPlatformFolderForAssetBundles()}";

    /// <summary>
    /// Calls back on the main thread with the files of these labels that are still to be fetched; null when the host doesn't answer. All files here
    /// are read for that, which takes seconds: the veil lies over them.
    /// </summary>
    public static void FindMissing(IReadOnlyCollection<string> labels, Action<List<PackageFile>?> done)
    {
        if (ContentFolders.Packages is null)
        {
            done([]);
            return;
        }
        var stage = Stage.Current;
        SceneLoader.Instance.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        Task.Run(async () =>
        {
            var missing = await Compare(labels);
            stage.Post(() =>
            {
                SceneLoader.Instance.HideHTTPConnectionModal();
                done(missing);
            });
        });
    }

    /// <summary>All that the host offers.</summary>
    /// <exception cref="TimeoutException">It has fallen silent.</exception>
    internal static async Task<List<PackageFile>> ReadList()
    {
        string url = $"{BaseDownloadingURL}/{AssetBundleManager.AssetBundleManifestName}";
        using var patience = new CancellationTokenSource(PackageDownload.longestSilence, App.Clock);
        try
        {
            using var answer = await PackageDownload.Client(url).GetAsync(url, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            answer.EnsureSuccessStatusCode();
            using var list = new MemoryStream();
            await PackageDownload.Copy(answer, list, long.MaxValue, CancellationToken.None);
            return JsonSerializer.Deserialize<List<PackageFile>>(list.ToArray())!;
        }
        catch (OperationCanceledException)
        {
            throw new TimeoutException($"{url} has sent nothing for {PackageDownload.longestSilence.TotalSeconds} s.");
        }
    }

    /// <summary>The file is there as it should be.</summary>
    private static bool IsPresent(PackageFile package, AssetFolders folders)
    {
        string name = Path.ChangeExtension(package.name, null);
        string? file = folders.Find(name, Path.GetExtension(package.name));
        return file is not null && Matches(file, package);
    }

    internal static bool Matches(string file, PackageFile package)
    {
        using var stream = File.OpenRead(file);
        return stream.Length == package.size && Convert.ToHexStringLower(SHA256.HashData(stream)) == package.hash;
    }

    private static async Task<List<PackageFile>?> Compare(IReadOnlyCollection<string> labels)
    {
        try
        {
            var folders = ContentFolders.Assets;
            return
            [
                .. (await ReadList())
                    .Where(package => package.IsHarmless && package.labels.Any(labels.Contains))
                    .DistinctBy(static package => package.name)
                    .AsParallel()
                    .AsOrdered()
                    .Where(package => !IsPresent(package, folders)),
            ];
        }
        catch (Exception failure)
        {
            // Whatever the host has sent, somebody waits for the answer.
            Log.Warning($"The list of packages can't be had: {failure.Message}");
            return null;
        }
    }
}
