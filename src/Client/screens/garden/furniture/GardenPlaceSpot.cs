using System.Numerics;

namespace Scenes.Garden;

/// <summary>Where a fighter stands before he uses a piece of furniture. One at a time.</summary>
public sealed class GardenPlaceSpot(GardenUnit3d.Direction direction, GardenBuilding3d building)
{
    public GardenUnit3d.Direction direction { get; } = direction;

    public GardenBuilding3d gb3d { get; } = building;

    public bool used { get; private set; }

    /// <summary>Who has it, or is on his way.</summary>
    public GardenUnit2d? _spotgu2d { get; private set; }

    /// <summary>Seen from its piece.</summary>
    public Vector3 localPosition { get; set; }

    /// <summary>In the room.</summary>
    public Vector3 roomPosition => gb3d.localPosition + localPosition;

    public void Reserve(GardenUnit2d unit) => (used, _spotgu2d) = (true, unit);

    public void Release() => (used, _spotgu2d) = (false, null);
}
