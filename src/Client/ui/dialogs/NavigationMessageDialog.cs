using Orvane.Core.Tutorial;

namespace Orvane.SceneController;

/// <summary>The navigator speaks, line after line. A tap anywhere leads on; after the last line the dialog closes.</summary>
public sealed class NavigationMessageDialog : DialogBase
{
    public override float modalAlpha => 0;

    public override Action onClickModal => Advance;

    /// <param name="image">Shown with all of the lines.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    public void Initialize(List<string> messages, Action? callback, Picture? image, bool isFreeQuestTutorial)
    {
        TutorialPlayer.instance.playingTutorialDialog = true;
        onBeforeClose += callback;
        _navigationImage.Picture = image;
        _navigationImage.Node.Active = image is not null;
        left = new(messages);
        _messageText.Text = left.Dequeue();
        _navigator.Show(isFreeQuestTutorial);
    }

    [Bound]
    private Label _messageText = null!;

    [Bound]
    private Image _navigationImage = null!;

    [Bound]
    private NavigatorPortrait _navigator = null!;

    private Queue<string> left = [];

    private void Advance()
    {
        if (left.TryDequeue(out string? next))
        {
            _messageText.Text = next;
            return;
        }
        TutorialPlayer.instance.playingTutorialDialog = false;
        ClickModalClose();
    }
}
