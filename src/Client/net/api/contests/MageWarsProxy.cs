namespace Orvane.Proxy;

/// <summary>The war of the mages.</summary>
public partial class MageWarsProxy : BaseProxy { }
