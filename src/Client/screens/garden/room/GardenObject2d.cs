namespace Scenes.Garden;

/// <summary>The picture of something in a room.</summary>
public abstract class GardenObject2d : Component
{
    /// <summary>Once a frame, before the thing itself moves.</summary>
    public virtual void Execute() { }

    /// <summary>The higher, the nearer to the viewer.</summary>
    public abstract void SetSortingOrder(int order);
}
