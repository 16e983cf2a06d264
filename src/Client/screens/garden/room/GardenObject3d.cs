using System.Numerics;

namespace Scenes.Garden;

/// <summary>Something that stands in a room, whose picture shows it: it knows its place, and moves the picture there.</summary>
public abstract class GardenObject3d
{
    /// <summary>The room's lesson runs: nobody goes anywhere.</summary>
    public bool isTutorial;

    /// <summary>The object's place in the room's own measure.</summary>
    public Vector3 localPosition;

    /// <summary>The object's place in the world.</summary>
    public Vector3 position
    {
        get => GardenUtils.ToWorld(localPosition);
        set => localPosition = GardenUtils.ToRoom(value);
    }

    /// <summary>Whether the object was put away.</summary>
    public bool IsGone { get; private set; }

    public virtual bool isCeiling => false;

    public virtual bool isWall => false;

    public virtual bool isCarpet => false;

    /// <summary>What lies higher is drawn later, wherever it stands: only things of one level are in each other's way.</summary>
    public virtual int layerLevel => 0;

    /// <summary>One step of its life.</summary>
    public virtual void Execute(float seconds) { }

    /// <summary>The object's corner that is nearest to the viewer.</summary>
    public abstract Vector3 GetEdgeLocalPos();

    public virtual void Destroy() => IsGone = true;
}
