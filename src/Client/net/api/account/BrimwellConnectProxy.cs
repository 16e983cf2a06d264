namespace Orvane.Proxy;

/// <summary>The link to the publisher's account.</summary>
public partial class BrimwellConnectProxy : BaseProxy { }
