namespace Orvane.Proxy;

/// <summary>Bounties.</summary>
public partial class BountyProxy : BaseProxy { }
