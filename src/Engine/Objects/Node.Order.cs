namespace Engine;

// What is drawn over what: the nearest layer and order up the tree count, then the place in the tree.
public sealed partial class Node
{
    /// <summary>The drawing layer of this object and all below it; null leaves it to the nearest ancestor that has one.</summary>
    public string? Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            Stage.TreeChanged();
        }
    }

    /// <summary>The place within the layer; higher is drawn later. 0 in an object without a layer leaves it to those above.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            Stage.TreeChanged();
        }
    }

    /// <summary>
    /// Keeps all below this object together: nothing from outside comes between, and layers and orders inside count only among each other.
    /// </summary>
    public bool SortsAsOne
    {
        get => sortsAsOne;
        set
        {
            if (sortsAsOne == value)
                return;
            sortsAsOne = value;
            Stage.TreeChanged();
        }
    }

    private string? layer;
    private int order;
    private bool sortsAsOne;
}
