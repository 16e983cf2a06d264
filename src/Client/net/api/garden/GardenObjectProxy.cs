namespace Orvane.Proxy;

/// <summary>The furniture of the room.</summary>
public partial class GardenObjectProxy : BaseProxy { }
