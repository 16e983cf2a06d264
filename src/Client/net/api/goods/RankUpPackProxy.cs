namespace Orvane.Proxy;

/// <summary>The offers that come with a new rank.</summary>
public partial class RankUpPackProxy : BaseProxy { }
