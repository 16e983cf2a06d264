/*
 * Passes a value between 0 and 1 to the first IFade among its node's components. FadeIn and
 * FadeOut go through Run, which finds the cover, stops the running tween, jumps to the start value
 * and lets a new tween write cutoutRange. Each write is kept here and handed on to the cover.
 */
namespace Orvane.UI;

/// <summary>Drives the cover on its object. A new fade replaces the running one, whose end action then never runs.</summary>
public sealed class Fade : Component
{
    public IFade? fade { get; private set; }

    public float cutoutRange
    {
        get;
        private set
        {
            field = value;
            if (fade is not null)
                fade.Range = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public void FadeIn(float duration, Action? action = null) => Run(0, 1, duration, action);

    /// <summary>From 1 to 0.</summary>
    public void FadeOut(float duration, Action? action = null) => Run(1, 0, duration, action);

    public void DisposeTween()
    {
        goTween?.Stop();
        goTween = null;
    }

    protected override void OnStarted() => Init();

    protected override void OnDestroyed() => DisposeTween();

    private Tween? goTween;

    private void Init()
    {
        if (fade is not null)
            return;
        foreach (var component in Node.Components)
            fade ??= component as IFade;
        // Brings the cover to the value kept here, 0 if no fade has run yet.
        if (fade is not null)
            fade.Range = cutoutRange;
    }

    private void Run(float from, float to, float duration, Action? action)
    {
        Init();
        DisposeTween();
        cutoutRange = from;
        goTween = Tween
            .Number(from, to, duration, value => cutoutRange = value)
            .Then(() =>
            {
                // Cleared before the action, which may start a new fade: clearing afterwards would
                // lose the hold on that tween.
                goTween = null;
                action?.Invoke();
            })
            .Start();
    }
}
