using System.Numerics;

namespace Scenes.Garden;

// A zoom that eases towards its goal. Nothing opens it; players see the pinch of GardenScrollRect, which it would undo.
public sealed partial class GardenManager
{
    public void SetZoomValue(float value) => zoomTarget = Math.Clamp(value, leastZoom, mostZoom);

    /// <summary>Further in or out than the room is shown now.</summary>
    public void AddZoomValue(float value) => SetZoomValue(zoom + value);

    /// <summary>One step towards the goal, to be called once a frame. The room stays over the whole stage.</summary>
    public void UpdateBackground()
    {
        zoom += (zoomTarget - zoom) * Math.Clamp(Stage.Clock.Step * easing, 0, 1);
        var content = _scrollRect.Content;
        var hidden = Vector2.Abs(content.Size * zoom - Stage.DesignSize) / 2;
        content.Position = Vector2.Clamp(content.Position, -hidden, hidden);
        content.Scale = new(zoom);
    }

    private const float leastZoom = 1;
    private const float mostZoom = 2;

    /// <summary>Share of the way that is left, in a second.</summary>
    private const float easing = 5;

    private float zoom = 1;
    private float zoomTarget = 1;
}
