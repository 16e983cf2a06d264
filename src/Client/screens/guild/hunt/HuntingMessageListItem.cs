using Orvane.Core;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>News of the hunt, and how old it is.</summary>
public sealed class HuntingMessageListItem : Component
{
    public void Initialize(HuntingMessageVO message)
    {
        huntingMessageVO = message;
        UpdateTime();
    }

    public void UpdateTime() => _messageText.Text = $"{huntingMessageVO.content}({huntingMessageVO.GetWhenPublished(App.Now)})";

    [Bound]
    private Label _messageText = null!;

    private HuntingMessageVO huntingMessageVO = null!;
}
