using System.Numerics;

namespace Engine;

/// <summary>Changes one value. Numbers, places, sizes and colours are all up to four numbers.</summary>
public sealed class ValueTween : Tween
{
    public ValueTween Ease(Easing easing)
    {
        this.easing = easing;
        return this;
    }

    /// <summary>Changes by so much instead of to a value.</summary>
    internal ValueTween By()
    {
        isRelative = true;
        return this;
    }

    internal ValueTween(object target, Func<object, Vector4> read, Action<object, Vector4> write, Vector4 to, float seconds)
    {
        this.target = target;
        this.read = read;
        this.write = write;
        this.to = to;
        this.seconds = seconds;
    }

    private readonly object target;
    private readonly Func<object, Vector4> read;
    private readonly Action<object, Vector4> write;
    private readonly Vector4 to;
    private readonly float seconds;
    private Easing easing;
    private bool isRelative;
    private Vector4? from;
    private double elapsed;

    private protected override bool CanTurnBack => true;

    private protected override bool PlayRound(ref double time)
    {
        if (IsTargetGone)
        {
            Lose();
            return false;
        }
        elapsed += time;
        bool isOver = elapsed >= seconds;
        time = isOver ? elapsed - seconds : 0;
        Apply(isOver ? 1 : (float)(elapsed / seconds), IsBackwards);
        return isOver;
    }

    private protected override double Length => seconds;

    private protected override void ShowAt(double time)
    {
        // Before its beginning it has nothing to say, unless it has changed something already.
        if (!IsTargetGone && (time > 0 || from is not null))
            Apply(seconds <= 0 ? 1 : (float)(time / seconds), IsBackwards);
    }

    private protected override void Rewind() => elapsed = 0;

    private protected override void Complete()
    {
        if (!IsTargetGone)
            Apply(1, EndsBackwards);
    }

    /// <summary>What is only told of a number goes with whoever listens.</summary>
    private bool IsTargetGone => (target is Delegate listener ? listener.Target : target) is StageObject { IsGone: true };

    private void Apply(float share, bool backwards)
    {
        // Repeated in a chain, it runs each time from where it ran first.
        var start = from ??= read(target);
        write(target, Vector4.Lerp(start, isRelative ? start + to : to, easing.At(backwards ? 1 - share : share)));
    }
}
