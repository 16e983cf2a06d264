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

    /// <summary>Long news make their row higher.</summary>
    public void UpdateTime()
    {
        _messageText.Text = $"{huntingMessageVO.content}({huntingMessageVO.GetWhenPublished(App.Now)})";
        Node.Height = Math.Max(Node.Height, _messageText.PreferredSize.Y + roundText);
    }

    private const float roundText = 6;

    [Bound]
    private Label _messageText = null!;

    private HuntingMessageVO huntingMessageVO = null!;
}
