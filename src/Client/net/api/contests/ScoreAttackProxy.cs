namespace Orvane.Proxy;

/// <summary>Battles for points.</summary>
public partial class ScoreAttackProxy : BaseProxy { }
