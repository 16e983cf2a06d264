namespace Orvane.Proxy;

/// <summary>The market between players.</summary>
public partial class BazaarProxy : BaseProxy { }
