using Orvane.Core.AssetBundle;
using Orvane.Sound;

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
        if (SoundKindOf(name) is { } kind)
            LoadSound(name, kind);
        else if (name.Contains(AssetBundlePaths.texture2dPath, StringComparison.OrdinalIgnoreCase))
            assets.LoadPicture(name, picture => Deliver(name, picture));
        else
            assets.Load(PathOf(name), asset => Deliver(name, asset));
    }

    /// <summary>Forgets the asset; those who show it keep it.</summary>
    public void Release(string name) => Stage.Current.Assets.Forget(PathOf(name));

    private readonly Dictionary<string, List<Action<object?>>> waiting = [];

    /// <summary>Homes name places in their own way; each place is drawn once.</summary>
    private static readonly string homePlace = AssetBundlePaths.home_bg + "home_bg_";

    private static readonly string titlePlace = AssetBundlePaths.title_bg + "title_bg_";

    private static string PathOf(string name)
    {
        if (name.StartsWith(homePlace, StringComparison.OrdinalIgnoreCase))
            return "places/" + name[homePlace.Length..];
        if (name.StartsWith(titlePlace, StringComparison.OrdinalIgnoreCase))
            return "places/title-" + name[(name.LastIndexOf('_') + 1)..];
        if (name.StartsWith(AssetBundlePaths.poem_path, StringComparison.OrdinalIgnoreCase))
            return "templates/poems/" + name[AssetBundlePaths.poem_path.Length..];
        // Effects lie under a shorter name than the rows give them.
        return name.Replace("effect_chip", "ec", StringComparison.OrdinalIgnoreCase);
    }

    private static readonly (string Folder, Func<string, SoundClip, SoundData> Create)[] soundKinds =
    [
        (AssetBundlePaths.bgm_path, static (name, clip) => new BGMData(name, clip)),
        (AssetBundlePaths.se_path, static (name, clip) => new SEData(name, clip)),
        (AssetBundlePaths.jingle_path, static (name, clip) => new JingleData(name, clip)),
        (AssetBundlePaths.voice_path, static (name, clip) => new VoiceData(name, clip)),
    ];

    private static Func<string, SoundClip, SoundData>? SoundKindOf(string name) =>
        Array.Find(soundKinds, kind => name.StartsWith(kind.Folder, StringComparison.OrdinalIgnoreCase)).Create;

    /// <summary>Several names lead to one recording; the sound keeps the name by which it was asked for.</summary>
    private void LoadSound(string name, Func<string, SoundClip, SoundData> create)
    {
        string sound = name[(name.LastIndexOf('/') + 1)..];
        if (SoundNames.PathOf(sound) is { } path)
            Stage.Current.Assets.Load(path, clip => Deliver(name, clip is SoundClip recording ? create(sound, recording) : null));
        else
            Deliver(name, null);
    }

    private void Deliver(string name, object? asset)
    {
        if (asset is null)
            Log.Warning($"There is no asset '{name}'.");
        waiting.Remove(name, out var calls);
        foreach (var call in calls ?? [])
            Stage.CallEach(() => call(asset));
    }
}
