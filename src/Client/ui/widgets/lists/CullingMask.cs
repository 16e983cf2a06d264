namespace Orvane.UI;

/// <summary>Switches off the rows of its list that have been scrolled out of sight.</summary>
public sealed class CullingMask : Component
{
    /// <summary>Whether a row lies wholly above or below.</summary>
    public bool OutScrollRect(Node item)
    {
        float place = GetPosYRelativeMask(item);
        return place >= item.Height + bufferY || place <= -bufferY - Node.Height;
    }

    /// <summary>How far a row's place lies above the upper edge.</summary>
    public float GetPosYRelativeMask(Node item) => listContent.LocalPosition.Y + item.LocalPosition.Y;

    protected override void OnCreated() => listContent = Node.FindPath("Content")!;

    protected override void OnUpdate()
    {
        foreach (var child in listContent.Children)
            if (child.Has<ListItemBase>(out var item) && item.isChildrenActive == OutScrollRect(child))
                item.SetChildrenActive(!item.isChildrenActive);
    }

    private const float bufferY = 10;

    private Node listContent = null!;
}
