namespace Orvane.Proxy;

/// <summary>Lets fighters evolve.</summary>
public partial class EvoloveProxy : BaseProxy { }
