using System.Numerics;

namespace Orvane.UI;

/// <summary>A line with a mark at each end. The ends follow two objects, or stand where code puts them.</summary>
public sealed class ConnectLine : Component
{
    /// <summary>Whom the start and the end follow; either may be missing.</summary>
    [Bound(Optional = true)]
    public Node[] _targets = [];

    public void SetStartingPointWorldPosition(Vector2 position) => Put(0, startingPointImage, position);

    public void SetEndPointWorldPosition(Vector2 position) => Put(1, endPointImage, position);

    /// <summary>A point of the stage as seen from this object.</summary>
    public Vector2 WorldToLocalPosition(Vector2 position) => Node.FromStage(position);

    public Vector2 WorldToLocalPosition(Node other) => WorldToLocalPosition(other.StagePosition);

    /// <summary>Of the line and of both marks.</summary>
    [Bound]
    public Colour color { get; set; } = Colour.Black;

    public Line line { get; set; } = null!;

    public Image? startingPointImage { get; set; }

    public Image? endPointImage { get; set; }

    protected override void OnCreated() => Refresh();

    protected override void OnLateUpdate()
    {
        Follow(0, startingPointImage!);
        Follow(1, endPointImage!);
        Refresh();
    }

    public void Refresh()
    {
        if (line == null || startingPointImage == null || endPointImage == null)
            Reset();
        startingPointImage!.Colour = endPointImage!.Colour = line!.Colour = color;
        line.startingPoint = startingPointImage.Node.LocalPosition;
        line.endPoint = endPointImage.Node.LocalPosition;
    }

    /// <summary>Finds its parts below it, and makes those that are missing.</summary>
    public void Reset()
    {
        (Node.Position, Node.Extent) = (Vector2.Zero, Vector2.Zero);
        line = PartNamed<Line>("Line");
        startingPointImage = PartNamed<Image>("StartingPointImage");
        endPointImage = PartNamed<Image>("EndPointImage");
    }

    private const float markSize = 20;

    private T PartNamed<T>(string name)
        where T : Graphic, new()
    {
        var part = Node.Find(name);
        if (part != null && part.Has<T>(out var found))
            return found;
        var made = new Node(name, Node) { Extent = new(markSize) }.Add<T>();
        made.Tappable = false;
        return made;
    }

    private bool HasTarget(int end) => end < _targets.Length && _targets[end] != null;

    private void Follow(int end, Image mark)
    {
        if (HasTarget(end))
            mark.Node.StagePosition = _targets[end].StagePosition;
    }

    private void Put(int end, Image? mark, Vector2 position)
    {
        if (HasTarget(end) || mark == null)
            return;
        mark.Node.StagePosition = position;
        Refresh();
    }
}
