namespace Orvane.Proxy;

/// <summary>The fighters' skills.</summary>
public partial class ActiveAbilityProxy : BaseProxy { }
