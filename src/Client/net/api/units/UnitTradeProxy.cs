namespace Orvane.Proxy;

/// <summary>Trades for fighters.</summary>
public partial class UnitTradeProxy : BaseProxy { }
