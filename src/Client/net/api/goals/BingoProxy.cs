namespace Orvane.Proxy;

/// <summary>Bingo cards.</summary>
public partial class BingoProxy : BaseProxy { }
