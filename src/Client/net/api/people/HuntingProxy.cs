namespace Orvane.Proxy;

/// <summary>The hunt of a guild.</summary>
public partial class HuntingProxy : BaseProxy { }
