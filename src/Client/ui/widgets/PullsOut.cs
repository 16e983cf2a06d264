using System.Numerics;

namespace Orvane.UI;

/// <summary>A toggle that stands out from its neighbours while it is on, like a book that is half pulled from its shelf.</summary>
public sealed class PullsOut : Component
{
    protected override void OnCreated()
    {
        var toggle = Get<Toggle>()!;
        toggle.Change.Add(Move);
        if (toggle.IsOn)
            Node.Shift = _way;
    }

    /// <summary>From where it rests.</summary>
    [Bound]
    private Vector2 _way = new(-24, 0);

    [Bound]
    private float _seconds = 0.12f;

    private Tween? moving;

    private void Move(bool isOn)
    {
        moving?.Stop();
        var (from, to) = (Node.Shift, isOn ? _way : Vector2.Zero);
        moving = Tween
            .Number(0, 1, _seconds, share => Node.Shift = Vector2.Lerp(from, to, share))
            .Ease(isOn ? Easing.BackOut : Easing.CubicOut)
            .Start();
    }
}
