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
        else if (PlaceOf(name) is { } place)
            done(assets.Has(place) ? assets.Scenery(place) : null);
        else
            done(assets.Has(name) ? assets.Figure(name) : null);
    }

    /// <summary>Battles, homes and stories name places in their own ways; each place is drawn once.</summary>
    private static string? PlaceOf(string name)
    {
        foreach (string beginning in placeNames)
            if (name.StartsWith(beginning, StringComparison.OrdinalIgnoreCase))
                return "places/" + name[beginning.Length..];
        return null;
    }

    private static readonly string[] placeNames = [AssetBundlePaths.home_bg + "home_bg_", AssetBundlePaths.bg_path];
}
