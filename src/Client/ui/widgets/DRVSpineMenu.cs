namespace Orvane.UI;

/// <summary>Marks the menu of a figure's clips. It has no behaviour of its own.</summary>
public sealed class DRVSpineMenu : Component;
