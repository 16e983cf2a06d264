/*
 * Keeps at most 51 rows below _content, in the order in which the messages come. Show builds the
 * list anew and goes to its lower end; Add appends one row and drops the oldest when the list is
 * full. Both create their rows through TemplateFor, which chooses by sender and by whether the
 * message is a stamp.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>What was said in one place, the newest at the lower end.</summary>
public sealed class MessageList : Component
{
    public void Show(IEnumerable<MessageVO> messages, Action<PlayerVOBase> onClickFaceIcon)
    {
        ClearList();
        foreach (var message in messages.TakeLast(mostRows))
            Create(message, onClickFaceIcon);
        SetActiveNoListMessage(_content.ChildCount == 0);
        _content.Position = _content.Position with { Y = 0 };
    }

    /// <summary>Whoever reads older messages is left alone; everybody else sees the new one.</summary>
    public void Add(MessageVO message, Action<PlayerVOBase> onClickFaceIcon)
    {
        // The oldest row goes before the new one is made: at 51 rows the count falls to 50 and
        // returns to 51.
        if (_content.ChildCount >= mostRows)
            _content[0].DestroyNow();
        Create(message, onClickFaceIcon);
        SetActiveNoListMessage(false);
        // Y is 0 at the lower end. At -60 the reader is near enough and is taken to 0; at -150 the
        // list stays where it is.
        if (_content.Position.Y >= thresholdFixScrollY)
            _content.Position = _content.Position with { Y = 0 };
    }

    public void SetActiveNoListMessage(bool isActive) => _noListMessageGO.Active = isActive;

    public void ClearList() => _content.ClearChildren();

    private const int mostRows = 51;
    private const float thresholdFixScrollY = -100;

    /// <summary>Hangs at the lower end of the list.</summary>
    [Bound]
    private Node _content = null!;

    [Bound]
    private Node _noListMessageGO = null!;

    [Bound]
    private Template _myMessage = null!,
        _myStamp = null!,
        _otherMessage = null!,
        _otherStamp = null!,
        _systemMessage = null!;

    private void Create(MessageVO message, Action<PlayerVOBase> onClickFaceIcon) =>
        TemplateFor(message).Create<MessageListItem>(_content).Initialize(message, onClickFaceIcon);

    /// <summary>
    /// The sender is tested first, so a message without one gets the system row even if it is a
    /// stamp. Otherwise the sender's id decides between the player's own rows and those of others.
    /// </summary>
    private Template TemplateFor(MessageVO message) =>
        message.playerVOBase is not { } sender ? _systemMessage
        : sender.id == App.core.playerVO.id
            ? message.IsStamp ? _myStamp
                : _myMessage
        : message.IsStamp ? _otherStamp
        : _otherMessage;
}
