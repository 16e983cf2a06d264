using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The veil that catches all taps while something is on its way, with a tip for longer waits. Shown through <see cref="SceneLoader"/>.</summary>
public sealed class HTTPConnectionModal : Component
{
    /// <param name="tipsMasterVO">What there is to read meanwhile.</param>
    /// <param name="isDark">Nothing is seen of what lies below, as with a tip.</param>
    public void Show(TipsMasterVO? tipsMasterVO, bool showLoadingIcon, bool isDark = false)
    {
        DisposeEnumerator();
        // Until now it may only have caught taps.
        if (!_black.Active && !_backgroundImage.Active)
            Node.Opacity = 0;
        coversArrival = (coversArrival && Node.Active) || SceneLoader.Instance.IsSwitching;
        TweenCanvasAlpha(1, duration);
        _textTips.Active = _imageTips.Active = false;
        _backgroundImage.Active = Show(tipsMasterVO) || isDark;
        _black.Active = _loadingIcon.Active = showLoadingIcon;
        Node.Active = Node.CatchesTaps = true;
    }

    /// <summary>Stays as it is, or catches taps unseen: another wait follows in a moment.</summary>
    public void Hold()
    {
        if (!Node.Active)
        {
            Show(null, showLoadingIcon: false);
            return;
        }
        DisposeEnumerator();
        Node.CatchesTaps = true;
        TweenCanvasAlpha(1, duration);
    }

    /// <summary>Whoever taps on quickly is heard from now on, unless he doesn't see yet what lies there.</summary>
    /// <param name="wait">Stay a moment longer: another wait may follow at once.</param>
    public void Hide(bool wait = false)
    {
        DisposeEnumerator();
        Node.CatchesTaps = _backgroundImage.Active || coversArrival || HasDarkened;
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

    [Bound]
    private Node _textTips = null!;

    [Bound]
    private Label _textTipsText = null!;

    [Bound]
    private Node _imageTips = null!;

    [Bound]
    private Image _tipsPicture = null!;

    [Bound]
    private Node _loadingIcon = null!;

    [Bound]
    private Node _black = null!;

    [Bound]
    private Node _backgroundImage = null!;

    private Tween? fade;
    private IDisposable? pendingHide;

    /// <summary>What lies below has come while the veil was there: nobody has seen it yet.</summary>
    private bool coversArrival;

    /// <summary>The answer was late.</summary>
    private bool HasDarkened => _black.Active && _black.Opacity > 0;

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
                _tipsPicture.Picture = picture;
                _imageTips.Active = true;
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
