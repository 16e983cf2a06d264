namespace Orvane.Proxy;

/// <summary>Climbs the towers.</summary>
public partial class TowerProxy : BaseProxy { }
