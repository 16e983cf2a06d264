namespace Orvane.UI;

/// <summary>A row that can switch off all that it shows while it is out of sight.</summary>
public class ListItemBase : Component
{
    public bool isChildrenActive { get; private set; } = true;

    public void SetChildrenActive(bool active)
    {
        foreach (var child in Node.Children)
            child.Active = active;
        var image = Get<Image>();
        if (image != null)
            image.Enabled = active;
        isChildrenActive = active;
        if (active)
            OnChildrenActiveTrue();
    }

    /// <summary>The row is in sight again: the place to bring it up to date.</summary>
    protected virtual void OnChildrenActiveTrue() { }
}
