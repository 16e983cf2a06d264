namespace Orvane.Proxy;

/// <summary>The areas of the world map.</summary>
public partial class AreaProxy : BaseProxy { }
