namespace Orvane.Proxy;

/// <summary>Sets of weapons.</summary>
public partial class WeaponMySetProxy : BaseProxy { }
