namespace Orvane.Proxy;

/// <summary>Login and payment in the edition of the PC store.</summary>
public partial class VantorProxy : BaseProxy { }
