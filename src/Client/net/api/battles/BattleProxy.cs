namespace Orvane.Proxy;

/// <summary>Starts and finishes battles.</summary>
public partial class BattleProxy : BaseProxy { }
