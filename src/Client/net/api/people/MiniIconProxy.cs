namespace Orvane.Proxy;

/// <summary>The small icons of the home screen.</summary>
public partial class MiniIconProxy : BaseProxy { }
