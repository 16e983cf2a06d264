namespace Orvane.Proxy;

/// <summary>The player's fighters.</summary>
public partial class UnitProxy : BaseProxy { }
