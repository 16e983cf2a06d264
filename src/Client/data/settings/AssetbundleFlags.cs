namespace Orvane.Core;

/// <summary>The packages of old events have been removed.</summary>
public partial class AssetbundleFlags : SavableSingleton<AssetbundleFlags>
{
    public bool isDeleteOldEventAsset;
}
