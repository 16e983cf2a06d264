namespace Orvane.Util;

/// <summary>Puts the picture, text or figure on its object into a layer of the stage when it starts.</summary>
public sealed class SortingLayer : Component
{
    [Bound]
    public string? layerName = "Default";

    [Bound]
    public int sortingOrder;

    protected override void OnStarted()
    {
        if (Get<Graphic>() == null && Get<Figure>() == null)
            return;
        if (layerName is not null)
            Node.Layer = layerName;
        Node.Order = sortingOrder;
    }
}
