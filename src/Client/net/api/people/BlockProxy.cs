namespace Orvane.Proxy;

/// <summary>Players whom one does not want to hear.</summary>
public partial class BlockProxy : BaseProxy { }
