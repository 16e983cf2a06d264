namespace Orvane.Proxy;

/// <summary>Missions and the encyclopaedia's goals.</summary>
public partial class AchievementProxy : BaseProxy { }
