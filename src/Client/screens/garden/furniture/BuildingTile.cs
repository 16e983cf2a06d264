using System.Numerics;
using Orvane.VO;

namespace Scenes.Garden;

/// <summary>A cell under the piece that is being moved: green with a tick where it can stand, red with a cross where something else does.</summary>
public sealed class BuildingTile : Graphic
{
    public static readonly Colour AbleToSetColor = new(0.36f, 0.66f, 0.24f, 0.9f);
    public static readonly Colour UnableToSetColor = new(0.86f, 0.3f, 0.2f, 0.9f);

    /// <summary>Something else is there.</summary>
    public bool unAbleSet { get; private set; }

    public GardenObjectVO gardenObjectVO { get; private set; } = null!;

    public void Initialize(GardenObjectVO record, bool hangs)
    {
        Tappable = false;
        (gardenObjectVO, this.hangs) = (record, hangs);
    }

    /// <summary>Of what hangs, only the cells on the wall are seen.</summary>
    public void SetAnchoredPosition(Vector2 cell)
    {
        Node.Position = GardenUtils.Calculate2DFromGrid(Vector2.Max(cell, Vector2.Zero));
        (shape, tick, cross) =
            !hangs ? floor
            : cell.X < 0 ? leftWall
            : rightWall;
        Node.Active = !hangs || cell.X < 0 || cell.Y < 0;
    }

    public void SetTileColor(bool isTaken) => unAbleSet = isTaken;

    protected override void Draw(Painter painter)
    {
        painter.Fill(shape, unAbleSet ? UnableToSetColor : AbleToSetColor);
        painter.Stroke(shape, 1.5f, edge);
        painter.Stroke(unAbleSet ? cross : tick, 4, edge);
    }

    private static readonly Colour edge = new(0.99f, 0.96f, 0.88f, 0.95f);

    /// <summary>Where on the walls things hang.</summary>
    private const float wallFrom = 64;
    private const float wallTo = 96;

    private static readonly (Shape, Shape, Shape) floor = Signs(GardenUtils.Calculate2DFromGrid);
    private static readonly (Shape, Shape, Shape) rightWall = Signs(static place =>
        new(32 * place.X, wallTo - 16 * place.X - (wallTo - wallFrom) * place.Y)
    );
    private static readonly (Shape, Shape, Shape) leftWall = Signs(static place =>
        new(32 * place.X - 32, wallTo - 16 + 16 * place.X - (wallTo - wallFrom) * place.Y)
    );

    private bool hangs;
    private Shape shape = floor.Item1;
    private Shape tick = floor.Item2;
    private Shape cross = floor.Item3;

    /// <param name="lay">Lays a square onto the floor or a wall.</param>
    private static (Shape Tile, Shape Tick, Shape Cross) Signs(Func<Vector2, Vector2> lay)
    {
        return (
            Make(true, new(0.04f, 0.04f), new(0.96f, 0.04f), new(0.96f, 0.96f), new(0.04f, 0.96f)),
            Make(false, new(0.26f, 0.5f), new(0.44f, 0.7f), new(0.76f, 0.3f)),
            // One line there and back: both strokes meet in the middle.
            Make(false, new(0.3f, 0.3f), new(0.7f, 0.7f), new(0.5f, 0.5f), new(0.7f, 0.3f), new(0.3f, 0.7f))
        );

        Shape Make(bool closed, params Vector2[] points) => new([.. points.Select(lay)], closed);
    }
}
