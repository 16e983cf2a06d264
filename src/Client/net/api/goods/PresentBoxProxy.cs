namespace Orvane.Proxy;

/// <summary>What the player has been sent.</summary>
public partial class PresentBoxProxy : BaseProxy { }
