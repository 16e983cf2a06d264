namespace Orvane.Proxy;

/// <summary>All rankings.</summary>
public partial class RankingProxy : BaseProxy { }
