namespace Orvane.UI;

/// <summary>A text that comes and goes; all of them together.</summary>
public sealed class BlinkText : Component
{
    protected override void OnUpdate()
    {
        if (text == null)
            text = Get<Label>();
        if (text != null)
            text.Colour = text.Colour.WithOpacity(MathF.Sin(_blinkingSpeed * (float)(Stage.Clock.Game * 1000 % turn)) * 0.5f + 0.5f);
    }

    /// <summary>Radians in a millisecond.</summary>
    [Bound]
    private float _blinkingSpeed = 0.005f;

    private Label? text;

    /// <summary>Keeps the number small, or it would lose its fractions after some hours.</summary>
    private double turn => Math.Tau / _blinkingSpeed;
}
