namespace Orvane.Proxy;

/// <summary>The fighters' costumes.</summary>
public partial class AvatarProxy : BaseProxy { }
