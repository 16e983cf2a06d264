using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The veil that catches all taps while something is on its way, with a tip for longer waits. Shown through <see cref="SceneLoader"/>.</summary>
public sealed class HTTPConnectionModal : Component
{
    public void Show(TipsMasterVO? tipsMasterVO, bool showLoadingIcon, Colour? modalColor = null)
    {
        DisposeEnumerator();
        TweenCanvasAlpha(1, duration);
        _textTips.Active = _imageTips.Node.Active = false;
        _backgroundImage.Colour = Show(tipsMasterVO) ? Colour.Black : modalColor ?? transparent;
        _black.Active = _loadingIcon.Active = showLoadingIcon;
        Node.Active = true;
    }

    /// <param name="wait">Stay a moment longer: another wait may follow at once.</param>
    public void Hide(bool wait = false)
    {
        DisposeEnumerator();
        if (wait && Node.Active)
            pendingHide = Node.Stage.Timers.Delay(patience, FadeOut, realTime: true);
        else
            FadeOut();
    }

    public void TweenCanvasAlpha(float alpha, float duration, Action? onEnd = null)
    {
        DisposeTween();
        fade = Tween.Opacity(Node, alpha, duration).InRealTime().Then(() => onEnd?.Invoke()).Start();
    }

    public void DisposeEnumerator() => pendingHide?.Dispose();

    public void DisposeTween() => fade?.Stop();

    private const float duration = 0.2f;
    private const float patience = 0.4f;
    private static readonly Colour transparent = new(0, 0, 0, 0);

    [Bound]
    private Node _textTips = null!;

    [Bound]
    private Label _textTipsText = null!;

    [Bound]
    private Image _imageTips = null!;

    [Bound]
    private Node _loadingIcon = null!;

    [Bound]
    private Node _black = null!;

    [Bound]
    private Image _backgroundImage = null!;

    private Tween? fade;
    private IDisposable? pendingHide;

    private void FadeOut() => TweenCanvasAlpha(0, duration, () => Node.Active = false);

    /// <summary>Shows a picture only if it is loaded already; another tip takes its place, so that nobody waits for it.</summary>
    private bool Show(TipsMasterVO? tip)
    {
        if (tip is null)
            return false;
        if (tip.HasImage)
        {
            if (SceneLoader.Instance.FindAsset<Picture>(tip.image_path) is { } picture)
            {
                _imageTips.Picture = picture;
                _imageTips.Node.Active = true;
                return true;
            }
            tip = App.core.tips.GetTextTips();
        }
        if (string.IsNullOrEmpty(tip.content))
            return false;
        _textTipsText.Text = tip.content;
        _textTips.Active = true;
        return true;
    }
}
