using System.Numerics;

namespace Scenes.Garden;

/// <summary>
/// A room has three measures. Its own: cells to the right (x), upwards (y) and backwards (z, so that the floor lies below 0), from its back corner.
/// Its place in the world, where it stands turned by half a right angle. And its picture, in units from the back corner, where a cell is a diamond
/// 64 wide and 32 high.
/// </summary>
public static class GardenUtils
{
    /// <summary>Smaller than it should be: places on furniture are measured with it.</summary>
    public const float Sin45 = 0.42435244f;

    public const float Cos45 = 0.66088974f;

    /// <summary>The floor.</summary>
    public const float Garden3DWorldY = 1000;

    /// <summary>Units of the picture for each unit of the world.</summary>
    public const float PerseConficient = 45.254833f;

    public static Vector3 Calculate3DFromGrid(Vector2 cell) => new(cell.X, 0, -cell.Y);

    public static Vector2 CalculateGridFrom3D(Vector3 place) => new(place.X, -place.Z);

    public static Vector2 Calculate2DFromGrid(Vector2 cell) => new(32 * cell.X - 32 * cell.Y, -16 * cell.X - 16 * cell.Y);

    /// <summary>From the world into the picture.</summary>
    public static Vector2 Calculate2D(Vector3 world) =>
        new(PerseConficient * world.X, PerseConficient * (world.Z + world.Y - Garden3DWorldY) * 0.5f);

    /// <summary>From the picture to the floor.</summary>
    public static Vector3 Calculate3D(Vector2 place) => new(place.X / PerseConficient, Garden3DWorldY, 2 * place.Y / PerseConficient);

    public static Vector3 CalcWorldPosFromLocalPos(float x, float z) => new(Cos45 * x - Sin45 * z, 0, Cos45 * z + Sin45 * x);

    public static Vector3 ToWorld(Vector3 room) => new(half * (room.X + room.Z), Garden3DWorldY + room.Y, half * (room.Z - room.X));

    public static Vector3 ToRoom(Vector3 world) => new(half * (world.X - world.Z), world.Y - Garden3DWorldY, half * (world.X + world.Z));

    private const float half = 0.70710677f;
}
