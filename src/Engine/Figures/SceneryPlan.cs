namespace Engine;

/// <summary>The layers of a place, from back to front, with their pictures.</summary>
public sealed class SceneryPlan
{
    internal IReadOnlyList<(PlaceLayer Layer, Picture Picture)> Layers { get; private init; } = [];

    internal static SceneryPlan Read(string path, byte[] file, AssetStore assets) =>
        new() { Layers = [.. PlaceFile.Read(file).Layers.Select(layer => (layer, assets.Picture(PictureOf(path, layer))))] };

    /// <summary>The paths of all pictures that the place consists of.</summary>
    internal static IEnumerable<string> PicturesOf(string path, byte[] file) =>
        [.. PlaceFile.Read(file).Layers.Select(layer => PictureOf(path, layer))];

    private static string PictureOf(string path, PlaceLayer layer) => path + Path.ChangeExtension(layer.Picture, null);
}
