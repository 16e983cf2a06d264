namespace Orvane.Core.AssetBundle;

/// <summary>An asset on its way to somebody who looks from time to time whether it has come, such as a routine.</summary>
public sealed class AssetBundleLoadAssetOperation
{
    public bool IsDone { get; private set; }

    /// <summary>There is none of that name.</summary>
    public bool IsError => IsDone && asset is null;

    /// <summary>Null while it is on its way.</summary>
    public object? GetAsset() => asset;

    /// <summary>Null also when it is of another kind.</summary>
    public T? GetAsset<T>()
        where T : class => asset as T;

    internal void End(object? asset) => (this.asset, IsDone) = (asset, true);

    private object? asset;
}
