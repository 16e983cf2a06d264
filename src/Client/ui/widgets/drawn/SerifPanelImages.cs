namespace Orvane.UI;

/// <summary>The plates behind spoken lines, by the number of their kind.</summary>
public sealed class SerifPanelImages : Component
{
    public Picture GetSerifPanelImage(int type) => serif_panel_list[type];

    [Bound]
    private List<Picture> serif_panel_list = [];
}
