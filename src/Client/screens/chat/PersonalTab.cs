/*
 * Shows a partner's name, face and last message, and calls onClick when the tab is turned on.
 * Initialize has to come first, as it sets the player and the callback that the other methods use.
 * The badge for unread messages rests on lastAccessedAt, which OnToggle renews at each visit and
 * Apply compares with the time of a new message.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The tab of somebody to whom the player writes.</summary>
public sealed class PersonalTab : Component
{
    public int player_id => playerVOBase.id;

    public void Initialize(PlayerVOBase player, string? message, ToggleGroup group, Action onClick)
    {
        playerVOBase = player;
        this.onClick = onClick;
        _toggle.Group = group;
        _playerNameText.Text = player.name ?? "";
        ShowMessage(message);
        SetFaceIcon();
    }

    /// <summary>A new message came or went.</summary>
    public void Apply(MessageVO message)
    {
        // Both times are cut to the minute, so that a message from the minute of the last visit
        // still counts as new: after a visit at 12:05:40 one from 12:05:10 lights the badge, one
        // from 12:04:59 does not. A tab not yet visited holds the earliest date, so whatever comes
        // is new.
        if (!_toggle.IsOn && ToMinute(message.parsed_time) >= ToMinute(lastAccessedAt))
            _badge.Active = true;
        ShowMessage(message.content);
    }

    public void Select()
    {
        // A toggle that is already on would not change, so OnToggle is called directly to clear
        // the badge and run onClick again.
        if (_toggle.IsOn)
            OnToggle(true);
        else
            _toggle.IsOn = true;
    }

    public void OnToggle(bool active)
    {
        _messageText.Colour = active ? _onPaper : _onCloth;
        if (!active)
            return;
        _badge.Active = false;
        lastAccessedAt = App.Now;
        onClick();
    }

    private const int maxMessageLength = 9;
    private const float aboveMessage = 7;

    [Bound]
    private Toggle _toggle = null!;

    [Bound]
    private Image _faceIcon = null!;

    [Bound]
    private Label _playerNameText = null!,
        _messageText = null!;

    [Bound]
    private Node _badge = null!;

    /// <summary>The last message's colour on the open tab, and on all others.</summary>
    [Bound]
    private Colour _onPaper,
        _onCloth;

    private PlayerVOBase playerVOBase = null!;
    private Action onClick = null!;
    private DateTime lastAccessedAt;

    /// <summary>Below the name; without one the name has the tab to itself.</summary>
    private void ShowMessage(string? message)
    {
        _messageText.Text = (message ?? "").ToMinistry(maxMessageLength);
        // The name moves up by 7 to make room for a message and returns to 0 when the text is
        // empty or null.
        _playerNameText.Node.Position = _playerNameText.Node.Position with { Y = _messageText.Text.Length > 0 ? aboveMessage : 0 };
    }

    private void SetFaceIcon()
    {
        _faceIcon.ExpectNothing();
        // Without a favourite unit no picture is asked for.
        if (!string.IsNullOrEmpty(playerVOBase.favorite_unit_code))
            _faceIcon.DrawWhenLoaded(playerVOBase.favorite_icon_path);
    }

    private static long ToMinute(DateTime time) => time.Ticks / TimeSpan.TicksPerMinute;
}
