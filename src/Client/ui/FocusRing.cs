/*
 * Lays a ring around the control chosen for the keyboard, placing it anew in each late update so
 * that it follows a control that moves.
 */
using System.Numerics;

namespace Orvane.SceneController;

/// <summary>Shows which control the keyboard operates.</summary>
public sealed class FocusRing : Component
{
    protected override void OnLateUpdate()
    {
        var chosen = Stage.KeyboardFocus.Chosen;
        _ring.Active = chosen != null;
        if (chosen == null)
            return;
        var place = chosen.Node;
        _ring.StagePosition = place.ToStage(place.Rect.Centre);
        // The margin is added once to each side length: 100 by 40 at scale 2 becomes 208 by 88.
        _ring.Size = place.Size * place.StageScale + new Vector2(margin);
    }

    [Bound]
    private Node _ring = null!;

    private const float margin = 8;
}
