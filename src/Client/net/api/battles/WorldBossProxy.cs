namespace Orvane.Proxy;

/// <summary>The boss that everybody fights.</summary>
public partial class WorldBossProxy : BaseProxy { }
