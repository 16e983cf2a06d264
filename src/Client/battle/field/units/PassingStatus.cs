namespace Orvane.Battle.Unit;

/// <summary>Stars over a stunned head, a stitched mouth: an effect that plays again and again until it is removed.</summary>
internal sealed class PassingStatus
{
    public PassingStatus(UnitChip chip, FigureSheet sheet)
    {
        node = new Node("status", chip.Node) { Position = new(0, chip.Height), IgnoresLayout = true };
        var drawing = node.Add<Figure>();
        drawing.Sheet = sheet;
        drawing.Play("anime_1", loop: true);
    }

    public void Remove()
    {
        if (node != null)
            node.Destroy();
    }

    private readonly Node node;
}
