using System.Numerics;

namespace Scenes.Garden;

/// <summary>The lines between the cells, while a piece is being moved.</summary>
public sealed class GardenGrid : Graphic
{
    /// <summary>On the walls, for what hangs there.</summary>
    [Bound]
    public bool OnWalls { get; set; }

    protected override void Draw(Painter painter)
    {
        foreach (var line in OnWalls ? walls : floor)
            painter.Stroke(line, 1, colour);
    }

    private const int cells = GardenManager.GRID_WIDTH_X + 1;
    private const float wallHeight = 160;

    private static readonly Colour colour = new(1, 0.93f, 0.75f, 0.35f);

    private static readonly Shape[] floor =
    [
        Wind(static (line, end) => GardenUtils.Calculate2DFromGrid(new(line, end * cells))),
        Wind(static (line, end) => GardenUtils.Calculate2DFromGrid(new(end * cells, line))),
    ];

    private static readonly Shape[] walls =
    [
        Wind(static (line, end) => GardenUtils.Calculate2DFromGrid(new(line, 0)) + new Vector2(0, end * wallHeight)),
        Wind(static (line, end) => GardenUtils.Calculate2DFromGrid(new(0, line)) + new Vector2(0, end * wallHeight)),
    ];

    /// <summary>All lines one way as a single one that goes up and down.</summary>
    private static Shape Wind(Func<int, int, Vector2> place)
    {
        var points = new List<Vector2>();
        for (int line = 0; line <= cells; line++)
        {
            points.Add(place(line, line % 2));
            points.Add(place(line, 1 - line % 2));
        }
        return new([.. points], closed: false);
    }
}
