using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of the tree in its object's rectangle: what it looks at lies in the middle, and the nearer it is, the larger.
/// Its place and size are measured in world units, everything in the tree in units of the stage.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Half the height, in world units, that is in view when nothing is enlarged.</summary>
    public const float NaturalSize = 6.5f;

    /// <summary>Units of the stage for one of the world.</summary>
    public static readonly float UnitsInWorld = Stage.DesignSize.Y / (2 * NaturalSize);

    /// <summary>What it looks at; its object moves and scales.</summary>
    [Bound]
    public Node World
    {
        get => world;
        set
        {
            world = value;
            Aim();
        }
    }

    /// <summary>Half the height, in world units, that is in view.</summary>
    [Bound]
    public float Size
    {
        get => size;
        set
        {
            size = MathF.Max(value, smallest);
            Aim();
        }
    }

    /// <summary>The point of the world that lies in the middle of the view.</summary>
    [Bound]
    public Vector2 Place
    {
        get => place;
        set
        {
            place = value;
            Aim();
        }
    }

    public Vector2 ToStage(Vector2 worldPoint) => World.ToStage(worldPoint * UnitsInWorld);

    /// <summary>Both at once: <c>Look(to, 5, 0.5f).Ease(Easing.CircOut).Start()</c>.</summary>
    public ValueTween Look(Vector2 at, float newSize, float seconds) =>
        new(
            this,
            static target => target is Camera camera ? new(camera.place, camera.size, 0) : default,
            static (target, value) =>
            {
                var camera = (Camera)target;
                camera.place = new(value.X, value.Y);
                camera.Size = value.Z;
            },
            new(at, newSize, 0),
            seconds
        );

    protected internal override void OnEnabled()
    {
        if (world is not null)
            world.Active = true;
    }

    /// <summary>Switched off, it shows nothing.</summary>
    protected internal override void OnDisabled()
    {
        if (Node.ActiveInTree && world is not null)
            world.Active = false;
    }

    private const float smallest = 0.01f;

    private Node world = null!;
    private float size = NaturalSize;
    private Vector2 place;

    private void Aim()
    {
        if (world is null)
            return;
        float scale = NaturalSize / size;
        world.Scale = new(scale);
        world.Position = -place * UnitsInWorld * scale;
    }
}
