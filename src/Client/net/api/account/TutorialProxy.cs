namespace Orvane.Proxy;

/// <summary>Tells the server which lessons the player has had.</summary>
public partial class TutorialProxy : BaseProxy { }
