using System.Numerics;

namespace Orvane.UI;

/// <summary>A toggle that stands out from its neighbours while it is on, like a book that is half pulled from its shelf.</summary>
public sealed class PullsOut : Component
{
    protected override void OnCreated()
    {
        toggle = Get<Toggle>()!;
        toggle.Change.Add(_ => Move());
        if (toggle.IsOn)
            Node.Shift = _way;
    }

    /// <summary>From where it rests.</summary>
    [Bound]
    private Vector2 _way = new(-24, 0);

    [Bound]
    private float _seconds = 0.12f;

    private Toggle toggle = null!;
    private Tween? moving;

    /// <summary>To where it belongs now: whoever heard of the change first may have taken it back.</summary>
    private void Move()
    {
        moving?.Stop();
        bool isOn = toggle.IsOn;
        var (from, to) = (Node.Shift, isOn ? _way : Vector2.Zero);
        moving = Tween
            .Number(0, 1, _seconds, share => Node.Shift = Vector2.Lerp(from, to, share))
            .Ease(isOn ? Easing.BackOut : Easing.CubicOut)
            .Start();
    }
}
