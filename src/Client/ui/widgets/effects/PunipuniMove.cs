using System.Numerics;

namespace Orvane.UI;

/// <summary>Appears like something soft: flat, then long, then as it is.</summary>
public sealed class PunipuniMove : Component
{
    public void Play(float duration)
    {
        float step = duration * 0.33f;
        Node.Scale = Vector2.Zero;
        Tween
            .Chain(
                Tween.Scale(Node, new Vector2(2, 0.5f), step).Ease(Easing.QuintOut),
                Tween.Scale(Node, new Vector2(0.5f, 2), step),
                Tween.Scale(Node, 1, step)
            )
            .Start();
    }
}
