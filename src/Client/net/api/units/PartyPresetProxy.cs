namespace Orvane.Proxy;

/// <summary>The parties that the player has put aside.</summary>
public partial class PartyPresetProxy : BaseProxy { }
