namespace Orvane.UI;

/// <summary>What lists and their cells have in common.</summary>
public abstract class ViewController : Component
{
    /// <summary>The object with its rectangle.</summary>
    public Node CachedRectTransform => Node;

    public virtual string Title
    {
        get => "";
        set { }
    }
}
