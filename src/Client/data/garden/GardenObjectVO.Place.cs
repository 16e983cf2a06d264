using System.Numerics;

namespace Orvane.VO;

/// <remarks>Where the object stands, how many tiles it takes and how large its picture is.</remarks>
public partial class GardenObjectVO
{
    private const int tileWidth = 64;
    private const int tileHeight = 32;

    /// <summary>In units of the room; the fields hold tenths.</summary>
    public Vector3 pos3d
    {
        get => new(position_x * 0.1f, position_y * 0.1f, position_z * 0.1f);
        set
        {
            position_x = (int)(value.X * 10);
            position_y = (int)(value.Y * 10);
            position_z = (int)(value.Z * 10);
        }
    }

    /// <summary>The tiles that it takes as it stands.</summary>
    public Vector2 collision => inversed ? new(masterVO.depth, masterVO.width) : new(masterVO.width, masterVO.depth);

    public int originCollisionX => masterVO.width;

    public int originCollisionY => masterVO.depth;

    public int height => masterVO.height;

    public bool isUnitObject => masterVO is { width: 1, depth: 1, height: 1 };

    public Vector2 texPixel => CalcTexturePixel(masterVO.width, masterVO.depth, masterVO.height);

    public Vector2 colPixel => CalcCollisionPixel(masterVO.width, masterVO.depth);

    public static Vector2 CalcTexturePixel(int width, int depth, int height) =>
        CalcCollisionPixel(width, depth) + new Vector2(0, height * tileHeight);

    /// <summary>The size of the footprint: each further tile in either direction reaches half a tile right and down.</summary>
    public static Vector2 CalcCollisionPixel(int width, int depth) => new Vector2(tileWidth, tileHeight) * (width + depth) / 2;
}
