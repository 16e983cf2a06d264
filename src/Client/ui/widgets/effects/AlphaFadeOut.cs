namespace Orvane.UI;

/// <summary>Stays for a while and fades.</summary>
public sealed class AlphaFadeOut : Component
{
    public void PlayFadeOut()
    {
        fading?.Stop();
        Node.Opacity = 1;
        fading = Tween.Opacity(Node, 0, _fadeOutSec).After(_showSec).Start();
    }

    public void ForceCompleteAlphaFadeOutTween() => fading?.Finish();

    [Bound]
    private float _showSec = 2;

    [Bound]
    private float _fadeOutSec = 2;

    private Tween? fading;
}
