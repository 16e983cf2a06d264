namespace Orvane.Proxy;

/// <summary>Raises the fighters' soul rank.</summary>
public partial class EnhancementProxy : BaseProxy { }
