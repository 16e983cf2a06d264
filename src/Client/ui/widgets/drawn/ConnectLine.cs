using System.Numerics;

namespace Orvane.UI;

/// <summary>A line with a mark at each end. The ends follow two objects, or stand where code puts them.</summary>
public sealed class ConnectLine : Component
{
    /// <summary>Whom the start and the end follow; either may be missing.</summary>
    [Bound(Optional = true)]
    public Node[] _targets = [];

    public void SetStartingPointWorldPosition(Vector2 position) => Put(0, _startingPointImage, position);

    public void SetEndPointWorldPosition(Vector2 position) => Put(1, _endPointImage, position);

    /// <summary>A point of the stage as seen from this object.</summary>
    public Vector2 WorldToLocalPosition(Vector2 position) => Node.FromStage(position);

    protected override void OnCreated() => Refresh();

    protected override void OnLateUpdate()
    {
        Follow(0, _startingPointImage);
        Follow(1, _endPointImage);
        Refresh();
    }

    public void Refresh()
    {
        _line.startingPoint = _startingPointImage.LocalPosition;
        _line.endPoint = _endPointImage.LocalPosition;
    }

    [Bound(Below = true)]
    private Line _line = null!;

    [Bound(Below = true)]
    private Node _startingPointImage = null!;

    [Bound(Below = true)]
    private Node _endPointImage = null!;

    private bool HasTarget(int end) => end < _targets.Length && _targets[end] != null;

    private void Follow(int end, Node mark)
    {
        if (HasTarget(end))
            mark.StagePosition = _targets[end].StagePosition;
    }

    private void Put(int end, Node mark, Vector2 position)
    {
        if (HasTarget(end))
            return;
        mark.StagePosition = position;
        Refresh();
    }
}
