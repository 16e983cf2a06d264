namespace Orvane.Proxy;

/// <summary>The teams of an event.</summary>
public partial class TeamBattleProxy : BaseProxy { }
