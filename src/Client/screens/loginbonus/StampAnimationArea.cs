using System.Numerics;

namespace Orvane.SceneController;

/// <summary>The layer over a card in which its stamp falls: nothing of the card covers it there.</summary>
public sealed class StampAnimationArea : Component
{
    /// <summary>The stamp falls as soon as the card is seen.</summary>
    /// <param name="landed">Runs when the player has had a moment to look at it.</param>
    public void Initialize(Node stamp, Action landed)
    {
        this.stamp = stamp;
        this.landed = landed;
    }

    protected override void OnStarted()
    {
        if (stamp != null)
            StartRoutine(Drop(stamp, stamp.Parent!));
    }

    private const float beforeFall = 3;
    private const float fall = 1.5f;
    private const float shake = 0.25f;
    private const float shaking = 4;
    private const float pause = 1;

    private Node? stamp;
    private Action? landed;

    private IEnumerator<Wait> Drop(Node stamp, Node day)
    {
        stamp.MoveTo(Node, keepPlace: true);
        stamp.Scale = new Vector2(beforeFall);
        stamp.Opacity = 0;
        stamp.Active = true;
        Tween
            .Chain(
                Tween.Together(Tween.Scale(stamp, 1, fall).Ease(Easing.QuintIn), Tween.Opacity(stamp, 1, fall)),
                Tween.Shake(stamp, new Vector2(shaking), shake)
            )
            .Start();
        yield return Wait.Seconds(fall + shake + pause);
        stamp.MoveTo(day, keepPlace: true);
        landed?.Invoke();
    }
}
