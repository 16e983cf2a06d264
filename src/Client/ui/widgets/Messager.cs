using Orvane.Core;

namespace Scenes.Shared;

/// <summary>Types a message, one character a frame. A tap shows all of it, the next one goes on.</summary>
public sealed class Messager : Component
{
    public void Initialize(Action? onClickOnEnd) => this.onClickOnEnd = onClickOnEnd;

    /// <summary>While the window is hidden nothing is typed, and the first tap shows the message.</summary>
    public void Tell(string message)
    {
        _messageText.Text = message;
        _messageText.ShownCharacters = Node.ActiveInTree ? 1 : 0;
        hasBegun = Node.ActiveInTree;
    }

    public void OnClick()
    {
        if (_messageText.ShownCharacters is not null)
        {
            _messageText.ShownCharacters = null;
            return;
        }
        onClickOnEnd?.Invoke();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.PAGE);
    }

    public void ClearMessage() => (_messageText.Text, _messageText.ShownCharacters) = ("", null);

    protected override void OnUpdate()
    {
        if (hasBegun && _messageText.ShownCharacters is { } shown)
            _messageText.ShownCharacters = shown < _messageText.CharacterCount ? shown + 1 : null;
        _arrow.Show(_messageText.ShownCharacters is null && _messageText.Text.Length > 0);
    }

    [Bound]
    private Label _messageText = null!;

    /// <summary>The message is complete and waits for the reader.</summary>
    [Bound(Optional = true)]
    private Node? _arrow;

    private Action? onClickOnEnd;
    private bool hasBegun;
}
