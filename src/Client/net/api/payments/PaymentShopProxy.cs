namespace Orvane.Proxy;

/// <summary>Sells premium currency and stamina.</summary>
public partial class PaymentShopProxy : BaseProxy { }
