namespace Orvane.Proxy;

/// <summary>Votes for favourites.</summary>
public partial class VoteProxy : BaseProxy { }
