namespace Orvane.UI;

/// <summary>
/// A window that is no higher than its list needs. Its template gives it the greatest height; what the list does not fill is cut away.
/// </summary>
public sealed class AsHighAsNeeded : Component
{
    protected override void OnCreated() => greatest = Node.Height;

    protected override void OnUpdate()
    {
        float rest = Node.Height - _content.Parent!.Height;
        float needed = Math.Clamp(rest + _content.Height, Math.Min(_least, greatest), greatest);
        if (MathF.Abs(needed - Node.Height) > 0.5f)
            Node.Height = needed;
    }

    /// <summary>The list itself, which grows; its parent is the part of it that is seen.</summary>
    [Bound]
    private Node _content = null!;

    [Bound]
    private float _least = 200;

    private float greatest;
}
