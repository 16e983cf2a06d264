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
        focus.On(area, atOnce);
        movement?.Stop();
        panel.Active = true;
        panel.Position = atOnce ? place : place with { X = place.X + panel.Width };
        if (!atOnce)
            movement = Tween.Place(panel, place, slideSeconds).Start();
    }

    public void Close()
    {
        Hide();
        focus.Leave();
    }

    /// <summary>The map stays with the area.</summary>
    public void Hide()
    {
        movement?.Stop();
        panel.Active = false;
    }

    /// <summary>Panel and map stay where they are on their way.</summary>
    public void Stop()
    {
        movement?.Stop();
        focus.Stop();
    }

    private const float slideSeconds = 0.2f;

    private readonly MapFocus focus = new(map);
    private readonly Vector2 place = panel.Position;
    private Tween? movement;
}
