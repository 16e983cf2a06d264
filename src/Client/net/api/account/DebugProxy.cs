namespace Orvane.Proxy;

/// <summary>What only developers ask the server for.</summary>
public partial class DebugProxy : BaseProxy { }
