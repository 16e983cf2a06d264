using System.Numerics;

namespace Orvane.Battle.UI;

/// <summary>Waits beyond the edge of the picture until it is called in. Its template shows where it comes to rest.</summary>
public sealed class SlideIn : Component
{
    /// <summary>How far off it waits.</summary>
    [Bound]
    public Vector2 From { get; set; } = new(0, 80);

    public void Play(Action? arrived = null)
    {
        Node.Active = true;
        tween?.Stop();
        tween = Tween.Place(Node, rest, seconds).Ease(Easing.CubicOut);
        if (arrived is not null)
            tween.Then(arrived);
        tween.Start();
    }

    public void Stop()
    {
        tween?.Stop();
        tween = null;
    }

    protected override void OnCreated()
    {
        rest = Node.Position;
        Node.Position = rest + From;
    }

    private const float seconds = 0.25f;

    private Vector2 rest;
    private Tween? tween;
}
