namespace Orvane.UI;

/// <summary>Shows the picture or text on its object for a while, once somebody asks for it, and lets it fade.</summary>
public sealed class AlphaFadeOut : Component
{
    public void PlayFadeOut()
    {
        tweenChain?.Stop();
        Show(1);
        tweenChain = Tween.Number(1, 0, _fadeOutSec, Show).After(_showSec).Start();
    }

    public void ForceCompleteAlphaFadeOutTween() => tweenChain?.Finish();

    protected override void OnCreated()
    {
        graphic = Get<Graphic>();
        Show(0);
    }

    protected override void OnDestroyed() => tweenChain?.Stop();

    [Bound]
    private float _showSec = 2;

    [Bound]
    private float _fadeOutSec = 2;

    private Graphic? graphic;
    private Tween? tweenChain;

    private void Show(float alpha)
    {
        if (graphic != null)
            graphic.Colour = graphic.Colour.WithOpacity(alpha);
    }
}
