namespace Orvane.Proxy;

/// <summary>The player's room.</summary>
public partial class GardenProxy : BaseProxy { }
