namespace Orvane.Proxy;

/// <summary>Quests against the clock.</summary>
public partial class SpeedRunProxy : BaseProxy { }
