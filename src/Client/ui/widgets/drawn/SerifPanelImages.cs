namespace Orvane.UI;

/// <summary>The plates behind spoken lines, by the number of their kind.</summary>
public sealed class SerifPanelImages : Component
{
    public Picture GetSerifPanelImage(int type) => _serif_panel_list[type];

    [Bound]
    private List<Picture> _serif_panel_list = [];
}
