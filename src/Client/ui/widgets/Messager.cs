using Orvane.Core;

namespace Scenes.Shared;

/// <summary>Types a message, one character a frame. A tap shows all of it, the next one goes on.</summary>
public sealed class Messager : Component
{
    public void Initialize(Action? onClickOnEnd) => _onClickOnEnd = onClickOnEnd;

    public void Tell(string message)
    {
        _messageText.Text = message;
        _messageText.Revealed = 0;
        isTyping = true;
        if (Node.ActiveInTree)
            TypeOne();
    }

    public void OnClick()
    {
        if (isTyping)
        {
            Finish();
            return;
        }
        _onClickOnEnd?.Invoke();
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.PAGE);
    }

    public void ClearMessage()
    {
        Finish();
        _messageText.Text = "";
    }

    protected override void OnUpdate()
    {
        if (isTyping && _messageText.Revealed > 0)
            TypeOne();
    }

    [Bound]
    private Label _messageText = null!;

    private Action? _onClickOnEnd;
    private bool isTyping;

    private void TypeOne()
    {
        if (_messageText.Revealed >= _messageText.CharacterCount)
            Finish();
        else
            _messageText.Revealed++;
    }

    private void Finish()
    {
        isTyping = false;
        _messageText.Revealed = -1;
    }
}
