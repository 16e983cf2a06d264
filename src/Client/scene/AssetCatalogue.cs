using Orvane.Core.AssetBundle;

namespace Orvane.Core;

/// <summary>Finds the asset behind a package name: a picture, a figure, a place or a template.</summary>
public static class AssetCatalogue
{
    /// <summary>Calls back on the main thread, inside the call when it is loaded already; with null when there is nothing of that name.</summary>
    public static void Load(string name, Action<object?> done)
    {
        var assets = Stage.Current.Assets;
        if (name.Contains(AssetBundlePaths.texture2dPath, StringComparison.OrdinalIgnoreCase))
            assets.LoadPicture(name, done);
        else
            done(assets.Has(name) ? assets.Figure(name) : null);
    }
}
