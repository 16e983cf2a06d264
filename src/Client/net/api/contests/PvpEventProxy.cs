namespace Orvane.Proxy;

/// <summary>Battles against other players' parties.</summary>
public partial class PvpEventProxy : BaseProxy { }
