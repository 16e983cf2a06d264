namespace Orvane.Proxy;

/// <summary>Battles for points with raised fighters.</summary>
public partial class SpScoreAttackProxy : BaseProxy { }
