namespace Orvane.Proxy;

/// <summary>The item shops.</summary>
public partial class ShopProxy : BaseProxy { }
