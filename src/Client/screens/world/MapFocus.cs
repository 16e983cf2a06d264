using System.Numerics;
using Orvane.VO;

namespace Scenes.World;

/// <summary>Brings an area to the left half of the map's view, beside what is open, and the map back to where the player had it.</summary>
/// <param name="map">Still stands as it does when nothing has been moved.</param>
public sealed class MapFocus(Node map)
{
    /// <param name="area">The one to be seen.</param>
    /// <param name="atOnce">Without any motion.</param>
    public void On(AreaMasterVO area, bool atOnce)
    {
        // From one place to another, or on its way back, the map goes on from where it stood before the first.
        if (!isHeld && movement is null or { IsDone: true })
            (mapPlace, mapScale) = (map.Position, map.Scale.X);
        isHeld = true;
        var goal = mapHome with { X = mapHome.X + focusPos - area.pos.X };
        if (atOnce)
        {
            movement?.Stop();
            (map.Position, map.Scale) = (goal, new(1));
        }
        else
        {
            Move(goal, 1);
        }
    }

    public void Leave()
    {
        isHeld = false;
        Move(mapPlace, mapScale);
    }

    /// <summary>The map stays where it is on its way.</summary>
    public void Stop() => movement?.Stop();

    private const float mapSeconds = 0.3f;

    /// <summary>Where the area stands then.</summary>
    private const float focusPos = -278;

    private readonly Vector2 mapHome = map.Position;
    private bool isHeld;
    private Vector2 mapPlace;
    private float mapScale = 1;
    private Tween? movement;

    private void Move(Vector2 place, float scale)
    {
        movement?.Stop();
        movement = Tween
            .Together(Tween.Place(map, place, mapSeconds).Ease(Easing.ExpoOut), Tween.Scale(map, scale, mapSeconds).Ease(Easing.ExpoOut))
            .Start();
    }
}
