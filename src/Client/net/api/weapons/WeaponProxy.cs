namespace Orvane.Proxy;

/// <summary>The player's weapons.</summary>
public partial class WeaponProxy : BaseProxy { }
