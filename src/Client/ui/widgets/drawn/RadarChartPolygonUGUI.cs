using System.Numerics;

namespace Orvane.UI;

/// <summary>A filled shape that reaches as far along each axis as its value says. The first axis points upwards, the others follow clockwise.</summary>
public sealed class RadarChartPolygonUGUI : Graphic
{
    [Bound]
    public int VerticesCount = 5;

    /// <summary>The value that reaches the edge at most.</summary>
    [Bound]
    public float MaxVolume = 1;

    [Bound(Optional = true)]
    public float[] Volumes = [];

    public void SetVolume(int axis, float value)
    {
        if (axis >= Volumes.Length)
            Array.Resize(ref Volumes, axis + 1);
        Volumes[axis] = value;
        shape = null;
    }

    /// <summary>0 for an axis without a value.</summary>
    public float GetVolume(int axis) => axis < Volumes.Length ? Math.Min(Volumes[axis], MaxVolume) : 0;

    protected override void Draw(Painter painter)
    {
        var room = Node.Rect;
        if (shape is null || room != drawnIn)
            shape = Outline(drawnIn = room);
        painter.Fill(shape, Colour);
    }

    private const float radius = 0.5f;

    private Shape? shape;
    private Area drawnIn;

    private Shape Outline(Area room)
    {
        var corners = new Vector2[VerticesCount];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 - MathF.Tau * i / VerticesCount);
            corners[i] = room.Centre + new Vector2(cos * room.Width, sin * room.Height) * (radius * GetVolume(i));
        }
        return new(corners);
    }
}
