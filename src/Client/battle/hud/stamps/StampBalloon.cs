using System.Numerics;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Raid;

/// <summary>A stamp that somebody shows: it slides in, stays for a moment, and rises away.</summary>
public sealed class StampBalloon : Component
{
    /// <param name="order">The sender's place among the parties, from 0. Below it nobody is known who would show it.</param>
    /// <param name="isFromRight">Its tail points to the right.</param>
    /// <param name="to">Where it stays.</param>
    public void Initialize(StampMasterVO? stamp, int order, bool isFromRight, Vector2 to)
    {
        if (order < 0)
        {
            Node.Destroy();
            return;
        }
        _stampIcon.Initialize(stamp);
        _bubble.Scale = new(isFromRight ? -1 : 1, 1);
        Node.Opacity = 0;
        StartRoutine(Show(to));
    }

    [Bound]
    private StampIcon _stampIcon = null!;

    [Bound]
    private Node _bubble = null!;

    private const float slideSeconds = 0.25f;
    private const float rise = 200;

    private IEnumerator<Wait> Show(Vector2 to)
    {
        yield return Wait.Seconds(0.01);
        Node.Get<CutInOut>()!.StartFadeIn(slideSeconds, to, createAfterImage: true);
        yield return Wait.Seconds(1);
        Tween.Place(Node, to + new Vector2(0, rise), 2).Start();
        yield return Wait.Seconds(1);
        Tween.Opacity(Node, 0, 1).Start();
        yield return Wait.Seconds(1);
        Node.Destroy();
    }
}
