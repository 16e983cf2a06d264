namespace Orvane.Proxy;

/// <summary>The rooms in which a raid gathers.</summary>
public partial class MatchingProxy : BaseProxy { }
