using Orvane.Core.Tutorial;

namespace Orvane.SceneController;

/// <summary>The navigator speaks, line after line. A tap anywhere leads on; after the last line the dialog closes.</summary>
public sealed class NavigationMessageDialog : DialogBase
{
    public override float modalAlpha => 0;

    public override Action onClickModal => Advance;

    /// <param name="image">Shown beside the line.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    public void Initialize(string message, Action? callback, Picture? image = null, bool isFreeQuestTutorial = false) =>
        Initialize([message], callback, image, isFreeQuestTutorial);

    /// <param name="image">Shown with all of the lines.</param>
    /// <param name="isFreeQuestTutorial">Somebody else speaks in the quests that teach.</param>
    public void Initialize(List<string> messages, Action? callback, Picture? image, bool isFreeQuestTutorial) =>
        Begin(messages.Select(message => (message, image)), callback, isFreeQuestTutorial);

    /// <summary>Each line with its own picture, or without one.</summary>
    public void Initialize(IReadOnlyDictionary<string, Picture?> messages, Action? callback, bool isFreeQuestTutorial) =>
        Begin(messages.Select(static line => (line.Key, line.Value)), callback, isFreeQuestTutorial);

    /// <summary>The night behind it is there for pictures: words alone leave the scene to be seen.</summary>
    public override void Open()
    {
        if (modalObject != null && modalObject.Has<DialogModal>(out var modal))
            modal.SetAlpha(_card.Active ? 1 : 0);
        base.Open();
        _next.Active = false;
    }

    protected override void OnUpdate() => _next.Active = IsSeen;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // However it was closed. One that was opened by its end speaks already.
        if (ReferenceEquals(speaking, this))
            EndLesson();
    }

    [Bound]
    private Label _messageText = null!;

    /// <summary>The paper on which a picture lies.</summary>
    [Bound]
    private Node _card = null!;

    [Bound]
    private Image _navigationImage = null!;

    [Bound]
    private NavigatorPortrait _navigator = null!;

    /// <summary>Tells that a tap leads on.</summary>
    [Bound]
    private Node _next = null!;

    private const float widest = 560;
    private const float highest = 300;
    private const float frame = 28;

    private static NavigationMessageDialog? speaking;

    private Queue<(string Message, Picture? Image)> left = [];

    private void Begin(IEnumerable<(string, Picture?)> lines, Action? callback, bool isFreeQuestTutorial)
    {
        speaking = this;
        ComesByItself = true;
        TutorialPlayer.instance.playingTutorialDialog = true;
        onBeforeClose += callback;
        left = new(lines);
        ShowNext();
        _navigator.Show(isFreeQuestTutorial);
    }

    private bool ShowNext()
    {
        if (!left.TryDequeue(out var line))
            return false;
        _messageText.Text = line.Message;
        _card.Active = line.Image is not null;
        if (line.Image is { } image)
            ShowImage(image);
        return true;
    }

    private void ShowImage(Picture image)
    {
        float scale = Math.Min(widest / image.Size.X, highest / image.Size.Y);
        _card.Width = image.Size.X * scale + frame;
        _card.Height = image.Size.Y * scale + frame;
        _navigationImage.Picture = image;
    }

    private void Advance()
    {
        if (!IsSeen || ShowNext())
            return;
        EndLesson();
        ClickModalClose();
    }

    private static void EndLesson()
    {
        speaking = null;
        if (Stage.Current.Root.GetBelow<TutorialPlayer>(hiddenToo: true) is var player && player != null)
            player.playingTutorialDialog = false;
    }
}
