using Orvane.Core;

namespace Scenes.Shared;

/// <summary>Types a message, one character a frame. A tap shows all of it, the next one goes on, but not the rest of a double click.</summary>
public sealed class Messager : Component
{
    public void Initialize(Action? onClickOnEnd) => this.onClickOnEnd = onClickOnEnd;

    /// <summary>While the window is hidden nothing is typed, and the first tap shows the message.</summary>
    public void Tell(string message)
    {
        hasBegun = Node.ActiveInTree;
        // There is nothing to wait for in an empty one.
        isTyping = message.Length > 0 || !hasBegun;
        _messageText.Text = message;
        _messageText.ShownCharacters = hasBegun ? 1 : 0;
    }

    public void OnClick()
    {
        bool isRest = Stage.Clock.Real - heardAt < Pointer.DoubleClick;
        if (isRest && !isTyping)
            return;
        heardAt = Stage.Clock.Real;
        if (isTyping)
        {
            ShowAll();
            return;
        }
        onClickOnEnd?.Invoke();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.PAGE);
    }

    public void ClearMessage()
    {
        _messageText.Text = "";
        ShowAll();
    }

    /// <summary>Types no further: what is there stays, and a tap goes on.</summary>
    public void DisposeIEnumerator() => isTyping = false;

    protected override void OnUpdate()
    {
        if (isTyping && hasBegun)
        {
            if (_messageText.ShownCharacters < _messageText.CharacterCount)
                _messageText.ShownCharacters++;
            else
                ShowAll();
        }
        _arrow.Show(!isTyping && _messageText.Text.Length > 0);
    }

    [Bound]
    private Label _messageText = null!;

    /// <summary>The message is complete and waits for the reader.</summary>
    [Bound(Optional = true)]
    private Node? _arrow;

    private Action? onClickOnEnd;
    private bool isTyping;
    private bool hasBegun;

    /// <summary>When the last tap did anything, in real time.</summary>
    private double heardAt = double.NegativeInfinity;

    private void ShowAll()
    {
        isTyping = false;
        _messageText.ShownCharacters = null;
    }
}
