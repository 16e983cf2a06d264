using System.Numerics;
using Orvane.Core;

namespace Scenes.Garden;

// In the player's hand: it keeps to the hand as it was taken, and is always over the cells on which it would land.
public sealed partial class GardenBuilding2d : ICarried
{
    /// <summary>Each movement of the hand.</summary>
    public Action<GardenBuilding2d>? onDragCallBack { get; set; }

    public Action<GardenBuilding2d>? onDragEndCallBack { get; set; }

    public void PickUp(Vector2 pointer)
    {
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.CATCH);
        grip = PlaceOf(pointer) - (gb3d.Hangs ? new(gb3d.AlongWalls * tileX, 0) : GardenUtils.Calculate2D(gb3d.position));
        _picture.Position = new(0, lifted);
    }

    public void Carry(Vector2 pointer)
    {
        if (!ableToDrag)
            return;
        Update3DPos(PlaceOf(pointer) - grip);
        onDragCallBack?.Invoke(this);
    }

    public void PutDown(Vector2 pointer)
    {
        _picture.Position = Vector2.Zero;
        if (!ableToDrag)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.RELEASE);
        Update3DPos(PlaceOf(pointer) - grip);
        onDragEndCallBack?.Invoke(this);
    }

    /// <summary>How high it floats over its cells.</summary>
    private const float lifted = 14;

    /// <summary>From its corner to the hand, or from the middle of what hangs.</summary>
    private Vector2 grip;

    private Vector2 PlaceOf(Vector2 pointer) => Node.Parent!.FromStage(pointer);
}
