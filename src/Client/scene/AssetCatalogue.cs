using Orvane.Core.AssetBundle;

namespace Orvane.Core;

/// <summary>Finds the asset behind a package name: a picture, a figure, a place, a template or a sound.</summary>
public sealed class AssetCatalogue
{
    /// <summary>
    /// Calls back on the main thread, inside the call when the asset is loaded already; with null when there is none. Whoever asks for an
    /// asset that is on its way gets it with the others.
    /// </summary>
    public void Load(string name, Action<object?> done)
    {
        if (waiting.TryGetValue(name, out var others))
        {
            others.Add(done);
            return;
        }
        waiting[name] = [done];
        var assets = Stage.Current.Assets;
        if (name.Contains(AssetBundlePaths.texture2dPath, StringComparison.OrdinalIgnoreCase))
            assets.LoadPicture(name, picture => Deliver(name, picture));
        else
            assets.Load(PathOf(name), asset => Deliver(name, asset));
    }

    /// <summary>Forgets the asset; those who show it keep it.</summary>
    public void Release(string name) => Stage.Current.Assets.Forget(PathOf(name));

    private readonly Dictionary<string, List<Action<object?>>> waiting = [];

    /// <summary>Effects lie under a shorter name than the rows give them.</summary>
    private static string PathOf(string name) => name.Replace("effect_chip", "ec", StringComparison.OrdinalIgnoreCase);

    private void Deliver(string name, object? asset)
    {
        if (asset is null)
            Log.Warning($"There is no asset '{name}'.");
        waiting.Remove(name, out var calls);
        foreach (var call in calls ?? [])
            call(asset);
    }
}
