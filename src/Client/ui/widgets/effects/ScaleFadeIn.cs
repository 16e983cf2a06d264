using System.Numerics;

namespace Orvane.UI;

/// <summary>Grows to its own size when it is made.</summary>
public sealed class ScaleFadeIn : Component
{
    protected override void OnCreated()
    {
        var own = Node.Scale;
        Node.Scale = _fadeInSize;
        Tween.Scale(Node, own, _fadeInSec).Start();
    }

    [Bound]
    private float _fadeInSec = 0.2f;

    [Bound]
    private Vector2 _fadeInSize = new(0.6f);
}
