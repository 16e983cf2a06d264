namespace Orvane.Proxy;

/// <summary>Payment through the carrier.</summary>
public partial class SBPSProxy : BaseProxy { }
