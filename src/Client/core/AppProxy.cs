using Orvane.Proxy;

namespace Orvane.Core;

/// <summary>One proxy of each kind for the whole run.</summary>
public partial class AppProxy
{
    public static AppProxy Instance { get; } = new();

    public readonly InventoryProxy inventoryProxy = new();
}
