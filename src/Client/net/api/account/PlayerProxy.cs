namespace Orvane.Proxy;

/// <summary>The player's own record: his name, his favourites, his age.</summary>
public partial class PlayerProxy : BaseProxy { }
