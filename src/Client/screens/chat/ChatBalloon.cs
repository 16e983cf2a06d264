/*
 * Shows the newest message for a while and then fades it out. Notify writes the text, fades the
 * balloon in and starts a timer for FadeOut. The timer and the running tween are kept in fields,
 * so that a newer message or Close can stop them.
 */
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Shows under the chat button what is being said while the chat is closed. The mark of a letter stays until it is closed.</summary>
public sealed class ChatBalloon : Component
{
    public void Notify(MessageVO message)
    {
        string said = message.IsStamp ? message.stampDisplayName : message.content ?? "";
        string speaker = message.playerVOBase is { } sender ? sender.name + "：" : "";
        // The limit covers the speaker's name and his words together.
        _textField.Text = (speaker + said).ToMinistry(maxMessageLength);
        SetCrown(message.playerVOBase);
        if (message.message_type == (int)MessageVO.Kinds.Personal)
            _badge.Active = true;
        FadeIn();
        // A message 3 seconds after another drops the older timer, so the balloon stays its full 5
        // seconds from the newest.
        fadeOut?.Dispose();
        fadeOut = Stage.Timers.Delay(notificationSeconds, FadeOut);
    }

    public void FadeIn()
    {
        _container.Active = true;
        Fade(1);
    }

    public void FadeOut() => Fade(0);

    /// <summary>It stays as it is now.</summary>
    public void CancelFading()
    {
        fadeOut?.Dispose();
        fading?.Stop();
    }

    public void SetCrown(PlayerVOBase? player) => _crown.ShowCrown(player);

    public void Close()
    {
        // Stopped first, or a running tween could raise the opacity again after it is set to 0.
        CancelFading();
        _container.Active = _badge.Active = false;
        _container.Opacity = 0;
    }

    protected override void OnDestroyed() => fadeOut?.Dispose();

    private const int maxMessageLength = 25;
    private const int notificationSeconds = 5;
    private const float fadingSeconds = 0.5f;

    [Bound]
    private Node _container = null!,
        _badge = null!;

    [Bound]
    private Label _textField = null!;

    [Bound]
    private Image _crown = null!;

    private IDisposable? fadeOut;
    private Tween? fading;

    private void Fade(float to)
    {
        // Two tweens at once would pull the opacity both ways.
        fading?.Stop();
        fading = Tween.Opacity(_container, to, fadingSeconds).Start();
    }
}
