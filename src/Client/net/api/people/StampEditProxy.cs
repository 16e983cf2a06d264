namespace Orvane.Proxy;

/// <summary>The player's own set of stamps.</summary>
public partial class StampEditProxy : BaseProxy { }
