using System.Numerics;
using Orvane.Util;
using Orvane.VO;
using ACTION = Orvane.VO.GardenObjectVO.ACTION;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Scenes.Garden;

/// <summary>A piece of furniture as it stands in the room: where, what of the floor it takes, and where fighters use it.</summary>
public sealed class GardenBuilding3d : GardenObject3d
{
    public GardenBuilding2d gb2d { get; }

    public GardenObjectVO gardenObjectVO { get; }

    /// <summary>The piece's width and depth as it stands, turned or not.</summary>
    public Vector2 Size { get; private set; }

    public override bool isCeiling => gardenObjectVO.category == (int)CATEGORY.CEILING;

    public override bool isWall => gardenObjectVO.category == (int)CATEGORY.WALL;

    public override bool isCarpet => gardenObjectVO.category == (int)CATEGORY.CARPET;

    /// <summary>Whether the piece hangs on a wall or from the ceiling.</summary>
    public bool Hangs => isWall || isCeiling;

    public override int layerLevel =>
        isCeiling ? 1
        : isWall ? -1
        : isCarpet ? -2
        : 0;

    /// <summary>One has to walk round it.</summary>
    public bool ableToNavMesh => layerLevel == 0;

    /// <summary>The middle of what it covers, in the world.</summary>
    public Vector3 centerPos => GardenUtils.ToWorld(Centre);

    /// <summary>The middle of the piece in the room's own measure.</summary>
    public Vector3 Centre => localPosition + new Vector3(Size.X / 2, 0, -Size.Y / 2);

    /// <summary>How far the middle of what hangs is from the walls' corner, in cells: along the right wall, or below 0 along the left one.</summary>
    public float AlongWalls
    {
        get => IsOnLeftWall ? localPosition.Z - Size.Y / 2 : localPosition.X + Size.X / 2;
        set
        {
            float half = (IsOnLeftWall ? Size.Y : Size.X) / 2;
            localPosition = value > 0 ? new(Math.Max(value - half, 0), 0, 1) : new(-1, 0, Math.Min(value + half, 0));
        }
    }

    public GardenBuilding3d(GardenBuilding2d picture, GardenObjectVO record)
    {
        (gb2d, gardenObjectVO) = (picture, record);
        localPosition = record.pos3d;
        SetCollision();
        UpdateCacheByCurrent();
    }

    public override void Execute(float seconds) => gb2d.UpdatePosture(position);

    public override Vector3 GetEdgeLocalPos() => localPosition + new Vector3(Size.X, 0, -Size.Y);

    /// <summary>Takes the record's flip over.</summary>
    public void SetCollision()
    {
        Size = gardenObjectVO.collision;
        UpdatePlaceSpotsPos();
    }

    /// <summary>Puts it onto the nearest cells on which it can stand or hang.</summary>
    public Vector3 RoundPos()
    {
        localPosition = Snap(localPosition);
        // Turned it covers other cells: they are measured anew.
        if (Hangs && AutoWallReverse(localPosition.X, localPosition.Z))
            localPosition = Snap(localPosition);
        return localPosition;
    }

    /// <summary>The left wall shows the other side of what hangs there.</summary>
    /// <returns>Whether the piece had to be turned.</returns>
    public bool AutoWallReverse(float roundX, float roundZ)
    {
        bool isOnLeftWall = roundX < -roundZ;
        if (gardenObjectVO.inversed == isOnLeftWall)
            return false;
        gardenObjectVO.inversed = isOnLeftWall;
        SetCollision();
        gb2d.ShowFlip();
        return true;
    }

    /// <summary>The player has agreed to where it stands.</summary>
    public void UpdateCacheByCurrent() => (cachedPos, cachedInversed) = (localPosition, gardenObjectVO.inversed);

    /// <summary>Where he had agreed last, and to which flip.</summary>
    public (Vector3 Place, bool Inversed) Agreed => (cachedPos, cachedInversed);

    public void ApplyCacheToCurrent() => GoBack(cachedPos, cachedInversed);

    public void GoBack(Vector3 place, bool inversed)
    {
        (localPosition, gardenObjectVO.inversed) = (place, inversed);
        gb2d.UpdateReverse();
        UpdateCacheByCurrent();
    }

    public List<GardenPlaceSpot> CreatePlaceSpots()
    {
        foreach (var place in GetPlaceSpotPos())
            gardenPlaceSpots.Add(CreatePlaceSpot(place, GardenUnit3d.Direction.NONE));
        return gardenPlaceSpots;
    }

    public GardenPlaceSpot CreatePlaceSpot(Vector3 localPosition, GardenUnit3d.Direction direction) =>
        new(direction, this) { localPosition = localPosition };

    /// <summary>Where one stands to use it, seen from its back corner: before its front, or beside it.</summary>
    public List<Vector3> GetPlaceSpotPos()
    {
        var (w, d) = (Size.X, Size.Y);
        bool inversed = gardenObjectVO.inversed;
        return (ACTION)gardenObjectVO.action switch
        {
            ACTION.SIT when inversed => [.. Seats(d).Select(seat => new Vector3(w + 0.5f, 0, -seat))],
            ACTION.SIT => [.. Seats(w).Select(seat => new Vector3(seat, 0, -0.5f - d))],
            ACTION.SLEEP => [inversed ? new(w / 2, 0, -0.5f - d) : new(w + 0.5f, 0, -d / 2)],
            ACTION.BATH => [inversed ? new(w / 2 - 0.5f, 0, -0.5f - d) : new(w + 0.5f, 0, 0.5f - d / 2)],
            ACTION.DANCE_1 or ACTION.MUSIC => [new(w + 0.5f, 0, -d / 2), new(w / 2, 0, -0.5f - d)],
            ACTION.DANCE_2 or ACTION.KEYBOARD => [inversed ? new(w / 2, 0, 0.5f) : new(-0.5f, 0, -d / 2)],
            _ => [],
        };
    }

    public void UpdatePlaceSpotsPos()
    {
        if (gardenPlaceSpots.Count == 0)
            return;
        foreach (var (place, position) in GetPlaceSpotPos().Index())
            gardenPlaceSpots[place].localPosition = position;
    }

    /// <summary>What hangs does so at this height.</summary>
    private const float hangingHeight = 2;

    private readonly List<GardenPlaceSpot> gardenPlaceSpots = [];
    private Vector3 cachedPos;
    private bool cachedInversed;

    private bool IsOnLeftWall => localPosition.X < 0;

    /// <summary>A narrow seat has one place, a wide one has arms at both ends.</summary>
    private static IEnumerable<float> Seats(float length) =>
        length <= 2 ? [0.5f] : Enumerable.Range(1, (int)length - 2).Select(i => (float)i);

    private Vector3 Snap(Vector3 place)
    {
        const int last = GardenManager.GRID_WIDTH_X + 1;
        float x = Math.Min(Utils.RoundToMultiNumber(place.X, 1), last - Size.X);
        float z = Math.Max(Utils.RoundToMultiNumber(place.Z, 1), Size.Y - last);
        if (!Hangs)
            return RoundMinPos(new(x, Utils.RoundToMultiNumber(place.Y, 1), z));
        return x > -z ? new(RoundXMinPos(x), hangingHeight, 1) : new(-1, hangingHeight, RoundZMinPos(z));
    }

    /// <summary>Not beyond the back corner's two walls.</summary>
    private static Vector3 RoundMinPos(Vector3 place) => new(RoundXMinPos(place.X), place.Y, RoundZMinPos(place.Z));

    private static float RoundXMinPos(float x) => Math.Max(x, 0);

    private static float RoundZMinPos(float z) => Math.Min(z, 0);
}
