using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>A word that rises and goes, like ミス. It hides itself and can be used again.</summary>
public sealed class FlyingWord : Component
{
    public void Fly(Vector2 at)
    {
        Node.Position = at;
        Node.Opacity = 1;
        Tween.Place(Node, at + new Vector2(0, rise), seconds).Ease(Easing.QuadOut).Start();
        Tween.Opacity(Node, 0, seconds / 4).After(seconds * 3 / 4).Then(() => Node.Active = false).Start();
    }

    private const float rise = 28;
    private const float seconds = 0.8f;
}
