using System.Numerics;
using Orvane.VO;

namespace Scenes.World;

/// <summary>A panel that slides in from the right while the map makes room for it, and goes back to where it stood.</summary>
/// <param name="panel">Stands where it is to lie when it is open.</param>
internal sealed class PanelBesideMap(Node panel, Node map)
{
    /// <param name="area">Stands beside the panel while it is open.</param>
    /// <param name="atOnce">Without any motion.</param>
    public void Open(AreaMasterVO area, bool atOnce)
    {
        var mapGoal = mapHome with { X = mapHome.X + focusPos - area.pos.X };
        // From one place to another, or on its way back, the map goes on from where it stood before the first.
        if (!panel.Active && movement is null or { IsDone: true })
            (mapPlace, mapScale) = (map.Position, map.Scale.X);
        movement?.Stop();
        panel.Active = true;
        if (atOnce)
        {
            (map.Position, map.Scale, panel.Position) = (mapGoal, new(1), place);
            return;
        }
        panel.Position = place with { X = place.X + panel.Width };
        movement = Tween
            .Together(
                Tween.Place(panel, place, slideSeconds),
                Tween.Place(map, mapGoal, mapSeconds).Ease(Easing.ExpoOut),
                Tween.Scale(map, 1, mapSeconds).Ease(Easing.ExpoOut)
            )
            .Start();
    }

    public void Close()
    {
        movement?.Stop();
        movement = Tween
            .Together(
                Tween.Place(map, mapPlace, mapSeconds).Ease(Easing.ExpoOut),
                Tween.Scale(map, mapScale, mapSeconds).Ease(Easing.ExpoOut)
            )
            .Start();
        panel.Active = false;
    }

    private const float slideSeconds = 0.2f;
    private const float mapSeconds = 0.3f;

    /// <summary>Where the area stands then.</summary>
    private const float focusPos = -278;

    private readonly Vector2 place = panel.Position;
    private readonly Vector2 mapHome = map.Position;
    private Vector2 mapPlace;
    private float mapScale = 1;
    private Tween? movement;
}
