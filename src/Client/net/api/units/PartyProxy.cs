namespace Orvane.Proxy;

/// <summary>The player's parties.</summary>
public partial class PartyProxy : BaseProxy { }
