using Orvane.SceneController;

namespace Orvane.Core.AssetBundle;

// The host's list of packages, for whoever wants to know what there is before he loads any. What this machine lacks, PackageCatalogue finds.
public sealed partial class AssetBundleManager
{
    public const string AssetBundleManifestName = "packages.json";

    /// <summary>What the host offers; null until <see cref="DownloadManifest"/> has fetched it.</summary>
    public static IReadOnlyList<PackageFile>? AssetBundleManifest { get; set; }

    /// <summary>The forms that are wanted of packages that come in several, the best first: "hd" for "unit.hd". Nothing asks for one yet.</summary>
    public static string[] Variants { get; set; } = [];

    /// <returns>The package in the best of the wanted forms that the host offers; the same name where there is no choice.</returns>
    public static string RemapVariantName(string name)
    {
        if (Variants.Length == 0 || AssetBundleManifest is null)
            return name;
        List<string> forms =
        [
            .. AssetBundleManifest.Select(static file => Path.ChangeExtension(file.name, null)).Where(static form => form.Contains('.')),
        ];
        if (!forms.Contains(name))
            return name;
        string package = name.Split('.')[0];
        return forms
            .Select(static form => (Name: form, Parts: form.Split('.', 2)))
            .Where(form => form.Parts[0] == package && Variants.Contains(form.Parts[1]))
            .OrderBy(form => Array.IndexOf(Variants, form.Parts[1]))
            .FirstOrDefault()
            .Name
            ?? name;
    }

    /// <summary>Fetches the list. A host that sends nothing is told to the player, and leads to the title.</summary>
    public static Promise DownloadManifest()
    {
        ResetAssetBundleDownloader();
        var loading = new Promise();
        manifest = (loading, DownloadState.Running);
        var stage = Stage.Current;
        Task.Run(async () =>
        {
            try
            {
                var packages = await PackageCatalogue.ReadList();
                stage.Post(() => End(loading, packages, null));
            }
            catch (Exception failure)
            {
                stage.Post(() => End(loading, null, failure));
            }
        });
        return loading;
    }

    /// <summary>Forgets what was fetched or has failed, and what is still on its way. The list that came last stays.</summary>
    public static void ResetAssetBundleDownloader() => manifest = default;

    public static bool IsInDownloading(string name) => StateOf(name) == DownloadState.Running;

    public static bool IsDownloadComplete(string name) => StateOf(name) == DownloadState.Complete;

    public static bool IsErrorComplete(string name) => StateOf(name) == DownloadState.Failed;

    /// <summary>What a package holds, by the first folder of its name.</summary>
    public static Type? GetAssetTypeFor(string assetBundleName)
    {
        switch (assetBundleName.Split('/')[0])
        {
            case AssetBundlePaths.gameobjectPath:
                return typeof(Template);
            case AssetBundlePaths.texture2dPath:
                return typeof(Picture);
            default:
                Log.Error("not implemented type! Please implement.");
                return null;
        }
    }

    private enum DownloadState
    {
        None,
        Running,
        Complete,
        Failed,
    }

    private static (Promise? Loading, DownloadState State) manifest;

    private static DownloadState StateOf(string name) => name == AssetBundleManifestName ? manifest.State : DownloadState.None;

    private static void End(Promise loading, List<PackageFile>? packages, Exception? failure)
    {
        if (manifest.Loading != loading)
            return;
        if (failure is null)
        {
            (AssetBundleManifest, manifest.State) = (packages, DownloadState.Complete);
            loading.Resolve();
            return;
        }
        Log.Warning($"The list of packages can't be had: {failure.Message}");
        manifest.State = DownloadState.Failed;
        if (failure is TimeoutException)
        {
            ResetAssetBundleDownloader();
            DialogManager.Open(
                ConfirmDialog.Build(
                    "エラー",
                    "タイムアウトが発生したため、\nダウンロードを中止してタイトル画面に戻ります。",
                    App.ReturnToTitle,
                    "決定"
                )
            );
        }
        loading.Reject(failure);
    }
}
