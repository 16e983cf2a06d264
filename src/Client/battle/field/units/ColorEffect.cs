namespace Orvane.Battle.Unit;

/// <summary>The tint of a figure: it fades in and out, and pulses while it is poisoned or gathers strength.</summary>
public sealed class ColorEffect : Component
{
    public const float UP_DOWN_ELEMENT = 0.3f;

    /// <summary>The air between the reader and somebody who stands far away.</summary>
    public Colour Air
    {
        get;
        set
        {
            field = value;
            SetColor();
        }
    } = Colour.White;

    public void Init(Figure chip)
    {
        figure = chip;
        ResetColor();
    }

    public void ResetColor()
    {
        strength = 0;
        alpha = 1;
        SetColor();
    }

    public void SetColor()
    {
        if (figure == null)
            return;
        figure.Colour = Colour.Mix(Air, isGlowing ? glow : poison, strength);
        figure.Node.Opacity = alpha;
    }

    public void StartGlow() => isGlowing = true;

    public void StopGlow()
    {
        if (!isGlowing)
            return;
        isGlowing = false;
        strength = 0;
        SetColor();
    }

    public void StartPoison() => isPoison = true;

    public void StopPoison()
    {
        if (!isPoison)
            return;
        isPoison = false;
        strength = 0;
        SetColor();
    }

    public void StartFadeIn(Action? onEnd) => Fade(1, onEnd);

    public void StartFadeOut(Action? onEnd) => Fade(-1, onEnd);

    /// <summary>While a unit changes its shape it shows no poison.</summary>
    public void MetamorphosisPauseColor()
    {
        isMetamorphosis = true;
        ResetColor();
    }

    public void MetamorphosisResumeColor() => isMetamorphosis = false;

    protected override void OnUpdate()
    {
        if (fading != 0)
            StepFade();
        else if ((isPoison || isGlowing) && !isMetamorphosis)
            Pulse();
    }

    /// <summary>Fades go by frames: eleven from nothing to all.</summary>
    private const float fadeStep = 0.09765625f;
    private const float weakest = 0.4f;
    private const float strongest = 0.9f;

    /// <summary>As the poison's sign, light enough that the figure's own colours still show.</summary>
    private static readonly Colour poison = new(0.78f, 0.5f, 0.88f);

    private static readonly Colour glow = new(1, 0.62f, 0.42f);
    private const float glowing = 1.2f;

    private Figure? figure;
    private float alpha = 1;
    private float strength;
    private int fading;
    private bool isPoison;
    private bool isGlowing;
    private bool isMetamorphosis;
    private bool diffUping = true;
    private Action? onEndFade;

    private void Fade(int direction, Action? onEnd)
    {
        fading = direction;
        alpha = direction > 0 ? 0 : 1;
        onEndFade = onEnd;
        SetColor();
    }

    private void StepFade()
    {
        alpha = Math.Clamp(alpha + fading * fadeStep, 0, 1);
        SetColor();
        if (alpha is > 0 and < 1)
            return;
        fading = 0;
        var ended = onEndFade;
        onEndFade = null;
        ended?.Invoke();
    }

    private void Pulse()
    {
        float change = Stage.Clock.Step * (isGlowing ? glowing : UP_DOWN_ELEMENT);
        strength = Math.Clamp(strength + (diffUping ? change : -change), weakest, strongest);
        if (strength >= strongest)
            diffUping = false;
        else if (strength <= weakest)
            diffUping = true;
        SetColor();
    }
}
