/*
 * Fills one row from a message and hands taps on the face to the callback that came with it. The
 * same class serves rows with text, with a stamp and with or without a face, so the bound parts
 * may be null. Where there is a text, Write also fits the bubble to it and makes the row higher if
 * needed.
 */
using Orvane.Extensions;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

/// <summary>One message. Each of the five kinds of rows has only the parts that it shows.</summary>
public sealed class MessageListItem : Component
{
    public void Initialize(MessageVO messageVO, Action<PlayerVOBase> onClickFaceIcon)
    {
        // Somebody has said nothing: the row stays blank.
        if (_contentText != null && string.IsNullOrEmpty(messageVO.content))
            return;
        var sender = messageVO.playerVOBase;
        _timeText.Write(messageVO.display_time?.ToFullWidth() ?? "");
        _playerName.Write(sender?.name ?? "");
        // Sender and callback are kept just for rows that have both a face and a sender; in others
        // OnClickFaceIcon finds no sender and does nothing.
        if (_profileFaceIconCreator != null && sender is not null)
        {
            _profileFaceIconCreator.Create(sender, showRank: false);
            (this.sender, this.onClickFaceIcon) = (sender, onClickFaceIcon);
            _profileFaceIconCreator.ListenToTaps(OnClickFaceIcon);
        }
        if (_stampIcon != null)
            _stampIcon.Initialize(messageVO.stampMasterVO);
        _crown.ShowCrown(sender);
        if (_contentText != null)
            Write(_contentText, messageVO.content);
    }

    public void OnClickFaceIcon()
    {
        if (sender is not null)
            onClickFaceIcon?.Invoke(sender);
    }

    private const float padding = 8;
    private const float widest = 290;
    private const float sidePadding = 28;
    private const float serifPadding = 20;

    [Bound(Optional = true)]
    private Label? _timeText,
        _playerName,
        _contentText;

    [Bound(Optional = true)]
    private ProfileFaceIconCreator? _profileFaceIconCreator;

    [Bound(Optional = true)]
    private StampIcon? _stampIcon;

    [Bound(Optional = true)]
    private Image? _crown;

    /// <summary>The bubble, as large as its text.</summary>
    [Bound(Optional = true)]
    private Node? _serif;

    private PlayerVOBase? sender;
    private Action<PlayerVOBase>? onClickFaceIcon;

    private void Write(Label label, string text)
    {
        label.Text = text;
        if (_serif == null)
            return;
        // Must be measured before the bubble changes. With a row of 80 and a bubble of 40, 40 lie
        // outside it; a text 60 high makes the bubble 80 and the row 40 + 80 + 8 = 128.
        float above = Node.Height - _serif.Height;
        _serif.Width = Math.Min(widest, label.OneLineWidth + 1) + sidePadding;
        // Read after the width is set, since the height of the text can depend on it.
        _serif.Height = label.PreferredSize.Y + serifPadding;
        Node.Height = Math.Max(Node.Height, above + _serif.Height + padding);
    }
}
