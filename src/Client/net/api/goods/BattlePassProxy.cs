namespace Orvane.Proxy;

/// <summary>The battle pass.</summary>
public partial class BattlePassProxy : BaseProxy { }
