using Orvane.Core;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>News of the hunt, and how old it is.</summary>
public sealed class HuntingMessageListItem : Component
{
    public void Initialize(HuntingMessageVO message)
    {
        _huntingMessageVO = message;
        UpdateTime();
    }

    public void UpdateTime() => _messageText.Text = $"{_huntingMessageVO.content}({_huntingMessageVO.GetWhenPublished(App.Now)})";

    [Bound]
    private Label _messageText = null!;

    private HuntingMessageVO _huntingMessageVO = null!;
}
