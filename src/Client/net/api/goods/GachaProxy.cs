namespace Orvane.Proxy;

/// <summary>Draws.</summary>
public partial class GachaProxy : BaseProxy { }
