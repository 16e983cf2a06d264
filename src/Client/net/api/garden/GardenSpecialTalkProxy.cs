namespace Orvane.Proxy;

/// <summary>What the fighters have to say in the room.</summary>
public partial class GardenSpecialTalkProxy : BaseProxy { }
