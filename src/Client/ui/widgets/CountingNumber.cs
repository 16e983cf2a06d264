namespace Orvane.SceneController;

/// <summary>A number that runs to its new value instead of jumping.</summary>
public sealed class CountingNumber : Component
{
    /// <summary>Where it runs to.</summary>
    public double Value
    {
        get => target;
        set
        {
            // Some tell it in every frame: it must not slow down the nearer it comes.
            if (target == value)
                return;
            target = value;
            speed = Math.Abs(target - Shown.Value) / Seconds;
        }
    }

    /// <summary>Sets it at once, as at the start.</summary>
    public void Begin(double value) => Shown.Value = target = value;

    protected override void OnUpdate()
    {
        if (Shown.Value == target)
            return;
        double step = speed * Stage.Clock.Step;
        Shown.Value = Shown.Value < target ? Math.Min(target, Shown.Value + step) : Math.Max(target, Shown.Value - step);
    }

    /// <summary>How long it runs.</summary>
    [Bound]
    public float Seconds { get; private set; } = 0.33f;

    private NumberLabel? number;
    private double target;
    private double speed;

    private NumberLabel Shown => number == null ? number = Get<NumberLabel>()! : number;
}
