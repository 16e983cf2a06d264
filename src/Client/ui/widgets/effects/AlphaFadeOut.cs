namespace Orvane.UI;

/// <summary>Lets the picture or text on its object stay for a while and fade.</summary>
public sealed class AlphaFadeOut : Component
{
    public void PlayFadeOut()
    {
        _tweenChain?.Stop();
        Show(1);
        _tweenChain = Tween.Number(1, 0, _fadeOutSec, Show).After(_showSec).Start();
    }

    public void ForceCompleteAlphaFadeOutTween() => _tweenChain?.Finish();

    protected override void OnCreated() => _graphic = Get<Graphic>();

    protected override void OnDestroyed() => _tweenChain?.Stop();

    [Bound]
    private float _showSec = 2;

    [Bound]
    private float _fadeOutSec = 2;

    private Graphic? _graphic;
    private Tween? _tweenChain;

    private void Show(float alpha)
    {
        if (_graphic != null)
            _graphic.Colour = _graphic.Colour.WithOpacity(alpha);
    }
}
