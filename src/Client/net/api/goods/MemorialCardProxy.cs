namespace Orvane.Proxy;

/// <summary>The memorial cards.</summary>
public partial class MemorialCardProxy : BaseProxy { }
