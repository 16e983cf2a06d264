namespace Orvane.Proxy;

/// <summary>Chat groups.</summary>
public partial class GroupChatProxy : BaseProxy { }
