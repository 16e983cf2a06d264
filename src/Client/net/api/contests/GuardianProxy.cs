namespace Orvane.Proxy;

/// <summary>The party that defends the player's seat.</summary>
public partial class GuardianProxy : BaseProxy { }
