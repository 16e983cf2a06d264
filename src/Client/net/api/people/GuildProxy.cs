namespace Orvane.Proxy;

/// <summary>Guilds.</summary>
public partial class GuildProxy : BaseProxy { }
