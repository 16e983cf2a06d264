namespace Orvane.Proxy;

/// <summary>Fetches stories.</summary>
public partial class StoryProxy : BaseProxy { }
