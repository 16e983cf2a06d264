namespace Orvane.Proxy;

/// <summary>Quests that are no battles: deliveries and stories.</summary>
public partial class QuestProxy : BaseProxy { }
