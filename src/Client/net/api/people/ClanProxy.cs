namespace Orvane.Proxy;

/// <summary>The alliances.</summary>
public partial class ClanProxy : BaseProxy { }
