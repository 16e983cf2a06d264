namespace Orvane.Proxy;

/// <summary>The weapons' special effects.</summary>
public partial class WeaponPassiveProxy : BaseProxy { }
