namespace Orvane.Proxy;

/// <summary>The titles that a player can bear.</summary>
public partial class TitleProxy : BaseProxy { }
